/*
 * Keeps the active canvases and the transforms that wait for a layout, and sorts the canvases into
 * one order that drawing and hit testing share. Draw and IsScreenHidden compose the root canvases
 * first, because they then read the sheets. HitsAt reads no sheet: it walks the trees anew for
 * each point.
 */
#include "engine/canvas/canvases.h"

#include "engine/canvas/drawing/canvas_painter.h"
#include "engine/canvas/drawing/canvas_walk.h"
#include "engine/canvas/layout/layout_part.h"
#include "engine/graphics/glyphs.h"

#include <algorithm>
#include <limits>

namespace Engine {

namespace {
// Reads the sheet, so the callers compose first. A canvas whose root isn't an overlay doesn't
// count, whatever its sheet says.
bool HidesScreen(Canvas* canvas)
{
    return canvas->HasOwnOrder() && canvas->Sheet().HidesAll() && canvas->Root().GetRenderMode() == RenderMode::Overlay;
}
}  // namespace

Canvases::Canvases() = default;
Canvases::~Canvases() = default;

void Canvases::ArrangeLater(RectTransform& top)
{
    // While arranging is paused, a request is dropped, not kept for later. The search keeps one
    // transform from being laid out twice in the same round.
    if (arrangingIsPaused_ || std::ranges::find(waiting_, Handle(top)) != waiting_.end()) return;
    waiting_.emplace_back(top);
}

void Canvases::Arrange()
{
    // Fitting comes before the list is taken, so a request made by it is still served in this
    // round.
    for (auto* canvas : canvases_) canvas->FitScreen();
    // The list is emptied before the loop, so a request made during a layout can't disturb the
    // iteration and waits for the next round. Handles whose object is gone are skipped.
    for (auto& top : std::exchange(waiting_, {}))
        if (top) ArrangeNow(*top);
}

std::vector<Canvas*> Canvases::InOrder() const
{
    struct Place {
        int cameraDepth;
        int sortingOrder;
        std::vector<int> path;  // in the tree
        Canvas* canvas;
        // Compares the members as they are declared, so their order is the sort order; the pointer
        // only breaks ties. Paths compare item by item: {0, 2} comes before {0, 2, 1}, and that
        // before {0, 3}, so a nested canvas follows the one around it but precedes that one's next
        // sibling.
        auto operator<=>(const Place&) const = default;
    };
    std::vector<Place> places;
    for (auto* canvas : canvases_) {
        if (!canvas->HasOwnOrder()) continue;
        auto* camera = canvas->Root().GetCamera();
        int depth = camera ? camera->depth : std::numeric_limits<int>::max();  // overlays come last
        auto& place = places.emplace_back(depth, canvas->SortingOrder(), std::vector<int>(), canvas);
        // Climbs from the canvas to the top, which gives the innermost index first; the path is
        // reversed because comparing has to start at the top.
        for (auto* object = &canvas->GetObject(); object; object = object->Parent()) place.path.push_back(object->SiblingIndex());
        std::ranges::reverse(place.path);
    }
    std::ranges::sort(places);
    std::vector<Canvas*> canvases;
    for (auto& place : places) canvases.push_back(place.canvas);
    return canvases;
}

void Canvases::Compose()
{
    Glyphs::Current().Atlas().WithAllInPlace([&] {
        for (auto* canvas : canvases_)
            if (canvas->IsRoot()) canvas->Compose();
    });
}

bool Canvases::IsScreenHidden()
{
    Compose();
    return std::ranges::any_of(canvases_, &HidesScreen);
}

void Canvases::Draw()
{
    Compose();
    auto canvases = InOrder();
    // Searches from the top down. The base of a reverse iterator lies one past its element, so
    // std::prev leads back to the hiding canvas, which stays. If it is at index 3 of 5, the
    // canvases 0 to 2 are dropped and two are drawn.
    auto hiding = std::find_if(canvases.rbegin(), canvases.rend(), &HidesScreen);
    if (hiding != canvases.rend()) canvases.erase(canvases.begin(), std::prev(hiding.base()));
    // Made at the first drawing, since its constructor makes shaders and so needs the drawing
    // context.
    if (!painter_) painter_ = std::make_unique<CanvasPainter>();
    painter_->Paint(canvases, Glyphs::Current().Picture());
}

std::vector<CanvasHit> Canvases::HitsAt(Vector2 screenPoint)
{
    struct Found {
        std::ptrdiff_t canvas;  // its place in the drawing order
        // The number of hits found before, so it grows in the order of the walk and is unique.
        std::size_t index;
        Graphic* graphic;
        auto operator<=>(const Found&) const = default;
    };
    struct Finder {
        const std::vector<Canvas*>& inOrder;
        Vector2 point;
        std::vector<Found>& found;

        void Enter(Canvas&) {}
        void Visit(Graphic& graphic, const CanvasState& state)
        {
            if (!graphic.TakesTouches() || !state.blocksTouches || !state.visible.Contains(point)) return;
            // Takes the point into the graphic's own units, so a turned or scaled graphic is
            // tested against its plain rectangle.
            auto local = glm::inverse(state.PlaceOf(graphic)) * Vector4(point, 0, 1);
            if (graphic.GetRect().Area().Contains(local))
                found.push_back({std::ranges::find(inOrder, state.canvas) - inOrder.begin(), found.size(), &graphic});
        }
    };
    std::vector<Found> found;
    auto inOrder = InOrder();
    for (auto* canvas : inOrder)
        if (canvas->IsRoot()) {
            Finder finder{inOrder, canvas->ToCanvas(screenPoint), found};
            WalkCanvas(*canvas, finder);
        }
    // The highest canvas comes first and, within it, the graphic visited last: (0, 0), (1, 1), (1,
    // 2) becomes (1, 2), (1, 1), (0, 0).
    std::ranges::sort(found, std::greater());
    std::vector<CanvasHit> hits;
    for (auto& hit : found) {
        int layer = hit.graphic->GetObject().Layer();
        hits.push_back({hit.graphic, layer != 0 ? layer : inOrder[hit.canvas]->GetObject().Layer()});
    }
    return hits;
}

bool Canvases::IsOver(Vector2 screenPoint, int layer)
{
    // A graphic of the layer counts even if another one lies over it.
    return std::ranges::any_of(HitsAt(screenPoint), [layer](auto& hit) { return hit.layer == layer; });
}

}  // namespace Engine
