/*
 * Draws simple solids into a small picture and checks its pixels: against an expected picture,
 * against colours worked out by hand, or against a second drawing that must look alike. The
 * fixture holds one scene with a camera and a sun, and a renderer; tests place solids with Add,
 * change the returned reference and mostly call Draw, which reads back the camera's target. Two
 * tests look at the vertices from MakeSurface instead, and one only at the camera's projection.
 */
#include "engine/graphics/renderer.h"
#include "engine/graphics/stage.h"
#include "engine/graphics/sun.h"
#include "engine/objects/scene.h"
#include "tests/support/drawing.h"
#include "tests/support/expected_picture.h"

#include <glm/geometric.hpp>

using namespace Engine;

namespace {

struct SolidsTest : DrawingTest {
    SolidsTest()
    {
        SetNamedColors({{"ink", Color::FromHex(0x22305c)}});  // of the lines
        camera.background = Color::FromHex(0x3f57c8);
        camera.target = std::make_shared<RenderTarget>(240, 160);
        // Five up and eight back with a tilt of 32 degrees, about atan(5/8), points the camera at
        // the origin. That is why solids placed there are checked at pixel (120, 80), the middle
        // of 240 by 160.
        Place(camera, {0, 5, -8}, {32, 0, 0});
        auto& sun = scene.Add("sun").Add<Sun>();
        Place(sun, {0, 0, 0}, {60, -30, 0});
        sun.shadowRange = 6;
    }

    static void Place(Component& component, Vector3 position, Vector3 angles)
    {
        component.GetTransform().SetPosition(position);
        component.GetTransform().SetRotation(FromEuler(angles));
    }
    Solid& Add(SolidShape shape, Vector3 position, Vector3 angles = {0, 0, 0})
    {
        auto& solid = scene.Add("solid").Add<Solid>();
        Place(solid, position, angles);
        solid.shape = shape;
        solid.line = 0.05f;
        solid.color = Color::FromHex(0xff5a5f);
        return solid;
    }
    // Needs a camera.target; the test that draws to the window sets it to null and calls the
    // renderer itself.
    Picture Draw()
    {
        renderer.Draw();
        return camera.target->Read();
    }

