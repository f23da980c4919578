// All canvases of the game: fits them to the screen, lays out what has changed, draws them in their order and finds what a touch meets.
#pragma once
#include "engine/actions/at_end.h"
#include "engine/canvas/canvas.h"

#include <memory>
#include <utility>

namespace Engine {

class CanvasPainter;

struct CanvasHit {
    Graphic* graphic;
    int layer;  // of its object, else of its canvas
};

class Canvases {
public:
    static Canvases& Current();
    Canvases();
    ~Canvases();

    void Arrange();         // at the end of a frame
    bool IsScreenHidden();  // whether nothing is seen of what cameras show there
    void Draw();            // over what the screen shows; needs a drawing context

    // What takes touches at a point of the screen, the uppermost first.
    std::vector<CanvasHit> HitsAt(Vector2 screenPoint);
    bool IsOver(Vector2 screenPoint, int layer);

    void Add(Canvas& canvas) { canvases_.push_back(&canvas); }
    void Remove(Canvas& canvas) { std::erase(canvases_, &canvas); }
    void ArrangeLater(RectTransform& top);
    auto PauseArranging()  // as long as the answer lives
    {
        return AtEnd([this, before = std::exchange(arrangingIsPaused_, true)] { arrangingIsPaused_ = before; });
    }

private:
    void Compose();
    std::vector<Canvas*> InOrder() const;  // those with an order of their own, the lowest first

    std::vector<Canvas*> canvases_;  // active ones
    std::vector<Handle<RectTransform>> waiting_;
    bool arrangingIsPaused_ = false;
    std::unique_ptr<CanvasPainter> painter_;
};

}  // namespace Engine
