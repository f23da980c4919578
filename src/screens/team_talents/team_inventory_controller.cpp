#include "screens/team_talents/team_inventory_controller.h"

#include "screens/characters/card_order.h"
#include "screens/characters/character_details_window.h"

namespace Tarnwick::Pellaro::UI {

void TeamInventoryController::Inject(UiFacade& ui, const Characters::CharactersFacade& characters, const Team::TeamFacade& team,
                                     ViewPoolFacade& pools)
{
    ui_ = &ui;
    characters_ = &characters;
    team_ = &team;
    tiles_.emplace(pools, *_characterItemTemplate, *_content);
}

void TeamInventoryController::Refresh()
{
    tiles_->Reset();
    for (auto& card : TheBestFirst(characters_->AllCharacterItems())) {
        if (team_->IsCharacterItemAssignedInTeam(*card)) continue;
        auto& tile = tiles_->Spawn(SiblingPlace::Last);
        tile.Setup(card);
        tile.OnItemClicked().Join({this, &TeamInventoryController::OpenDetails});
    }
}

void TeamInventoryController::OpenDetails(CharacterItemController& tile)
{
    ui_->ShowWindow<CharacterDetailsWindow>({.Card = tile.ItemFacade().Value()});
}

}  // namespace Tarnwick::Pellaro::UI
