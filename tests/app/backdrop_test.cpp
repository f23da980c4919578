/*
 * Draws the backdrop widget on a canvas at two screen sizes and checks whether its side pictures
 * are there. The same backdrop goes from the tall screen to the wide one, so the test also covers
 * a picture that appears after a resize. Complaints collected on the way fail it at the end.
 */
#include "app/game.h"
#include "engine/graphics/renderer.h"
#include "engine/look/look.h"
#include "engine/objects/scene.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "meta/outfits/photo.h"
#include "tests/support/drawing.h"

using namespace Engine;
using Tarnwick::Pellaro::Outfits::Photo;

namespace {

struct BackdropTest : DrawingTest {};

TEST_F(BackdropTest, ShowsTheStadiumOnlyWhereThereIsRoomForIt)
{
    App::AddWords();
    ReadLook();
    Scene scene("Test");
    auto& canvas = CopyObject(world.templates.Get("Widgets/Canvas"), nullptr, scene);
    canvas.SetActive(true);
    auto& backdrop = Instantiate(world.templates.Get("Widgets/Backdrop"), &canvas);
    backdrop.SetActive(true);
    auto pictureOf = [&](const char* side) { return backdrop.FindChild(side)->Find<Photo>()->Picture(); };
    Renderer renderer;
    auto drawAt = [&](Vector2 size) {
        world.screen.Resize(size);
        // Each round steps the world and then draws, so the checks see the state after three
        // complete frames at the new size.
        for (int frame = 0; frame < 3; ++frame) Step(), renderer.Draw();
    };

    drawAt({100, 200});
    EXPECT_FALSE(pictureOf("Left")) << "a phone has no room beside the column";
    drawAt({200, 100});
    EXPECT_TRUE(pictureOf("Left"));
    EXPECT_EQ(pictureOf("Right"), pictureOf("Left")) << "one picture is enough for both sides";
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
