#pragma once
#include "engine/canvas/layout/grid.h"
#include "screens/characters/character_item_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// Cards in a list that scrolls. A player may own hundreds, so only those in sight have a tile.
class CardGrid {
public:
    // `prepare` is called for each tile that has got another card, and for all of them when the cards are shown anew.
    CardGrid(ViewPoolFacade& pools, CharacterItemController& tileTemplate, Engine::Object& content,
             std::function<void(CharacterItemController&)> prepare);

    void Show(std::vector<Characters::CharacterItem> cards);  // in this order
    void Follow();                                            // the player's finger, in each frame
    const std::vector<Engine::Handle<CharacterItemController>>& Tiles() const { return tiles_.AllElements(); }

private:
    Engine::Grid::Range InSight() const;
    void ShowRange(Engine::Grid::Range range, bool isAnew);

    ViewPoolHandler<CharacterItemController> tiles_;
    Engine::Handle<Engine::Grid> grid_;
    std::function<void(CharacterItemController&)> prepare_;
    std::vector<Characters::CharacterItem> cards_;
    Engine::Grid::Range shown_;
};

}  // namespace Tarnwick::Pellaro::UI
