#pragma once
#include "engine/canvas/layout/grid.h"
#include "screens/characters/character_item_controller.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// Cards in a scrolling list. A player may own hundreds, so only visible cards have a tile.
class CardGrid {
public:
    // `prepare` is called for each tile that receives another card, and for all visible tiles on Show.
    CardGrid(ViewPoolFacade& pools, CharacterItemController& tileTemplate, Engine::Object& content,
             std::function<void(CharacterItemController&)> prepare);

    void Show(std::vector<Characters::CharacterItem> cards);  // in this order
    void Follow();                                            // follows the scrolling; to be called in each frame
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
