/*
 * Loads the sample scene Samples/Kit, lets it settle for 30 frames, draws its canvases into a
 * render target and compares the result with the stored picture.
 */
#include "app/game.h"
#include "engine/canvas/canvases.h"
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/renderer.h"
#include "engine/look/look.h"
#include "engine/scenes/scenes.h"
#include "engine/window/screen.h"
#include "tests/support/drawing.h"
#include "tests/support/expected_picture.h"

using namespace Engine;

namespace {

struct KitTest : DrawingTest {};

TEST_F(KitTest, MatchesItsExpectedPicture)
{
    App::AddWords();
    ReadLook();
    // The layout follows this size, so it must equal that of the render target below.
    world.screen.Resize({621, 1242});
    auto loading = world.scenes.Load("Samples/Kit");
    while (loading.Progress() < 1) Step();
    Step(30);
    EXPECT_THAT(complaints, testing::IsEmpty());
    Renderer().Draw();
    RenderTarget target(621, 1242);
    target.Bind();
    Clear({0, 0, 0, 1});
    world.canvases.Draw();
    ExpectPicture("kit", target.Read());
}

}  // namespace
