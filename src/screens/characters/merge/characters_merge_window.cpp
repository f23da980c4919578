#include "screens/characters/merge/characters_merge_window.h"

#include "screens/characters/card_order.h"
#include "screens/characters/merge/character_merge_result_window.h"

namespace Tarnwick::Pellaro::UI {

void CharactersMergeWindow::Inject(UiFacade& ui, const Characters::CharactersFacade& characters, ViewPoolFacade& pools)
{
    ui_ = &ui;
    characters_ = &characters;
    tiles_.emplace(pools, *_characterItemTemplate, *_grid);
}

void CharactersMergeWindow::Initialize()
{
    _closeButton->OnClicked().Join({this, &CharactersMergeWindow::Hide});
    _mergeButton->OnClicked().Join({this, &CharactersMergeWindow::StartMerging});
    _mergeSlotsController->OnCardRemovedFromMerge().Subscribe({this, &CharactersMergeWindow::RefreshCardsState});
}

void CharactersMergeWindow::RefreshWindow()
{
    _mergeSlotsController->Reset();
    CreateItems();
    RefreshCardsState();
}

void CharactersMergeWindow::CreateItems()
{
    auto cards = TheBestFirst(characters_->AllCharacterItems());
    possibleToMerge_.clear();
    for (auto& card : cards)
        if (characters_->IsItemPossibleToMerge(*card)) possibleToMerge_.insert(card);
    tiles_->Reset();
    for (bool isPossible : {true, false})
        for (auto& card : cards)
            if (possibleToMerge_.contains(card) == isPossible) AddTile(card);
}

void CharactersMergeWindow::AddTile(const Characters::CharacterItem& card)
{
    auto& tile = tiles_->Spawn(SiblingPlace::Last);
    tile.Setup(card);
    tile.OnItemClicked().Join({this, &CharactersMergeWindow::HandleItemClicked});
}

void CharactersMergeWindow::RefreshCardsState()
{
    auto& merged = _mergeSlotsController->MergeCharacters();
    for (auto& tile : tiles_->AllElements())
        if (std::ranges::count(merged, tile->ItemFacade().Value())) tile->SetInUse(true);
        else tile->SetLocked(!CanBePicked(*tile));
    _mergeButton->SetInteractable(_mergeSlotsController->IsMergingReady());
}

// The first card decides which others go with it.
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
    if (tile.IsSetLocked()) return tile.GetObject().Find<Engine::Animation>()->Restart("Refuse");
    if (tile.IsSetInUse()) _mergeSlotsController->RemoveCharacterFromMerge(card);
    else _mergeSlotsController->AddCharacterToMerge(card);
    RefreshCardsState();
}

void CharactersMergeWindow::StartMerging()
{
    auto extras = _mergeSlotsController->MergeCharacters();
    auto main = extras.front();
    extras.erase(extras.begin());
    ui_->ShowWindow<CharacterMergeResultWindow>({.MainCharacter = main, .ExtraCharacters = extras});
}

}  // namespace Tarnwick::Pellaro::UI
