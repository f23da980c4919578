/*
 * Loads the "Sampler" scene, lets it run for 30 frames and compares what the main camera draws
 * with the expected picture.
 */
#include "app/game.h"
#include "engine/graphics/renderer.h"
#include "engine/look/look.h"
#include "engine/scenes/scenes.h"
#include "tests/support/drawing.h"
#include "tests/support/expected_picture.h"

using namespace Engine;

namespace {

struct SamplerTest : DrawingTest {};

TEST_F(SamplerTest, MatchesItsExpectedPicture)
{
    App::AddWords();
    ReadLook();
    auto loading = world.scenes.Load("Sampler");
    while (loading.Progress() < 1) Step();
    Step(30);
    EXPECT_THAT(complaints, testing::IsEmpty());
    auto& camera = *Camera::Main();
    // Set before Draw, so that Read returns this very drawing.
    camera.target = std::make_shared<RenderTarget>(200, 400);
    Renderer().Draw();
    ExpectPicture("sampler", camera.target->Read());
}

}  // namespace
