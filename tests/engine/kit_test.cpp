/*
 * Checks the widgets and canvas pictures that the game's assets produce. The fixture first reads
 * the look and adds the canvas words, then the tests build the widget templates, compare a loaded
 * sample scene with a stored picture, and show a camera through a portrait. Drawing goes into
 * render targets, whose pixels are then read back.
 */
#include "engine/canvas/canvas.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/graphics/portrait.h"
#include "engine/canvas/words.h"
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/renderer.h"
#include "engine/look/look.h"
#include "engine/objects/component.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/templates.h"
#include "engine/window/screen.h"
#include "tests/support/drawing.h"
#include "tests/support/expected_picture.h"

using namespace Engine;

namespace {

struct Kit : DrawingTest {
    Kit()
    {
        ReadLook();
        AddCanvasWords();
    }
};

TEST_F(Kit, HasNoMistakesInItsWidgets)
{
    int count = 0;
    for (auto& file : std::filesystem::directory_iterator("assets/Widgets")) {
        auto path = "Widgets/" + file.path().stem().string();
        EXPECT_NO_THROW(world.templates.Get(path)) << path;
        ++count;
    }
    // An empty folder would let the loop pass without testing a single widget.
    EXPECT_GT(count, 20);
}

TEST_F(Kit, LooksLikeTheGame)
{
    world.screen.Resize({621, 1242});
    auto loading = world.scenes.Load("Samples/Kit");
    // Loading advances with the steps; the bound of ten keeps a load that never finishes from
    // hanging the test.
    for (int i = 0; i < 10 && loading.Progress() < 1; ++i) Step();
    Step(2);
    RenderTarget target(621, 1242);
    target.Bind();
    Clear({0, 0, 0, 1});
    world.canvases.Draw();
    ExpectPicture("kit", target.Read());
}

TEST_F(Kit, PortraitsShowTheirCameraInTheSizeThatIsSeen)
{
    Scene scene("Test");
    auto& camera = scene.Add("camera").Add<Camera>();
    camera.background = {1, 0, 0, 1};
    auto& root = scene.Add("canvas");
    root.Add<Canvas>();
    auto& portrait = root.AddChild("portrait").Add<Portrait>();
    portrait.SetCamera(camera);
    Renderer renderer;
    // The pixel at (8, 8) lies within both sizes, so one check serves for 16 and 32.
    for (float size : {16.0f, 32.0f}) {
        world.screen.Resize({size, size});
        for (int frame = 0; frame < 2; ++frame) {
            Step();
            renderer.Draw();
            RenderTarget target(static_cast<int>(size), static_cast<int>(size));
            target.Bind();
            Clear({0, 0, 0, 1});
            world.canvases.Draw();
            // Only the second frame is compared, which leaves the portrait one frame to settle
            // after the resize.
            if (frame == 1) EXPECT_EQ(target.Read().At(8, 8), (Picture::Pixel{255, 0, 0, 255}));
        }
        EXPECT_EQ(camera.target->Size(), Vector2(size));
    }
}

}  // namespace
