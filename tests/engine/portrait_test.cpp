/*
 * Follows a portrait, a canvas graphic that shows what a camera sees, and the render target it
 * gives to that camera. A step lets the portrait settle its size, the renderer then draws the
 * camera into the target, and only after that can the canvas show it. The tests check the target's
 * size and lifetime, that such a camera never becomes the main one, and that a portrait without
 * its camera draws nothing.
 */
#include "engine/canvas/canvas.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/graphics/portrait.h"
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/renderer.h"
#include "engine/objects/scene.h"
#include "engine/window/screen.h"
#include "tests/support/drawing.h"

#include <set>

using namespace Engine;

namespace {

struct PortraitsTest : DrawingTest {};

TEST_F(PortraitsTest, ShowTheirCameraInTheSizeThatIsSeen)
{
    Scene scene("Test");
    auto& camera = scene.Add("camera").Add<Camera>();
    camera.background = {1, 0, 0, 1};
    auto& root = scene.Add("canvas");
    root.Add<Canvas>();
    auto& portrait = root.AddChild("portrait").Add<Portrait>();
    portrait.SetCamera(camera);
    Renderer renderer;
    // Draws without stepping first, unlike seen below, so a test can look at the moment between a
    // change and the next step.
    auto drawn = [&] {
        renderer.Draw();
        RenderTarget target(16, 16);
        target.Bind();
        Clear({0, 0, 0, 1});
        world.canvases.Draw();
        return target.Read().At(8, 8);
    };
    auto seen = [&] { return Step(), drawn(); };
    constexpr Picture::Pixel red{255, 0, 0, 255};
    for (float size : {16.0f, 32.0f}) {
        world.screen.Resize({size, size});
        EXPECT_EQ(seen(), red);
        EXPECT_EQ(camera.target->Size(), Vector2(size));
    }
    // While hidden, the portrait must give its target back.
    root.SetActive(false);
    renderer.Draw();
    EXPECT_FALSE(camera.target) << "a hidden portrait needs no target";
    root.SetActive(true);
    EXPECT_EQ(seen(), red) << "in its first frame";
    // Off and on again with no step between, so the portrait cannot rely on a step for its target.
    root.SetActive(false);
    root.SetActive(true);
    EXPECT_EQ(drawn(), red) << "when it comes back after the late updates";

    // Holds the targets themselves, so none is freed and a new one cannot appear under an old
    // address and be counted as the same.
    std::set<std::shared_ptr<RenderTarget>> targets;
    for (float scale : {0.7f, 0.8f, 0.9f, 1.06f, 1.0f, 1.0f}) {
        portrait.GetTransform().SetLocalScale(Vector3(scale));
        Step();
        renderer.Draw();
        targets.insert(camera.target);
    }
    EXPECT_EQ(targets.size(), 1u) << "the target is kept while the scale changes";
    portrait.GetTransform().SetLocalScale(Vector3(0.75f));
    // Two steps at the same scale: the first still sees a change, the second sees it at rest. The
    // size is then 32 * 0.75 = 24.
    Step(2);
    renderer.Draw();
    EXPECT_EQ(camera.target->Size(), Vector2(24)) << "the target fits once the scale rests";
}

TEST_F(PortraitsTest, NeverBringTheirFiguresToTheScreen)
{
    Scene scene("Test");
    auto& root = scene.Add("canvas");
    root.Add<Canvas>();
    auto& portrait = root.AddChild("portrait").Add<Portrait>();
    portrait.GetTransform().SetLocalScale(Vector3(0));  // it is about to grow
    portrait.SetCamera(scene.Add("camera").Add<Camera>());
    Step();
    // Even with nothing to show yet, the portrait's camera must not pass for the main one and fill
    // the screen.
    EXPECT_FALSE(Camera::Main());
    portrait.GetTransform().SetLocalScale(Vector3(1));
    Step();
    // The camera is active now, so Main is empty because it leaves this camera out, not because
    // there is none.
    EXPECT_EQ(Camera::Active().size(), 1u);
    EXPECT_FALSE(Camera::Main());
}

TEST_F(PortraitsTest, ShowNothingOnceTheirCameraHasGone)
{
    Scene scene("Test");
    auto& root = scene.Add("canvas");
    auto& canvas = root.Add<Canvas>();
    auto& portrait = root.AddChild("portrait").Add<Portrait>();
    auto& camera = scene.Add("camera").Add<Camera>();
    portrait.SetCamera(camera);
    Renderer renderer;
    for (bool isThere : {true, false}) {
        // The second round removes the camera before the step, and the piece it gave to the sheet
        // has to vanish with it.
        if (!isThere) camera.GetObject().Destroy();
        Step();
        renderer.Draw();
        canvas.Compose();
        EXPECT_EQ(canvas.Sheet().Pieces().size(), isThere ? 1u : 0u);
    }
}

}  // namespace
