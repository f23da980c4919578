/*
 * Checks when a TeamB figure sees a chance to shoot, how it rates the chance and what its shot
 * carries with it. Rate and Shoot run the decisions directly on the mind, in the order in which
 * they depend on each other, and the shot event fills `shots`. Just the pass from the hero is
 * played out in match steps.
 */
#include "match_ai/decisions/conditions.h"
#include "match_ai/decisions/shooting.h"
#include "tests/match_ai/mind_test.h"
#include "toolkit/math/vectors.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;

namespace {

// The figure stands in front of the goal at -z with the ball, in a cup in which the goalkeeper gets no help.
struct ShootingTest : MindTest {
    ShootingTest()
    {
        match.tournamentIndex = 5;
        config.AiStats.Shot = 10;
        figure.SetPose({{0, 0, -7}, {0, 0, -1}});
        kicks.OnShot().Subscribe([this](const ShotData& data) { shots.push_back(data); });
    }
    void TakeBall() { figure.TakeControlOverBall(AddBall(figure.Position())); }
    // Old balls are removed first, so repeated calls start alike. The stats are evaluated before
    // the shot because they leave orders on the figure's model, such as a forced save, that the
    // shot takes along.
    TaskStatus Shoot()
    {
        balls.DestroyAllBalls();
        TakeBall();
        AiShotStatsEvaluateAction().Act(mind);
        return AiShotAction().OnUpdate(mind);
    }
    float Rate()
    {
        AiDetectShotOpportunityAction().OnUpdate(mind);
        return mind.model.NormalizedShotQuality;
    }

    Figure& figure = Add(TeamId::TeamB, left);
    Figure& mate = Add(TeamId::TeamB, hero, Vector3(0, 0, 5));
    Figure& opponent = Add(TeamId::TeamA, defender, Vector3(5, 0, 5));
    Mind mind = MindOf(figure);
    std::vector<ShotData> shots;
};

TEST_F(ShootingTest, NeedsALookAtTheGoalAndAFreeWay)
{
    struct Case {
        Vector3 place, looksTo, opponent;
        bool isOpen;
        const char* description;
    };
    // From z = -7 the goal line at -12 is 5 m away, which is near enough; from -3 it is 9 m, which
    // is not. An opponent 0.3 beside the line closes the way, one 1 m beside it does not.
    for (auto [place, looksTo, against, isOpen, description] : std::initializer_list<Case>{
             {{0, 0, -7}, {0, 0, -12}, {5, 0, 5}, true, "alone"},
             {{0, 0, -7}, {2, 0, -12}, {5, 0, 5}, false, "looks beside the goal"},
             {{5, 0, -10.5f}, {0, 0, -12}, {5, 0, 5}, false, "beside the goal"},
             {{0, 0, -3}, {0, 0, -12}, {5, 0, 5}, false, "too far away"},
             {{0, 0, -7}, {0, 0, -12}, {0.3f, 0, -10}, false, "an opponent in the way"},
             {{0, 0, -7}, {0, 0, -12}, {1, 0, -10}, true, "an opponent beside the way"},
             {{0, 0, -7}, {0, 0, -12}, {0, 0, -6}, true, "an opponent behind the shooter"},
         }) {
        figure.SetPose({place, Tarnwick::DirectionTo(place, looksTo)});
        opponent.SetPose({against});
        EXPECT_EQ(AiDetectShotOpportunityAction().OnUpdate(mind), isOpen ? TaskStatus::Success : TaskStatus::Failure) << description;
    }
}

TEST_F(ShootingTest, SeemsLessPromisingSoonAfterTheLastShot)
{
    float quality = Rate();
    EXPECT_GT(quality, 0.6f);
    mind.model.LastShotTime = mind.Now() - 3;
    // After 3 s the rating is still lowered by 0.5. The check for more than 0.6 above matters
    // here: it leaves at least 0.1, so the difference is not cut off at zero.
    EXPECT_NEAR(Rate(), quality - 0.5f, 1e-3f);
    mind.model.LastShotTime = mind.Now();
    EXPECT_EQ(Rate(), 0);
}

TEST_F(ShootingTest, ForcesASaveForLowSkillOrAgainstBeginners)
{
    struct Case {
        float skill;
        int tournament;
        bool isPlayerTeam, isSaveForced;
    };
    for (auto [skill, tournament, isPlayerTeam, isSaveForced] : std::initializer_list<Case>{
             {10, 5, false, false}, {0, 5, false, true}, {10, 1, false, true}, {10, 2, false, false}, {10, 1, true, false}}) {
        SCOPED_TRACE(fmt::format("{} {} {}", skill, tournament, isPlayerTeam));
        config.AiStats.Shot = skill;
        match.tournamentIndex = tournament;
        teams.Get(TeamId::TeamB).data.IsPlayerTeam = isPlayerTeam;
        shots.clear();
        EXPECT_EQ(Shoot(), TaskStatus::Success);
        // ASSERT and not EXPECT, since shots[0] must not be read when nothing was shot.
        ASSERT_EQ(shots.size(), 1);
        EXPECT_EQ(shots[0].IsSaveForced, isSaveForced);
        EXPECT_EQ(mind.model.LastShotTime, mind.Now());
    }
}

TEST_F(ShootingTest, LeavesNoOrdersWhenATeammateGetsTheBall)
{
    // A skill of 0 would force a save and the extra chance would raise the odds, but the mate
    // stands in front of the shooter and gets the ball. The action succeeds without a shot, so
    // both orders must be withdrawn, or they would cling to a later one.
    config.AiStats = {.Shot = 0, .ShotExtraChance = 5};
    mate.SetPose({{0, 0, -8.5f}});
    for (float side : {-2.0f, 2.0f}) Add(TeamId::TeamB, right, Vector3(side * 0.6f, 0, -10));
    EXPECT_EQ(Shoot(), TaskStatus::Success);
    EXPECT_TRUE(shots.empty());
    EXPECT_FALSE(figure.Model().IsShotSaveForced);
    EXPECT_EQ(figure.Model().ExtraChanceToScore, 0);
}

TEST_F(ShootingTest, DoesNotHappenFromFarAway)
{
    figure.SetPose({{0, 0, 0}, {0, 0, -1}});
    EXPECT_EQ(Shoot(), TaskStatus::Failure);
    EXPECT_TRUE(figure.HasBall().Value());
}

TEST_F(ShootingTest, RemembersAPassOfTheHeroForAWhile)
{
    teams.Get(TeamId::TeamB).hero = &mate;
    mate.SetPose({{0, 0, -3}, {0, 0, -1}});
    mate.TakeControlOverBall(AddBall(mate.Position()));
    mate.ForceDefineKickDirection({0, 0, -1});
    mate.InputController().FireAction();
    for (int steps = 0; steps < 120 && !figure.HasBall().Value(); ++steps) RunSteps(1);
    ASSERT_TRUE(figure.HasBall().Value());
    EXPECT_TRUE(IsPassFromHero().IsMet(mind));
    // A window of zero makes the pass too old at once, without waiting for the time to run out.
    mind.variables.timeWindowToShotAfterReceivePassFromPlayer = 0;
    EXPECT_FALSE(IsPassFromHero().IsMet(mind));
}

}  // namespace
