/*
 * Shows the player's cards in a grid and moves them in and out of the merge slots with taps. The
 * slots controller holds the picks, and the marks on the tiles are derived from it, so a change to
 * the slots is followed by RefreshCardsState. RefreshWindow starts over with empty slots and a
 * newly sorted grid. StartMerging passes the picks on to the result window.
 */
#include "screens/characters/merge/characters_merge_window.h"

#include "screens/characters/card_order.h"
#include "screens/characters/merge/character_merge_result_window.h"

namespace Tarnwick::Pellaro::UI {

void CharactersMergeWindow::Inject(UiFacade& ui, const Characters::CharactersFacade& characters, ViewPoolFacade& pools)
{
    ui_ = &ui;
    characters_ = &characters;
    cards_.emplace(pools, *_characterItemTemplate, *_grid, [this](auto& tile) { Prepare(tile); });
}

void CharactersMergeWindow::Initialize()
{
    _closeButton->OnClicked().Join({this, &CharactersMergeWindow::Hide});
    _mergeButton->OnClicked().Join({this, &CharactersMergeWindow::StartMerging});
    _mergeSlotsController->OnCardRemovedFromMerge().Subscribe({this, &CharactersMergeWindow::RefreshCardsState});
}

void CharactersMergeWindow::RefreshWindow()
{
    // The slots are emptied first, because the tiles' marks are worked out from the picks.
    _mergeSlotsController->Reset();
    CreateItems();
    RefreshCardsState();
}

// Cards that can be merged come first.
void CharactersMergeWindow::CreateItems()
{
    std::vector<Characters::CharacterItem> possible, others;
    for (auto& card : TheBestFirst(characters_->AllCharacterItems()))
        (characters_->IsItemPossibleToMerge(*card) ? possible : others).push_back(card);
    // Filled before the other cards are appended, which would otherwise count as mergeable too,
    // and before Show, because Prepare reads this set through CanBePicked.
    possibleToMerge_ = {possible.begin(), possible.end()};
    possible.insert(possible.end(), others.begin(), others.end());
    cards_->Show(std::move(possible));
}

void CharactersMergeWindow::Prepare(CharacterItemController& tile)
{
    tile.OnItemClicked().Join({this, &CharactersMergeWindow::HandleItemClicked});
    ShowState(tile);
}

void CharactersMergeWindow::RefreshCardsState()
{
    for (auto& tile : cards_->Tiles()) ShowState(*tile);
    _mergeButton->SetInteractable(_mergeSlotsController->IsMergingReady());
}

void CharactersMergeWindow::ShowState(CharacterItemController& tile) const
{
    // Picked cards are tested first, since they would also pass CanBePicked. For the rest,
    // SetLocked(false) clears an in-use mark as well, so a card that was taken out looks normal
    // again.
    if (std::ranges::count(_mergeSlotsController->MergeCharacters(), tile.ItemFacade().Value())) tile.SetInUse(true);
    else tile.SetLocked(!CanBePicked(tile));
}

// The first card determines which others can be merged with it.
bool CharactersMergeWindow::CanBePicked(const CharacterItemController& tile) const
{
    auto& card = tile.ItemFacade().Value();
    auto& merged = _mergeSlotsController->MergeCharacters();
    if (merged.empty()) return possibleToMerge_.contains(card);
    return card->Rarity() == merged.front()->Rarity() && card->CharacterType() == merged.front()->CharacterType();
}

void CharactersMergeWindow::HandleItemClicked(CharacterItemController& tile)
{
    auto& card = tile.ItemFacade().Value();
    if (tile.IsSetLocked()) return tile.GetObject().Get<Engine::Animation>().Restart("Refuse");
    // Once enough cards are picked, matching tiles stay unlocked, but AddCharacterToMerge ignores
    // them.
    if (tile.IsSetInUse()) _mergeSlotsController->RemoveCharacterFromMerge(card);
    else _mergeSlotsController->AddCharacterToMerge(card);
    RefreshCardsState();
}

void CharactersMergeWindow::StartMerging()
{
    // This is a copy, so the slots keep their cards. Picks A, B, C become main A with extras B and
    // C. The button is interactable only when merging is ready, which implies at least one pick.
    auto extras = _mergeSlotsController->MergeCharacters();
    auto main = extras.front();
    extras.erase(extras.begin());
    ui_->ShowWindow<CharacterMergeResultWindow>({.MainCharacter = main, .ExtraCharacters = extras});
}

}  // namespace Tarnwick::Pellaro::UI
