/*
 * Checks where the match camera looks and how it glides, zooms and shakes, frame by frame in a
 * loaded scene. The tests change the ball, the steered figure, the screen or the clock, then read
 * the follow target and the eye. These two differ: the eye trails its target, so checks on its
 * place often wait a second or more. Zooms and shakes are tested with the clock stopped, because
 * they must run in real time.
 */
#include "engine/time/clock.h"
#include "engine/window/screen.h"
#include "match/show/camera/camera_facade.h"
#include "tests/support/match_show_test.h"

#include <glm/trigonometric.hpp>

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

struct MatchCameraTest : MatchShowTest {
    CameraFacade& camera = Get<CameraFacade>();
    BallsFacade& balls = Get<BallsFacade>();
    CameraRig& rig = *world.scenes.FindAll<CameraRig>().at(0);

    Vector3 Place() { return camera.Eye().GetTransform().Position(); }
    Vector3 Followed() { return rig.FollowTarget().Position(); }
    // Null means that no figure is steered, which makes the camera fall back to the ball or keep
    // its last target.
    void Steer(Figure* figure) { Get<MatchTeams>().Get(TeamId::TeamA).selected = figure; }
};

TEST_F(MatchCameraTest, FollowsThePlayerTowardsTheBall)
{
    Step();
    EXPECT_EQ(Followed(), Vector3(0));
    auto* ball = &balls.CreateBall({2, 0, 10});
    Step();
    EXPECT_EQ(Followed(), ball->Position()) << "without a steered figure, the camera follows the ball";

    auto& player = Add(TeamId::TeamA, HeroPosition, Vector3(2, 0, 8));
    Steer(&player);
    Step(300);
    EXPECT_NEAR(glm::distance(Followed(), ball->Position()), 0, 0.01f);
    // The target lies at most 6 units from the player on the way to the ball. With the player at z
    // -10 and the ball at z 10 it is at -4; before, the ball was only 2 units away and was itself
    // the target.
    player.SetPose({{2, 0, -10}, {0, 0, 1}});
    Step(300);
    EXPECT_NEAR(glm::distance(Followed(), Vector3(2, 0, -4)), 0, 0.01f);

    balls.DestroyBall(*ball);
    ball = &balls.CreateBall({2, 0, -8});
    Step();
    EXPECT_EQ(Followed(), ball->Position()) << "a kick-off begins there";
    // Taken one step after the new ball appears. If the eye were still gliding, it would differ
    // from this place 60 steps later, so the test proves a jump.
    auto place = Place();
    Step(60);
    EXPECT_NEAR(glm::distance(Place(), place), 0, 0.01f);

    balls.DestroyBall(*ball);
    Step();
    EXPECT_EQ(Followed(), player.Position());
    Steer(nullptr);
    Step();
    // With neither ball nor steered figure, the target stays where it was last.
    EXPECT_EQ(Followed(), player.Position());
}

TEST_F(MatchCameraTest, GlidesSmoothlyAndKeepsTheRivalsGoalInView)
{
    auto* ball = &balls.CreateBall({0, 0, 0});
    Step();
    auto home = Place(), before = home;
    float fastest = 0, hardest = 0;
    Vector3 speed{0};
    // Pairs of a ball position and the expected shift of the eye from home. The eye moves less
    // than the ball and not equally both ways: z 12 shifts it by 8.8, but z -12 by only -3.
    const std::pair<Vector3, Vector3> ways[] = {
        {{6, 0, 12}, {2.7f, 0, 8.8f}}, {{-6, 0, -12}, {-2.7f, 0, -3}}, {{0, 0, 0}, {0, 0, 0}}, {{6, 0, -12}, {2.7f, 0, -3}}};
    for (auto [place, way] : ways) {
        ball->Body().SetPosition({place.x, place.z});  // it jumps, as at a kick-off
        for (int frame = 0; frame < 90; ++frame) {
            Step();
            // Steps are a sixtieth of a second, so a move of 0.5 in one frame is a speed of 30.
            // Neither the last place nor the last speed is reset between ways, so the sudden turns
            // at each change of way are measured too.
            auto move = (Place() - std::exchange(before, Place())) * 60.0f;
            fastest = std::max(fastest, glm::length(move));
            hardest = std::max(hardest, glm::length(move - std::exchange(speed, move)));
        }
        EXPECT_NEAR(glm::distance(Place(), home + way), 0, 0.05f);
        for (float post : {-1.8f, 1.8f}) {
            auto seen = camera.Eye().WorldToViewport({post, 0, 12});
            EXPECT_TRUE(seen.x > 0 && seen.x < 1 && seen.y > 0 && seen.y < 0.75f) << seen.x << ", " << seen.y;
        }
    }
    EXPECT_LT(fastest, 30);
    EXPECT_LT(hardest, 10);

    auto& exit = field.Resolve<CameraFacade>().Eye().GetObject().GetScene().Add("exit");
    // Far beyond the pitch, yet the eye shifts by only 2.8 and 8.8, which shows that its path has
    // limits.
    exit.GetTransform().SetPosition({40, 0, 40});
    camera.SetFollowTarget(exit);
    Step(120);
    EXPECT_NEAR(glm::distance(Place(), home + Vector3(2.8f, 0, 8.8f)), 0, 0.01f);
    // The ball still lies at {6, 0, -12}, the last of the ways, hence the same shift of 2.7 and -3
    // as there.
    exit.Destroy();
    Step(120);
    EXPECT_NEAR(glm::distance(Place(), home + Vector3(2.7f, 0, -3)), 0, 0.01f) << "it must follow the ball again";
}

