// Draws what the cameras see, at the moment of drawing; canvases come over it. Needs the window's drawing context.
#pragma once
#include "engine/graphics/camera.h"
#include "engine/graphics/flat/flat_painter.h"
#include "engine/graphics/passes/edge_pass.h"
#include "engine/graphics/solids/solid_painter.h"

#include <optional>

namespace Engine {

class Renderer {
public:
    void Draw();          // all of it
    void DrawPictures();  // or first what canvases show,
    void DrawScreen();    // and then, unless they hide it, the rest

private:
    struct Surfaces {
        explicit Surfaces(Vector2 size);
        RenderTarget solids;                 // colors and marks
        RenderTarget colors;                 // the same without the marks; lines and all that is transparent come over them
        std::optional<RenderTarget> smooth;  // where it has other pixels than are seen: its edges are smoothed before it is stretched
        int idleFrames = 0;
    };
    void Draw(const Camera& camera);  // one that sees nothing costs nothing: only its background is there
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
