/*
 * Keeps tiles only for the cards in view and one row on either side. Show takes a new list and
 * sets up every tile in range again, while Follow acts only when scrolling has changed the range.
 * Both end in ShowRange, which keeps tiles whose card is still in range, gives back the rest and
 * spawns what is missing.
 */
#include "screens/characters/card_grid.h"

namespace Tarnwick::Pellaro::UI {

CardGrid::CardGrid(ViewPoolFacade& pools, CharacterItemController& tileTemplate, Engine::Object& content,
                   std::function<void(CharacterItemController&)> prepare)
    : tiles_(pools, tileTemplate, content),
      grid_(content.Get<Engine::Grid>()),
      prepare_(std::move(prepare))
{
}

void CardGrid::Show(std::vector<Characters::CharacterItem> cards)
{
    cards_ = std::move(cards);
    ShowRange(InSight(), true);
}

void CardGrid::Follow()
{
    if (auto range = InSight(); range != shown_) ShowRange(range, false);
}

// Includes one more row on either side.
Engine::Grid::Range CardGrid::InSight() const
{
    auto& content = grid_->GetRect();
    auto upperEdge = [](const Engine::RectTransform& rect) { return rect.Area().y + rect.Area().height; };
    float height = content.Above()->Size().y, row = grid_->CellSize().y;
    // The height of content above the visible area. With 250 hidden, a view of 500 and rows of
    // 100, it asks for the cells between 150 and 850.
    float hidden = content.GetTransform().LocalPosition().y + upperEdge(content) - upperEdge(*content.Above());
    auto range = grid_->CellsBetween(hidden - row, hidden + height + row);
    // Cutting both ends to the count keeps a short or empty list from being indexed past its end.
    auto count = static_cast<int>(cards_.size());
    return {std::min(range.first, count), std::min(range.end, count)};
}

void CardGrid::ShowRange(Engine::Grid::Range range, bool isAnew)
{
    shown_ = range;
    grid_->SetShownCells(range.first, static_cast<int>(cards_.size()));
    std::map<Characters::CharacterItem, Engine::Handle<CharacterItemController>> known;
    for (auto& tile : tiles_.AllElements())
        if (tile) known[tile->ItemFacade().Value()] = tile;

    std::vector<CharacterItemController*> inSight(static_cast<std::size_t>(range.end - range.first));
    // A tile leaves the map when it is matched, so a card listed twice gets a second tile.
    for (std::size_t place = 0; place < inSight.size(); ++place)
        if (auto tile = known.extract(cards_[static_cast<std::size_t>(range.first) + place])) inSight[place] = tile.mapped().Get();
    for (auto& [card, tile] : known) tiles_.Despawn(*tile);

    for (int place = 0; auto* tile : inSight) {
        bool isNew = !tile;
        if (isNew) tile = &tiles_.Spawn();
        if (isNew || isAnew) {
            tile->Setup(cards_[static_cast<std::size_t>(range.first + place)]);
            prepare_(*tile);
        }
        // Sibling order has to match card order, as kept and new tiles are mixed.
        if (auto& object = tile->GetObject(); object.SiblingIndex() != place) object.SetSiblingIndex(place);
        ++place;
    }
}

}  // namespace Tarnwick::Pellaro::UI
