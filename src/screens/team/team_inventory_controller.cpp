/*
 * Fills the grid with the cards outside the team and opens a card's details on a tap.
 */
#include "screens/team/team_inventory_controller.h"

#include "screens/characters/card_order.h"
#include "screens/characters/character_details_window.h"

namespace Tarnwick::Pellaro::UI {

void TeamInventoryController::Inject(UiFacade& ui, const Characters::CharactersFacade& characters, const Team::TeamFacade& team,
                                     ViewPoolFacade& pools)
{
    ui_ = &ui;
    characters_ = &characters;
    team_ = &team;
    cards_.emplace(pools, *_characterItemTemplate, *_content,
                   [this](auto& tile) { tile.OnItemClicked().Join({this, &TeamInventoryController::OpenDetails}); });
}

void TeamInventoryController::Refresh()
{
    auto cards = TheBestFirst(characters_->AllCharacterItems());
    // Erasing keeps the order of the rest, so the list stays sorted with the best first.
    std::erase_if(cards, [this](auto& card) { return team_->IsCharacterItemAssignedInTeam(*card); });
    cards_->Show(std::move(cards));
}

void TeamInventoryController::OpenDetails(CharacterItemController& tile)
{
    // The card is read from the tile at the click, so a tile that has been given another card
    // opens that one.
    ui_->ShowWindow<CharacterDetailsWindow>({.Card = tile.ItemFacade().Value()});
}

}  // namespace Tarnwick::Pellaro::UI
