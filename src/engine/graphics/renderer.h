// Draws what the cameras see; canvases are drawn over it. Needs the window's drawing context.
#pragma once
#include "engine/graphics/camera.h"
#include "engine/graphics/flat/flat_painter.h"
#include "engine/graphics/passes/edge_pass.h"
#include "engine/graphics/solids/solid_painter.h"

#include <optional>

namespace Engine {

class Renderer {
public:
    void Draw();          // both of the following
    void DrawPictures();  // what cameras with a target see, for canvases to show; clears the screen
    void DrawScreen();    // what all other cameras see; not needed while canvases cover the screen

private:
    struct Surfaces {
        explicit Surfaces(Vector2 size);
        RenderTarget solids;                 // colors and marks
        RenderTarget colors;                 // the same without the marks; lines and everything transparent are drawn into it
        std::optional<RenderTarget> smooth;  // if drawn and shown sizes differ: edges are smoothed before stretching
        int idleFrames = 0;
    };
    void Draw(const Camera& camera);  // if it sees nothing, only its background is drawn
    void DrawScene(const Camera& camera);
    void Show(Surfaces& surfaces, const Camera& camera);
    Surfaces& SurfacesFor(Vector2 size);

    SolidPainter solids_;
    FlatPainter flats_;
    EdgePass lines_ = MakeLinePass();
    EdgePass smooth_ = MakeSmoothPass();
    std::vector<Surfaces> surfaces_;
};

}  // namespace Engine