TEST_F(MatchCameraTest, PointsToABallOutOfView)
{
    Engine::Vector2 canvas{1000, 2000};
    Engine::Rect area{-400, -700, 800, 1400};
    EXPECT_FALSE(camera.FindBallMarker(canvas, area)) << "there is no ball yet";
    auto& ball = balls.CreateBall({0, 0, 0});
    Step();
    EXPECT_FALSE(camera.FindBallMarker(canvas, area));
    for (float side : {-1.0f, 1.0f}) {
        ball.Body().SetPosition({30 * side, 0});
        // No step comes between the move and the question, so the marker must use the ball's
        // present position while the eye has not yet followed it. The ball at x 30 puts the marker
        // on the area's edge at 400.
        auto marker = camera.FindBallMarker(canvas, area);
        ASSERT_TRUE(marker);
        EXPECT_EQ(marker->Position.x, 400 * side);
        EXPECT_LT(std::abs(marker->Position.y), 700);
        EXPECT_GT(marker->UpDirection.x * side, 300);
    }
}

TEST_F(MatchCameraTest, ZoomsInRealTimeAndBeginsEachMatchWithoutAZoom)
{
    // The visible size at a fixed distance grows with the tangent of half the angle, not with the
    // angle itself. Ratios of this value are therefore true zoom factors.
    auto angle = [this] { return std::tan(glm::radians(camera.Eye().fieldOfView) / 2); };
    world.screen.Resize({1000, 1000});
    Step();
    float normal = angle();
    EXPECT_NEAR(normal * 14.3f / std::sin(glm::radians(28.0f)), 16, 0.01f);
    world.clock.SetScale(0);
    camera.ZoomIn(0.8f, 1);
    Step(30);
    // Half of the one-second zoom from 1 to 0.8 has passed, which gives 0.9.
    EXPECT_NEAR(angle() / normal, 0.9f, 0.01f);
    camera.ZoomIn(0.8f, 1);
    Step();
    EXPECT_NEAR(angle() / normal, 1, 0.01f) << "from the start again";
    Step(60);
    EXPECT_NEAR(angle() / normal, 0.8f, 0.001f);
    world.screen.Resize({1000, 2220});
    Step();
    // The zoom and the fit to the screen's shape multiply: 0.8 * 19 / 16 is 0.95.
    EXPECT_NEAR(angle() / normal, 0.8f * 19 / 16, 0.001f);
    world.screen.Resize({1000, 1000});
    camera.ZoomOut(0.5f);
    Step(31);
    EXPECT_NEAR(angle() / normal, 1, 0.001f);

    camera.ZoomIn(0.8f, 1);
    Step(30);
    // The new match comes in mid-zoom. Without a reset, the next 60 frames would carry the zoom on
    // to 0.8.
    match.OnEnterToIngame.Fire();
    Step(60);
    EXPECT_NEAR(angle() / normal, 1, 0.001f);
}

TEST_F(MatchCameraTest, ReplacesAShakeOnlyWithAStrongerOne)
{
    Step();
    auto home = Place();
    CameraShakeData weak{0.1f, 0.5f, 16, 1}, strong{0.5f, 0.5f, 16, 2};
    world.clock.SetScale(0);
    auto first = camera.DoShakeAsync(weak), second = camera.DoShakeAsync(weak);
    EXPECT_TRUE(second.IsCompleted());
    Step(15);
    EXPECT_FALSE(first.IsCompleted());
    // Starts at frame 15 and lasts half a second, so it ends near frame 45. The check after 25
    // more frames falls at 40, past frame 30 where the first shake would have ended by itself.
    auto third = camera.DoShakeAsync(strong);
    float farthest = 0;
    for (int frame = 0; frame < 25; ++frame) {
        Step();
        farthest = std::max(farthest, glm::distance(Place(), home));
    }
    EXPECT_TRUE(first.IsCompleted());
    EXPECT_FALSE(third.IsCompleted()) << "a stronger shake must last its full time";
    EXPECT_GT(farthest, 0.2f);
    Step(10);
    EXPECT_TRUE(third.IsCompleted());
    EXPECT_EQ(Place(), home);

    Engine::CancellationSource scene;
    auto cancelled = camera.DoShakeAsync(strong, scene.Token());
    Step(3);
    EXPECT_NE(Place(), home);
    scene.Cancel();
    Step();
    EXPECT_TRUE(cancelled.IsCompleted());
    EXPECT_EQ(Place(), home);
    auto last = camera.DoLightShakeAsync();
    Step();
    // The shake is still running here, and losing its scene must not cause complaints.
    Finish(world.scenes.Unload("Samples/Match/Pitch"));
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
