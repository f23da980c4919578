/*
 * Draws each camera in turn, first those with a target of their own, since others may show their
 * pictures, then those for the window. A scene is built in surfaces of its drawn size: opaque
 * solids, the lines found from their marks, transparent solids, flats, and last the smoothed copy
 * to the output. DrawPictures has to run first in a frame, because it also ages the surfaces and
 * makes the list of solids that DrawScreen relies on.
 */
#include "engine/graphics/renderer.h"

#include "engine/graphics/device/draw_state.h"
#include "engine/window/screen.h"

#include <glm/common.hpp>

#include <algorithm>

namespace Engine {

namespace {
constexpr std::size_t mostSurfaces = 4;  // for the sizes used last
constexpr int longestIdle = 300;         // frames

// Premultiplied by its alpha, like everything transparent that is drawn over it.
Color BackgroundOf(const Camera& camera)
{
    auto color = camera.background;
    // Alpha itself stays as it is: (1, 0.5, 0, 0.5) becomes (0.5, 0.25, 0, 0.5).
    return Color(color.a, color.a, color.a, 1) * color;
}

void BindScreen()
{
    auto size = Screen::Current().Size();
    RenderTarget::BindWindow(static_cast<int>(size.x), static_cast<int>(size.y));
}

void BindOutputOf(const Camera& camera)
{
    if (camera.target) camera.target->Bind();
    else BindScreen();
}

// In drawn pixels. It grows with the resolution, so that wide lines look the same on every screen.
float WidestLine()
{
    auto& screen = Screen::Current();
    // At the reference height with one drawn pixel per pixel this gives 12; twice that height
    // would give 24 and is held at 16.
    return glm::clamp(12 * screen.DrawnPixels() * screen.Size().y / referenceCanvas.y, 6.0f, 16.0f);
}

std::vector<Camera*> InOrder()
{
    std::vector<Camera*> cameras(Camera::Active().begin(), Camera::Active().end());
    // Lower depths come first, so later cameras cover them. The id settles ties, which keeps the
    // order the same from frame to frame.
    std::ranges::sort(cameras, {}, [](const Camera* camera) { return std::pair(camera->depth, camera->InstanceId()); });
    return cameras;
}
}  // namespace

Renderer::Surfaces::Surfaces(Vector2 size)
    : solids(static_cast<int>(size.x), static_cast<int>(size.y), {TextureFormat::Color, TextureFormat::Marks}, true),
      colors(RenderTarget::OnlyFirstOf(solids))
{
}

Renderer::Surfaces& Renderer::SurfacesFor(Vector2 size)
{
    // The list runs from the longest unused to the latest. With A B C D, asking for B gives A C D
    // B, and a new size E then pushes out A. The returned reference holds only until the next
    // call.
    auto fits = [&](const Surfaces& surfaces) { return surfaces.solids.Size() == size; };
    auto found = std::ranges::find_if(surfaces_, fits);
    if (found != surfaces_.end()) std::rotate(found, found + 1, surfaces_.end());
    else {
        if (surfaces_.size() == mostSurfaces) surfaces_.erase(surfaces_.begin());
        surfaces_.emplace_back(size);
    }
    surfaces_.back().idleFrames = 0;
    return surfaces_.back();
}

void Renderer::Draw()
{
    DrawPictures();
    DrawScreen();
}

void Renderer::DrawPictures()
{
    // SurfacesFor sets the count back to 0, so only sizes that no scene asked for during more than
    // 300 calls are freed.
    std::erase_if(surfaces_, [](Surfaces& surfaces) { return ++surfaces.idleFrames > longestIdle; });
    if (!Camera::Active().empty()) solids_.BeginFrame();
    for (auto* camera : InOrder()) {
        auto size = camera->ownTargetSize;
        if (size.x > 0 && (!camera->target || camera->target->Size() != size))
            camera->target = std::make_shared<RenderTarget>(static_cast<int>(size.x), static_cast<int>(size.y));
        if (camera->target) Draw(*camera);
    }
    BindScreen();
    Clear({0, 0, 0, 1});
}

void Renderer::DrawScreen()
{
    for (auto* camera : InOrder())
        if (!camera->target) Draw(*camera);
    BindScreen();
}

void Renderer::Draw(const Camera& camera)
{
    // Both are called before the test, not inside it, because each also fills the lists that
    // DrawScene draws from.
    bool hasSolids = solids_.Gather(camera), hasFlats = flats_.Gather(camera);
    bool isFilled = camera.target || camera.background.a >= 1;
    // A half-transparent background needs blending even without a scene, so it takes the long way.
    // One with alpha 0 leaves the output untouched.
    if (hasSolids || hasFlats || (!isFilled && camera.background.a > 0)) return DrawScene(camera);
    BindOutputOf(camera);
    if (isFilled) Clear(BackgroundOf(camera));
}

void Renderer::DrawScene(const Camera& camera)
{
    float drawnPixels = camera.target ? static_cast<float>(camera.drawnPixels) : Screen::Current().DrawnPixels();
    // At least one pixel each way, so that a tiny target still gets valid surfaces.
    auto drawnSize = glm::max(glm::floor(camera.TargetSize() * drawnPixels), Vector2(1));
    auto& surfaces = SurfacesFor(drawnSize);
    surfaces.solids.Bind();
    surfaces.solids.Clear(BackgroundOf(camera));
    solids_.DrawOpaque(camera, surfaces.solids.Height());

    float widest = WidestLine();
    lines_.Find(surfaces.solids.Content(1), drawnSize, widest);
    surfaces.colors.Bind();
    DrawState{.blend = Blend::Over}.Apply();
    auto& shader = lines_.Use();
    shader.Set("ink", Color::Parse("ink").value_or(Color{0, 0, 0}));
    shader.Set("widest", widest);
    lines_.Draw();
    surfaces.colors.Bind();
    solids_.DrawTransparent(camera, surfaces.solids.Height());
    flats_.Draw(camera);
    Show(surfaces, camera);
}

void Renderer::Show(Surfaces& surfaces, const Camera& camera)
{
    auto size = camera.TargetSize(), drawnSize = surfaces.colors.Size();
    bool isFilled = camera.target || camera.background.a >= 1;
    // A window picture of another size is smoothed at its drawn size and stretched afterwards. One
    // that isn't filled must be blended over earlier cameras, which a plain copy can't do.
    bool isStretched = !camera.target && isFilled && size != drawnSize;  // for a target, smoothing also halves the picture
    if (isStretched && !surfaces.smooth) surfaces.smooth.emplace(surfaces.colors.Width(), surfaces.colors.Height());
    auto smoothSize = isStretched ? drawnSize : size;
    smooth_.Find(surfaces.colors.Content(), smoothSize);
    if (isStretched) surfaces.smooth->Bind();
    else BindOutputOf(camera);
    if (isFilled) surfaces.colors.CopyToBound(smoothSize);
    DrawState{.blend = isFilled ? Blend::None : Blend::Premultiplied}.Apply();
    surfaces.colors.Content().Bind(2);
    smooth_.Use().Set("colors", 2);
    smooth_.Draw(!isFilled);
    if (!isStretched) return;
    BindOutputOf(camera);
    surfaces.smooth->CopyToBound(size);
}

}  // namespace Engine
