/*
 * Steers a figure through its input, as a finger on a screen would, and checks whom it aims at,
 * where the ball goes and what KickFacade records. Tests that pass give the ball to hero, aim,
 * lift the finger and then run steps until a mate has the ball. The last test leaves the input out
 * and hands pass, shot and kick data straight to KickFacade. Time passes in the steps that
 * RunSteps is told to run, so an action and its effect can be checked with no step, or a known
 * number of steps, between them.
 */
#include "match/kicks/kick_facade.h"
#include "tests/support/match_test.h"
#include "toolkit/math/vectors.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

struct KicksTest : MatchTest {
    KickFacade& kicks = Get<KickFacade>();
    Figure& hero = Add(TeamId::TeamA, HeroPosition, Vector3(0));
    Engine::Handle<IngameBallFacade> ball = Get<BallsFacade>().CreateBall({0, 0, 0.65f});

    void GiveBall(Figure& figure)
    {
        figure.TakeControlOverBall(*ball);
        RunSteps(60);
    }
    void Aim(Vector3 direction)
    {
        hero.InputController().SetDirection(direction);
        RunSteps(1);
    }
    void Act()  // like a finger that is lifted
    {
        hero.InputController().SetDirection(Vector3(0));
        hero.InputController().FireAction();
    }
    // Asks before each step and once more after the last one, so a condition that already holds
    // costs no step, and one that comes true in the very last step still counts.
    bool RunUntil(auto&& isSo, int steps = 180)
    {
        for (; steps > 0 && !isSo(); --steps) RunSteps(1);
        return isSo();
    }
};

TEST_F(KicksTest, GoToTheMateNearestToTheFingersDirection)
{
    auto& ahead = Add(TeamId::TeamA, left, Vector3(0, 0, 6));
    auto& beside = Add(TeamId::TeamA, right, Vector3(2.5f, 0, 1));
    auto& gone = Add(TeamId::TeamA, defender, Vector3(-2, 0, 0));
    Add(TeamId::TeamB, left, Vector3(0, 0, -3));
    gone.SetEnable(false);
    GiveBall(hero);
    // Angles are measured at hero. The mate at (2.5, 1) stands atan(2.5 / 1) = 68 degrees to the
    // right. The direction (50, 90) points 29 degrees to the right, which is nearer to the one
    // straight ahead. For (-1, 0) the mate ahead is 90 degrees off and still no target, while 60
    // degrees is accepted above.
    struct {
        Vector3 direction;
        Figure* mate;
        const char* why;
    } cases[] = {{{0, 0, 120}, &ahead, "straight ahead"},
                 {{50, 0, 90}, &ahead, "29 degrees off; the other one is 39 degrees off"},
                 {{90, 0, 90}, &beside, "45 degrees"},
                 {{100, 0, -80}, &beside, "60 degrees off, but near"},
                 {{0, 0, -1}, nullptr, "an opponent is no target"},
                 {{-1, 0, 0}, nullptr, "a mate who does not play is no target"}};
    for (auto& [direction, mate, why] : cases) {
        Aim(direction);
        EXPECT_EQ(hero.CurrentKickTarget(), mate ? &mate->MyTarget() : nullptr) << why;
        // The mark on a mate's model must follow the target in both ways: it is set on the new one
        // and taken from the former one.
        for (auto* figure : {&ahead, &beside}) EXPECT_EQ(figure->Model().IsTargetedByOtherCharacter.Value(), figure == mate) << why;
    }
    Aim({0, 0, 1});
    // A direction of zero must keep the target, because Act sets the direction to zero before it
    // fires.
    Aim({0, 0, 0});
    EXPECT_EQ(hero.CurrentKickTarget(), &ahead.MyTarget()) << "where the finger pointed last";
    Act();
    RunSteps(1);
    EXPECT_EQ(hero.CurrentKickTarget(), nullptr);
    EXPECT_FALSE(ahead.MyTarget().IsTargeted());
}

TEST_F(KicksTest, ReachAStandingMateAnywhereInRange)
{
    auto& mate = Add(TeamId::TeamA, left);
    auto& pitch = Get<PitchFacade>();
    int passes = 0;
    for (float distance = 1.5f; distance <= 7.5f; distance += 0.5f)  // longer ones are a gamble
        for (int angle = 0; angle < 360; angle += 20)
            for (Vector3 facing : {Vector3(0, 0, 1), Vector3(1, 0, 0), Vector3(0, 0, -1)}) {
                auto direction = YtoZ(Rotate({0, 1}, float(angle)));
                // Start on the far side, so that long passes have room: at 180 degrees the ball
                // goes from z = 6 towards negative z, and a pass of 7.5 m ends at z = -1.5.
                Vector3 from(angle < 180 ? -3 : 3, 0, angle > 90 && angle < 270 ? 6 : -6), place = from + direction * distance;
                // A place that the clamp would shift lies within 0.3 m of the edge or outside, so
                // the mate could not stand there.
                if (pitch.ClampToPitch(place, 0.3f) != place) continue;
                hero.SetPose({from, facing});
                mate.SetPose({place, -facing});
                GiveBall(hero);
                Aim(direction);
                Act();
                ++passes;
                EXPECT_TRUE(RunUntil([&] { return mate.HasBall().Value(); })) << distance << " m, " << angle << " degrees";
                EXPECT_EQ(kicks.SucceedPasses().Count(), passes);
                EXPECT_EQ(mate.LastPassProviderId(), hero.ActorId());
                // After one miss the count of passes that succeeded stays behind for good, and the
                // checks that follow would fail for that reason alone.
                if (HasFailure()) return;
            }
    // The loops make 13 * 18 * 3 = 702 combinations, less those skipped at the edge. This keeps
    // the test from passing because nearly all were skipped.
    EXPECT_GT(passes, 300);
}

