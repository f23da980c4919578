/*
 * Tries helpers that work on objects placed in a scene: aligning a child to its parent, testing
 * points against a camera's view, and a flat spline used in the world. Each test builds its own
 * objects and compares positions that can be worked out by hand.
 */
#include "tests/support/module_test.h"
#include "toolkit/math/spline_2d_component.h"
#include "toolkit/objects/cameras.h"
#include "toolkit/objects/transforms.h"

using namespace Tarnwick;

namespace {

using SceneObjectsTest = ModuleTest;

TEST_F(SceneObjectsTest, AlignWithTheirParent)
{
    auto& root = scene.Add("Root");
    root.GetTransform().SetPosition({1, 2, 3});
    auto& child = scene.Add("Child");
    child.GetTransform().SetLocalScale({4, 4, 4});
    // The child had a scale of 4 and lay elsewhere; aligning resets its local values, so it ends
    // with scale 1 at the root's position.
    SetupAndAlignToParent(child, root);
    EXPECT_EQ(AsPose(child.GetTransform()).position, Engine::Vector3(1, 2, 3));
    EXPECT_EQ(child.GetTransform().LocalScale(), Engine::Vector3(1));
    EXPECT_EQ(GetHierarchyPath(child), "/Root/Child");
    root.AddInactiveChild("Hidden");
    // With true the inactive child is left out, with false it counts as well.
    EXPECT_THAT(GetChildren(root, true), testing::ElementsAre(&child));
    EXPECT_EQ(GetChildren(root, false).size(), 2);
}

TEST_F(SceneObjectsTest, AreSeenByACamera)
{
    auto& camera = scene.Add("camera").Add<Engine::Camera>();
    camera.projection = Engine::Projection::Orthographic;
    camera.orthographicSize = 5;
    camera.GetTransform().SetPosition({0, 0, -10});
    // An orthographic size of 5 is half the height, so the view spans y from -5 to 5. The point at
    // -5.5 is 0.05 of the full height below the edge, which a margin of 0.1 lets in.
    EXPECT_TRUE(IsWorldPositionInViewport(camera, {0, 4.9f}, 0));
    EXPECT_FALSE(IsWorldPositionInViewport(camera, {0, -5.5f}, 0));
    EXPECT_TRUE(IsWorldPositionInViewport(camera, {0, -5.5f}, 0.1f));
    EXPECT_TRUE(IsWorldPositionBelowViewport(camera, {0, -5.5f}));
}

TEST_F(SceneObjectsTest, MayCarryASplineOnTheGround)
{
    auto& way = scene.Add("way").Add<Spline2DComponent>();
    // With this field set, world x and z become the spline's two coordinates. (14, 1, 2) less the
    // position (10, 1, 0) gives the point (4, 2), and the height of 1 comes back from the
    // transform. A derivative is a direction, so its y stays 0.
    SetField(way, "displayXZ", true);
    way.GetTransform().SetPosition({10, 1, 0});
    way.AddPointWorldSpace({10, 1, 2});
    way.AddPointWorldSpace({14, 1, 2});
    EXPECT_EQ(way.Spline().GetPoint(1), Engine::Vector2(4, 2));
    EXPECT_EQ(way.InterpolateWorldSpace(1), Engine::Vector3(14, 1, 2));
    EXPECT_EQ(way.DerivativeWorldSpace(0.5f).y, 0);
}

}  // namespace
