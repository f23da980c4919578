/*
 * Lists the cards outside the team as pooled tiles, the best first. Refresh matches the tiles
 * already there with the current cards, and Show fills each one, joins its click and puts it in
 * place. A tap comes back through OpenDetails, which reads the card from the tile. Inject has to
 * run first, because it creates the pool handler.
 */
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

// The list can be long, so the tiles of cards that stay do, too.
void TeamInventoryController::Refresh()
{
    std::map<Characters::CharacterItem, Engine::Handle<CharacterItemController>> shown;
    for (auto& tile : tiles_->AllElements())
        if (tile) shown[tile->ItemFacade().Value()] = tile;
    for (int place = 0; auto& card : TheBestFirst(characters_->AllCharacterItems())) {
        // Skipped before place is raised, so the places have no gaps: of A, B and C with B in the
        // team, A gets 0 and C gets 1.
        if (team_->IsCharacterItemAssignedInTeam(*card)) continue;
        auto known = shown.extract(card);
        Show(card, known ? *known.mapped() : tiles_->Spawn(), place++);
    }
    // extract has taken out the tiles still in use, so those left belong to cards that are gone or
    // now in the team.
    for (auto& [card, tile] : shown) tiles_->Despawn(*tile);
}

void TeamInventoryController::Show(const Characters::CharacterItem& card, CharacterItemController& tile, int place)
{
    tile.Setup(card);
    tile.OnItemClicked().Join({this, &TeamInventoryController::OpenDetails});
    if (auto& object = tile.GetObject(); object.SiblingIndex() != place) object.SetSiblingIndex(place);
}

void TeamInventoryController::OpenDetails(CharacterItemController& tile)
{
    ui_->ShowWindow<CharacterDetailsWindow>({.Card = tile.ItemFacade().Value()});
}

}  // namespace Tarnwick::Pellaro::UI