// The mate runs on until the ball is on its way, and then to where it goes, as when the computer steers.
TEST_F(KicksTest, ReachARunningMate)
{
    auto& mate = Add(TeamId::TeamA, left);
    Vector3 run;
    // Runs in each step, also while GiveBall waits, and reads the run of the current turn by
    // reference.
    steps.Join(MatchPhase::Minds, [&](float) {
        auto* pass = kicks.TryGetPassToActor(mate.ActorId());
        auto way = pass ? pass->PredictedDestination - mate.Position() : run;
        // Within 0.1 m of the destination the mate stops, or it would run to and fro over the
        // spot.
        mate.InputController().SetDirection(glm::length(way) > 0.1f ? way : Vector3(0));
    });
    int passes = 0;
    for (float distance = 2; distance <= 7; ++distance)
        for (int angle = 0; angle < 360; angle += 30) {
            run = YtoZ(Rotate({0, 1}, float(angle)));
            hero.SetPose({{0, 0, -5}, {0, 0, 1}});
            GiveBall(hero);
            // Set after GiveBall, during whose steps the mate runs on. It starts 1 m back on its
            // way, so that the 15 steps bring it up to speed and towards the point that lies the
            // wanted distance in front of hero.
            mate.SetPose({Vector3(0, 0, distance - 5) - run, run});
            RunSteps(15);
            Aim(mate.Position() - hero.Position());
            Act();
            ++passes;
            EXPECT_TRUE(RunUntil([&] { return mate.HasBall().Value(); }, 120)) << distance << " m, runs at " << angle << " degrees";
            EXPECT_EQ(kicks.SucceedPasses().Count(), passes);
        }
}

TEST_F(KicksTest, GoStraightAheadWithoutATargetAndNeedTheBall)
{
    hero.SetPose({{0, 0, 0}, {0.6f, 0, 0.8f}});
    // Without the ball the action must leave the ball at rest.
    Act();
    EXPECT_EQ(ball->Velocity(), Vector3(0));
    GiveBall(hero);
    Act();
    // Checked before any step has run: the action lets go of the ball at once, not in the next
    // step.
    EXPECT_FALSE(hero.HasBall().Value());
    EXPECT_NEAR(glm::distance(glm::normalize(ball->Velocity()), {0.6f, 0, 0.8f}), 0, 1e-5f);
    EXPECT_TRUE(hero.JustKickBall());
    // The sign of a fresh kick must last for 17 steps and be gone after 20. When exactly it ends
    // between them is left open.
    RunSteps(17);
    EXPECT_TRUE(hero.JustKickBall());
    RunSteps(3);
    EXPECT_FALSE(hero.JustKickBall());
}

TEST_F(KicksTest, LeaveARecordUntilTheNextOne)
{
    std::vector<std::string> told;
    // Adds " flies" if the ball already moves when the event comes, which shows that listeners are
    // told after the velocity has been set. The name is captured by value because the inner
    // function outlives the call that makes it.
    auto tell = [&](std::string what) { return [&, what] { told.push_back(what + (ball->Velocity() == Vector3(0) ? "" : " flies")); }; };
    kicks.OnKick().Subscribe(tell("kick"));
    kicks.OnPass().Subscribe(tell("pass"));
    kicks.OnShot().Subscribe(tell("shot"));
    PassData pass{{.KickCharacterId = 1, .Ball = ball, .KickForce = {0, 0, 5}}, 2};
    ShotData shot{{.Ball = ball, .KickForce = {0, 0, 9}}};

    kicks.Pass(pass);
    // Both lookups must lead to the same record, not to equal copies. The pass goes from actor 1
    // to actor 2, so looking for a pass to actor 1 finds nothing.
    EXPECT_EQ(kicks.TryGetPassToActor(2), kicks.TryGetPassForBall(*ball));
    EXPECT_EQ(kicks.TryGetPassFromActor(1), kicks.TryGetPassForBall(*ball));
    EXPECT_EQ(kicks.TryGetPassToActor(1), nullptr);
    // The next kick of the same ball finishes the pass that was under way. It counts as finished
    // at this moment, but not as succeeded, since nobody received it.
    kicks.Shoot(shot);
    EXPECT_EQ(kicks.TryGetPassForBall(*ball), nullptr);
    EXPECT_EQ(kicks.FinishedPasses().Count(), 1);
    EXPECT_EQ(kicks.FinishedPasses()[0]->FinishTime, steps.Now());
    EXPECT_EQ(kicks.SucceedPasses().Count(), 0);
    kicks.Pass(pass);
    EXPECT_EQ(kicks.FinishedShots().Count(), 1);
    // Takes away the open pass only. The one that the shot finished stays in the list, so the
    // count is still 1 after the next kick.
    kicks.ClearPasses();
    kicks.Kick({{.Ball = ball, .KickForce = {0, 0, 1}}});
    EXPECT_EQ(kicks.FinishedPasses().Count(), 1) << "a pass that was cleared is not finished";
    EXPECT_THAT(told, testing::ElementsAre("pass flies", "shot flies", "pass flies", "kick flies"));

    kicks.Shoot(shot);
    Get<BallsFacade>().DestroyBall(*ball);
    EXPECT_EQ(kicks.FinishedShots().Count(), 1) << "a ball that was removed finishes no shot";
}

}  // namespace
