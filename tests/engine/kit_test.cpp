#include "engine/canvas/words.h"
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/device/render_target.h"
#include "engine/look/look.h"
#include "engine/templates/templates.h"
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
    EXPECT_GT(count, 20);
}

TEST_F(Kit, LooksLikeTheGame)
{
    world.screen.Resize({621, 1242});
    auto loading = world.scenes.Load("Samples/Kit");
    for (int i = 0; i < 10 && loading.Progress() < 1; ++i) Step();
    Step(2);
    RenderTarget target(621, 1242);
    target.Bind();
    Clear({0, 0, 0, 1});
    world.canvases.Draw();
    ExpectPicture("kit", target.Read());
}

}  // namespace
