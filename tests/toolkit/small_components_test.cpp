/*
 * Runs small independent helpers: short number texts, a rotator, a camera size that follows the
 * screen, a looping fade and forwarded 2D collisions. The component tests share a pattern: build
 * the object, set its private fields by name, let simulated frames pass, then read the result. No
 * state is passed from one test to the next.
 */
#include "engine/animation/curve.h"
#include "engine/canvas/canvas_group.h"
#include "engine/window/screen.h"
#include "tests/support/module_test.h"
#include "toolkit/canvas/canvas_group_fade_animation.h"
#include "toolkit/collisions/collisions_2d.h"
#include "toolkit/objects/camera_sizes.h"
#include "toolkit/objects/rotations.h"
#include "toolkit/text/numbers.h"

using namespace Tarnwick;
using namespace Engine;

namespace {

using SmallComponentsTest = ModuleTest;

// Digits are cut and not rounded, so 999999 stays "999k" and does not become "1M". Zeros at the
// end of the fraction go as well: 10050 is cut to 10.0 and shown as "10k". Negative numbers are
// written in full, and millions are the largest unit used, which is why the largest int has four
// digits.
TEST(ShortNumbers, AreCutToThreeDigits)
{
    for (auto [number, text] : {std::pair(-5000, "-5000"),
                                {0, "0"},
                                {999, "999"},
                                {1000, "1k"},
                                {1050, "1.05k"},
                                {1500, "1.5k"},
                                {10050, "10k"},
                                {12345, "12.3k"},
                                {123456, "123k"},
                                {999999, "999k"},
                                {1000000, "1M"},
                                {1234567, "1.23M"},
                                {2147483647, "2147M"}})
        EXPECT_EQ(ToFormattedNumber(number), text);
}

TEST_F(SmallComponentsTest, RotateBeyondARightAngle)
{
    auto& target = scene.Add("target");
    // The object starts inactive so that target and velocity are in place before the component
    // first becomes active.
    auto& rotator = scene.AddInactive("rotator").Add<Rotator>();
    SetField(rotator, "_target", Handle(target));
    SetField(rotator, "_velocity", Vector3(60, 0, 0));
    rotator.GetObject().SetActive(true);
    // 30 steps of 0.1 seconds at 60 degrees per second make 180 degrees, so the target must face
    // backwards.
    Step(30, 0.1);
    EXPECT_NEAR(target.GetTransform().Forward().z, -1, 0.02);
}

TEST_F(SmallComponentsTest, TheCameraFitsTheScreen)
{
    struct MatchCamera : ICameraBaseSize {
        void SetCameraBaseSize(float value) override { size = value; }
        float size = 0;
    } camera;
    auto& object = scene.AddInactive("camera");
    auto& presenter = object.Add<WorldCameraSizePresenter>();
    presenter.Inject(camera);
    SetField(presenter, "_smallestRatio", 1.5f);
    SetField(presenter, "_biggestRatio", 2.5f);
    SetField(presenter, "_sizeRange", Vector2(5, 7));
    // The ratio is height by width. 2000 / 1000 = 2 lies halfway between 1.5 and 2.5, which gives
    // the middle of the sizes 5 and 7, namely 6. Ratios of 1 and 3 lie outside the range and are
    // held at its ends.
    for (auto [height, size] : {std::pair(1000, 5.0f), {1500, 5.0f}, {2000, 6.0f}, {2500, 7.0f}, {3000, 7.0f}}) {
        world.screen.Resize({1000, height});
        object.SetActive(true);
        Step();
        EXPECT_FLOAT_EQ(camera.size, size) << height;
    }
}

TEST_F(SmallComponentsTest, FadeAgainAndAgain)
{
    auto& object = scene.AddInactive("group");
    auto& group = object.Add<CanvasGroup>();
    auto& fade = object.Add<CanvasGroupFadeAnimation>();
    SetField(fade, "_canvasGroup", Handle(group));
    SetField(fade, "_curve", Curve::Linear(0, 0, 1, 1));
    object.SetActive(true);
    // Five steps of 0.25 last longer than the one second of the curve, so a fade that ran once and
    // stayed at the final alpha of 1 would fail here.
    Step(5, 0.25);
    EXPECT_NEAR(group.Alpha(), 0.5, 1e-4);
    Step(5, 0.25);
    EXPECT_NEAR(group.Alpha(), 0.125, 1e-4);
}

TEST_F(SmallComponentsTest, ReportCollisions)
{
    using namespace Bantra::Gameplay;
    auto& zone = scene.Add("zone");
    zone.Add<Collider2D>();
    auto& proxy = scene.Add("listener").Add<Collision2DProxy>();
    SetField(zone.Add<Collision2DCaller>(), "_proxy", Handle(proxy));
    auto& ball = scene.Add("ball").Add<Collider2D>();
    std::string log;
    // A question mark would enter the log if the reported partner were not the ball, so the final
    // comparison checks the partner too.
    proxy.TriggerEnter2D.Join([&](const Trigger2DInfo& info) { log += &info.Other == &ball ? "enter " : "?"; });
    proxy.TriggerStay2D.Join([&](const Trigger2DInfo&) { log += "stay "; });
    proxy.TriggerExit2D.Join([&](const Trigger2DInfo&) { log += "exit "; });
    // The ball comes from outside, touches at 0.9, stays at 0, has left at 1.1 and moves on. Each
    // move gets one step, and the log shows that the step of entering reports no stay and that
    // being apart reports nothing.
    for (float x : {3.0f, 0.9f, 0.0f, 1.1f, 3.0f}) {
        ball.GetTransform().SetPosition({x, 0, 0});
        Step(1, 0.0201);
    }
    EXPECT_EQ(log, "enter stay exit ");
}

}  // namespace
