// All canvases of the game: fits them to the screen, lays out what has changed, draws them in their order and finds what a touch hits.
#pragma once
#include "engine/actions/at_end.h"
#include "engine/canvas/canvas.h"

#include <memory>
#include <utility>

namespace Engine {

class CanvasPainter;

struct CanvasHit {
    Graphic* graphic;
    int layer;  // of its object or, if that is 0, of its canvas
};

class Canvases {
public:
    static Canvases& Current();
    Canvases();
    ~Canvases();

    void Arrange();         // at the beginning and at the end of a frame
    bool IsScreenHidden();  // whether canvases cover everything that cameras draw on it
    void Draw();            // over what is on the screen; needs a drawing context

    // The graphics that take touches at a point of the screen, the topmost first.
    std::vector<CanvasHit> HitsAt(Vector2 screenPoint);
    bool IsOver(Vector2 screenPoint, int layer);

    void Add(Canvas& canvas) { canvases_.push_back(&canvas); }
    void Remove(Canvas& canvas) { std::erase(canvases_, &canvas); }
    void ArrangeLater(RectTransform& top);
    auto PauseArranging()  // as long as the returned object lives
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
