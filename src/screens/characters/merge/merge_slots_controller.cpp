/*
 * Keeps the picked cards in order and redraws the slots, the hint and the preview from them. The
 * first card sets how many are needed and is the one the preview is based on. Changes to the list
 * go through ShowSlots, so the view follows it. A tap on a slot removes its card here and then
 * tells the owner.
 */
#include "screens/characters/merge/merge_slots_controller.h"

#include "screens/common/texts.h"

#include <set>

namespace Tarnwick::Pellaro::UI {

void CharactersMergeSlotView::Show(const Characters::CharacterItem& card)
{
    _card->GetObject().SetActive(card != nullptr);
    if (card) _card->Setup(card);
}

void CharactersMergeSlotsController::AddCharacterToMerge(const Characters::CharacterItem& card)
{
    // The second test keeps the list within the slots, because the last card's index is used to
    // find its slot below.
    if (IsMergingReady() || cards_.size() == _slots.size()) return;
    cards_.push_back(card);
    // With 3 needed, the third card makes the merge ready and a fourth is ignored. The number may
    // be left over once the list is empty, but IsMergingReady is false then and the next first
    // card sets it again.
    if (cards_.size() == 1) cardsNeeded_ = characters_->GetCardsRequiredToMergeForCharacter(*card);
    ShowSlots();
    _slots[cards_.size() - 1]->ShowCardAnimation();
}

void CharactersMergeSlotsController::RemoveCharacterFromMerge(const Characters::CharacterItem& card)
{
    // If the first card goes, the next one takes its place as the main card.
    std::erase(cards_, card);
    ShowSlots();
}

void CharactersMergeSlotsController::Reset()
{
    cards_.clear();
    ShowSlots();
    ShowHint();
}

// The number may depend on the rarity; the hint then shows a range.
void CharactersMergeSlotsController::ShowHint()
{
    std::set<int> needed;
    for (auto& [place, card] : characters_->AllCharacterItems()) needed.insert(characters_->GetCardsRequiredToMergeForCharacter(*card));
    if (needed.empty()) return;
    auto number = std::to_string(*needed.begin());
    // The set is sorted, so 2 and 3 give "2–3", while 3 alone gives "3".
    if (needed.size() > 1) number += "–" + std::to_string(*needed.rbegin());
    _hint->SetText("Pick {0} cards of the same position and rarity. They merge into one rarer card.", number);
}

void CharactersMergeSlotsController::ShowSlots()
{
    _noSlotsInfo->SetActive(cards_.empty());
    _slotsRoot->SetActive(!cards_.empty());
    for (std::size_t place = 0; place < _slots.size(); ++place) {
        auto& slot = *_slots[place];
        slot.GetObject().SetActive(static_cast<int>(place) < cardsNeeded_);
        slot.Show(place < cards_.size() ? cards_[place] : nullptr);
        // Joined after Show, because Setup of the tile removes its listeners.
        if (place < cards_.size()) slot.OnCardClicked().Join({this, &CharactersMergeSlotsController::TakeOut});
    }
    if (!cards_.empty()) ShowResultPreview();
}

void CharactersMergeSlotsController::ShowResultPreview()
{
    auto& main = *cards_.front();
    auto next = RarityExtensions::GetNextRarity(main.Rarity());
    _result->Setup(characters_->CreateItem(main.CharacterId(), next, main.Level().VisualQty().Value()));
    _maxLevelText->SetText("Max level: {0}", LevelText(main.GetMaxLevelNumber()));
    _nextMaxLevelText->SetTextDirectly(LevelText(main.GetNextRarityMaxLevelNumber()));
}

void CharactersMergeSlotsController::TakeOut(CharacterItemController& tapped)
{
    RemoveCharacterFromMerge(tapped.ItemFacade().Value());
    // Fired after the removal, so that listeners already see the new list.
    onCardRemovedFromMerge_.Fire();
}

}  // namespace Tarnwick::Pellaro::UI