    // Must come before camera, whose initialiser adds an object to it. These members are ready
    // before the constructor's body runs, though they are declared below it.
    Scene scene{"Test"};
    Camera& camera = scene.Add("camera").Add<Camera>();
    Renderer renderer;
};

TEST_F(SolidsTest, StandInTheSunWithLinesAndShadows)
{
    auto& ground = Add(SolidShape::Plane, {0, 0, 0});
    ground.size = {9, 0, 6};
    ground.color = Color::FromHex(0x3fbf5a);
    ground.secondColor = Color::FromHex(0x46c963);
    ground.pattern = Pattern::Stripes;
    ground.receivesShadow = true;
    ground.line = 0;

    Add(SolidShape::Box, {-3, 0.5f, 1}).rounding = 0.2f;
    Add(SolidShape::Capsule, {-1.5f, 0.8f, 1}).size = {0.7f, 1.6f, 0.7f};
    auto& ball = Add(SolidShape::Sphere, {0, 0.5f, 1}, {20, 0, 0});
    ball.color = {};
    ball.secondColor = Color::FromHex(0x22305c);
    ball.pattern = Pattern::Football;
    Add(SolidShape::Sphere, {1.5f, 0.3f, 1}).cut = 0.5f;
    Add(SolidShape::Cylinder, {3, 0.5f, 1}).taper = 0.4f;
    auto& star = Add(SolidShape::Outline, {-2.5f, 0.7f, -1});
    // Goes round in tenths of a circle, 0.6283 being a tenth of two pi, with radius 0.7 for the
    // tips and 0.3 for the corners between them. Point 0 is (0, 0.7) and point 1 about (-0.18,
    // 0.24).
    for (int i = 0; i < 10; ++i)
        star.points.push_back(Vector2(std::sin(-0.6283f * static_cast<float>(i)), std::cos(0.6283f * static_cast<float>(i))) *
                              (i % 2 ? 0.3f : 0.7f));
    star.size = {1, 1, 0.2f};
    Add(SolidShape::Ring, {-0.5f, 0.15f, -1}).size = {1.4f, 0.3f, 1.4f};
    Add(SolidShape::Ring, {1.2f, 0.02f, -1}).size = {1.4f, 0, 1.4f};
    auto& net = Add(SolidShape::Plane, {3, 0.6f, -1}, {-90, 0, 0});
    net.size = {1.5f, 0, 1.2f};
    net.pattern = Pattern::Net;
    net.patternSize = 0.2f;
    auto& glass = Add(SolidShape::Box, {0, 0.5f, -2});
    glass.color.a = 0.4f;
    ExpectPicture("solids", Draw());
}

TEST_F(SolidsTest, AreSeenByTheCamerasOfTheirLayerOnly)
{
    auto& solid = Add(SolidShape::Box, {0, 0, 0});
    solid.size = {20, 20, 1};
    solid.isLit = false;
    solid.GetObject().SetLayer(3);
    // The colours of Add and of the background as bytes: 0xff5a5f is 255, 90, 95 and 0x3f57c8 is
    // 63, 87, 200. The box shows its own exactly because it is unlit.
    Picture::Pixel red{255, 90, 95, 255}, blue{63, 87, 200, 255};
    EXPECT_EQ(Draw().At(120, 80), red);
    camera.layers = ~(1u << 3);
    EXPECT_EQ(Draw().At(120, 80), blue);
    // Lets the camera see the layer again, so the blue that follows can only come from the object
    // being inactive.
    camera.layers = 1u << 3;
    solid.GetObject().SetActive(false);
    EXPECT_EQ(Draw().At(120, 80), blue);
}

TEST_F(SolidsTest, OnAStageAreNotColouredByTheLightOutside)
{
    auto& sun = *Sun::Active().front();
    sun.shade = 0;
    sun.ambient = Color::FromHex(0x0000ff);
    auto& solid = Add(SolidShape::Box, {0, 0, 0});
    solid.size = {20, 20, 1};
    // Only the blue of the ambient light is left, and 255, 90, 95 times 0, 0, 1 gives 0, 0, 95.
    EXPECT_EQ(Draw().At(120, 80), (Picture::Pixel{0, 0, 95, 255}));
    auto& stage = scene.Add("stage");
    stage.Add<Stage>();
    // Box and camera both keep their local places under the stage, so the view stays the same and
    // only the light can change the colour.
    solid.GetObject().SetParent(&stage, Placement::KeepLocal);
    camera.GetObject().SetParent(&stage, Placement::KeepLocal);
    EXPECT_EQ(Draw().At(120, 80), (Picture::Pixel{255, 90, 95, 255}));
}

TEST_F(SolidsTest, OnAStageHaveTheLightAndShadowsOfItsOwnSun)
{
    auto& outside = Sun::Active().front()->GetObject();
    auto& stage = scene.Add("stage");
    stage.Add<Stage>();
    auto& ground = Add(SolidShape::Plane, {0, 0, 0});
    ground.size = {9, 0, 6};
    ground.receivesShadow = true;
    auto& ball = Add(SolidShape::Sphere, {0, 2, 0});
    auto& sun = scene.Add("sun").Add<Sun>();
    Place(sun, {0, 0, 0}, {50, 60, 0});
    for (auto* object : {&ground.GetObject(), &ball.GetObject(), &sun.GetObject(), &camera.GetObject()})
        object->SetParent(&stage, Placement::KeepLocal);
    auto withBoth = Draw();
    outside.SetActive(false);
    EXPECT_TRUE(withBoth.pixels == Draw().pixels);
}

TEST_F(SolidsTest, LeaveTheRestOfATransparentPictureEmpty)
{
    camera.background = Color::FromHex(0xffffff, 0);
    auto& solid = Add(SolidShape::Box, {0, 0, 0});
    solid.isLit = false;
    EXPECT_EQ(Draw().At(120, 80), (Picture::Pixel{255, 90, 95, 255}));
    solid.GetTransform().SetPosition({2, 0, 0});
    // The empty pixels are plain zeros although the background is white: with an alpha of 0 none
    // of its colour is left.
    EXPECT_EQ(Draw().At(120, 80), (Picture::Pixel{0, 0, 0, 0}));
}

TEST_F(SolidsTest, AreLitTheSameWhetherTheyAreLargeOrStretched)
{
    auto& solid = Add(SolidShape::Sphere, {0, 0, 0}, {20, 30, 40});
    for (auto shape : {SolidShape::Sphere, SolidShape::Cylinder})
        for (Vector3 size : {Vector3(6, 1.5f, 3), Vector3(1, 4, 2)}) {
            solid.shape = shape;
            solid.size = size;
            solid.GetTransform().SetLocalScale({1, 1, 1});
            auto large = Draw();
            solid.size = {1, 1, 1};
            solid.GetTransform().SetLocalScale(size);
            auto stretched = Draw();
            // Counts pixels whose red differs by more than 24 of 255; fewer than 20 out of 38400
            // are tolerated. Normals merely stretched along with the shape would shade whole areas
            // differently.
            int different = 0;
            for (int y = 0; y < large.height; ++y)
                for (int x = 0; x < large.width; ++x) different += std::abs(large.At(x, y)[0] - stretched.At(x, y)[0]) > 24;
            EXPECT_LT(different, 20) << Engine::NameOf(shape) << " " << size.x;
        }
}

TEST_F(SolidsTest, ShowTheirOutsideWhenTheyAreMirrored)
{
    auto& box = Add(SolidShape::Box, {0, 0.5f, 0});
    for (float alpha : {1.0f, 0.5f}) {
        box.color.a = alpha;
        box.GetTransform().SetLocalScale({1, 1, 1});
        auto straight = Draw();
        // A negative scale reverses the winding of the triangles, so without a correction the
        // inner faces would show. The box is symmetrical, so not one pixel may change.
        box.GetTransform().SetLocalScale({-1, 1, 1});
        EXPECT_EQ(Draw().pixels, straight.pixels) << alpha;
    }
}

TEST_F(SolidsTest, HaveNormalsThatStandOnTheirSurface)
{
    auto tapered = [](Form form, float taper) { return form.taper = taper, form; };
    Form box{SolidShape::Box, {1, 1, 1}}, tower{SolidShape::Cylinder, {3, 1, 1}}, ball{SolidShape::Sphere, {1, 2, 3}},
        tyre{SolidShape::Ring, {4, 2, 4}};
    tyre.thickness = 0.5f;
    for (auto form : {box, tower, ball, tyre, tapered(box, 0.2f), tapered(tower, 0), tapered(tower, 2), tapered(ball, 0.2f)}) {
        // Fine enough for flat triangles to follow the curves; the limit of 0.9 allows about 26
        // degrees between a face and its normals.
        form.detail = 128;
        auto surface = MakeSurface(form);
        float worst = 1;
        for (std::size_t i = 0; i < surface.indices.size(); i += 3) {
            auto corner = [&](std::size_t next) { return surface.vertices[surface.indices[i + next]]; };
            // The order of the two edges matches the winding of the triangles; swapped, the faces
            // would point inwards and the product below would turn negative.
            auto face = glm::cross(corner(2).position - corner(0).position, corner(1).position - corner(0).position);
            auto normal = corner(0).normal + corner(1).normal + corner(2).normal;
            // A triangle without area yields NaN here, and std::min with its arguments in this
            // order then keeps worst.
            worst = std::min(worst, glm::dot(glm::normalize(face), glm::normalize(normal)));
        }
        EXPECT_GT(worst, 0.9f) << static_cast<int>(form.shape) << " " << form.taper;
    }
}

TEST_F(SolidsTest, StayWithinTheirSizeAsFilledOvalRings)
{
    Form ring{SolidShape::Ring, {6, 0, 3}};
    ring.thickness = 3;
    // Dividing by half the size brings the rim of the oval to length 1: (3, 0, 0) and (0, 0, 1.5)
    // both give 1. The height is 0, so it is divided by 1 instead.
    for (auto& vertex : MakeSurface(ring).vertices) EXPECT_LT(glm::length(vertex.position / Vector3(3, 1, 1.5f)), 1.001f);
}

TEST_F(SolidsTest, HaveNoRaggedEdgesWhenTheSceneIsEnlarged)
{
    world.screen.share = 0.5f;
    camera.target = nullptr;
    camera.background = {};
    Place(camera, {0, 0, -8}, {0, 0, 0});
    auto& bar = Add(SolidShape::Box, {0, 0, 0}, {0, 0, 25});
    bar.size = {0.4f, 20, 0.1f};
    bar.color = Color::FromHex(0x22305c);
    bar.isLit = false;
    renderer.Draw();
    auto picture = RenderTarget::ReadWindow(64, 64);
    for (int y = 0; y < picture.height; ++y) {
        // Along a row the picture goes from light to dark and back, which is one change of
        // direction. A jagged edge adds more. Steps below 8 are skipped without touching last, so
        // faint noise does not count as a turn.
        int turns = 0, last = 0;
        for (int x = 1; x < picture.width; ++x) {
            int change = picture.At(x, y)[0] - picture.At(x - 1, y)[0];
            if (std::abs(change) < 8) continue;
            if (change * last < 0) ++turns;
            last = change;
        }
        EXPECT_EQ(turns, 1) << "from light to dark and back, in row " << y;
    }
}

TEST_F(SolidsTest, HaveEdgesAsInALargerPictureMadeSmall)
{
    camera.background = {0, 0, 0};
    Place(camera, {0, 0, -8}, {0, 0, 0});
    auto& box = Add(SolidShape::Box, {0, 0, 0});
    box.size = {3, 3, 0.1f};
    box.color = {};
    box.line = 0;
    box.isLit = false;
    for (float angle : {25.0f, 45.0f}) {
        Place(box, {0, 0, 0}, {0, 0, angle});
        camera.target = std::make_shared<RenderTarget>(120, 80);
        auto picture = Draw();
        camera.target = std::make_shared<RenderTarget>(480, 320);
        auto larger = Draw();
        double squares = 0, edgePixels = 0;
        for (int y = 0; y < picture.height; ++y)
            for (int x = 0; x < picture.width; ++x) {
                int sum = 0;
                // Each small pixel covers 4 by 4 large ones; i = 6 reads the one at 4x + 2, 4y +
                // 1.
                for (int i = 0; i < 16; ++i) sum += larger.At(4 * x + i % 4, 4 * y + i / 4)[0];
                // Pixels wholly outside or inside would only water down the average, so just those
                // on an edge count. Without smoothing, a half covered pixel would be off by about
                // 127.
                if (sum == 0 || sum == 16 * 255) continue;
                squares += std::pow(picture.At(x, y)[0] - sum / 16.0, 2);
                ++edgePixels;
            }
        EXPECT_LT(std::sqrt(squares / edgePixels), 35) << angle;
    }
}

TEST_F(SolidsTest, HaveLinesThatGrowWithTheScreen)
{
    Place(camera, {0, 0, -8}, {0, 0, 0});
    camera.projection = Projection::Orthographic;
    auto& box = Add(SolidShape::Box, {0, 0, 0});
    box.size = {4, 4, 1};
    box.isLit = false;
    box.line = 0.3f;
    auto darkShare = [&](Vector2 screen) {
        world.screen.Resize(screen);
        // A height of 1242 gives 155 pixels and 2484 gives 310, so a line of fixed pixel width
        // would take only half the share in the larger picture.
        camera.target = std::make_shared<RenderTarget>(static_cast<int>(screen.y) / 8, static_cast<int>(screen.y) / 8);
        auto picture = Draw();
        int dark = 0;
        // Only lines are dark enough: their red is 0x22, which is 34, while the box has 255 and
        // the background 63.
        for (int x = 0; x < picture.width; ++x) dark += picture.At(x, picture.height / 2)[0] < 50;
        return static_cast<float>(dark) / static_cast<float>(picture.width);
    };
    EXPECT_NEAR(darkShare({621, 1242}), darkShare({1242, 2484}), 0.02f);
}

TEST_F(SolidsTest, AreWhereTheCameraProjectsThem)
{
    auto expectNear = [](Vector3 a, Vector3 b) { EXPECT_LT(glm::distance(a, b), 1e-3f) << a.x << " " << a.y << " " << a.z; };
    Place(camera, {0, 0, -10}, {0, 0, 0});
    for (auto projection : {Projection::Perspective, Projection::Orthographic}) {
        camera.projection = projection;
        expectNear(camera.WorldToViewport({0, 0, 0}), {0.5f, 0.5f, 10});
        EXPECT_GT(camera.WorldToViewport({1, 0, 0}).x, 0.5f);
        EXPECT_GT(camera.WorldToViewport({0, 1, 0}).y, 0.5f);
        Vector3 point{1, -2, 3};
        auto ray = camera.ScreenToRay(camera.WorldToScreen(point));
        // Goes along the ray to the place nearest to the point, which must be the point itself;
        // this needs a direction of length 1.
        expectNear(ray.origin + ray.direction * glm::dot(point - ray.origin, ray.direction), point);
    }
    camera.orthographicSize = 2;
    // The camera is still orthographic after the loop. A size of 2 is half the height, and half
    // the width is 2 * 240 / 160 = 3, so (3, 2) lands on the corner at 240, 160.
    expectNear(camera.WorldToScreen({3, 2, 0}), {240, 160, 10});
}

}  // namespace
