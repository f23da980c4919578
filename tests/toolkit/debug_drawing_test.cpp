/*
 * Checks that drawings registered for debugging appear only while a GuiDrawer exists, by reading
 * pixels back from a render target and from the window. Registrations are made through static
 * functions and so do not belong to the fixture.
 */
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/immediate_gui.h"
#include "engine/graphics/renderer.h"
#include "engine/objects/scene.h"
#include "tests/support/drawing.h"
#include "toolkit/debug/gui_drawer.h"

#include <imgui.h>

using namespace Tarnwick;
using namespace Engine;

namespace {

struct DebugDrawingTest : DrawingTest {
    void DrawGizmos(Gizmos& gizmos)
    {
        gizmos.SetColor({1, 0, 0, 1});
        gizmos.DrawCube({0, 0, 0}, {4, 4, 4});
    }
    void DrawGui() { ImGui::GetForegroundDrawList()->AddRectFilled({0, 0}, {10, 20}, IM_COL32(0, 255, 0, 255)); }
    Picture::Pixel Seen()
    {
        Renderer().Draw();
        // The middle of the picture, where the camera sees the red cube at the origin.
        return camera.target->Read().At(32, 32);
    }
    Scene scene{"Test"};
    Camera& camera = scene.Add("camera").Add<Camera>();
};

TEST_F(DebugDrawingTest, ShowsRegisteredDrawingsWhileADrawerExists)
{
    camera.target = std::make_shared<RenderTarget>(64, 64);
    camera.GetTransform().SetPosition({0, 0, -10});
    GuiDrawer::RegisterOnGizmos({this, &DebugDrawingTest::DrawGizmos});
    // Registered twice on purpose: a single UnRegisterOnGizmos below has to remove it.
    GuiDrawer::RegisterOnGizmos({this, &DebugDrawingTest::DrawGizmos});
    EXPECT_EQ(Seen()[0], 0);
    auto& drawer = scene.Add("drawer").Add<GuiDrawer>();
    EXPECT_EQ(Seen()[0], 255);
    GuiDrawer::UnRegisterOnGizmos({this, &DebugDrawingTest::DrawGizmos});
    EXPECT_EQ(Seen()[0], 0);

    // Drawn without registration, so it lasts only until the next step.
    GizmosDrawer::Instance().DrawGizmos({this, &DebugDrawingTest::DrawGizmos});
    EXPECT_EQ(Seen()[0], 255);
    Step();
    EXPECT_EQ(Seen()[0], 0);

    EXPECT_FALSE(GuiDrawer::HasGui());
    GuiDrawer::RegisterOnGui({this, &DebugDrawingTest::DrawGui});
    EXPECT_TRUE(GuiDrawer::HasGui());
    ImmediateGui gui;
    RenderTarget::BindWindow(64, 64);
    Clear({0, 0, 0, 1});
    gui.Draw(&GuiDrawer::DrawGui);
    auto picture = RenderTarget::ReadWindow(64, 64);
    // Rows of the picture count from the bottom, so the 20 upper rows of 64 are 44 to 63: row 50
    // is inside the rectangle and row 40 is below it.
    EXPECT_EQ(picture.At(5, 50), (Picture::Pixel{0, 255, 0, 255}));
    EXPECT_EQ(picture.At(5, 40)[1], 0);
    // Left registered, it would keep pointing to this fixture after the test has ended.
    GuiDrawer::UnRegisterOnGui({this, &DebugDrawingTest::DrawGui});
    drawer.GetObject().Destroy();
}

}  // namespace
