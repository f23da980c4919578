/*
 * Checks how defenders tackle and how a hero defends, by running single tasks on a mind instead of
 * a whole tree. The tackling tests put a locked defender beside a locked carrier and measure how
 * many steps pass until the task succeeds. The hero tests run the decisions directly and look at
 * the chosen strategy, the wanted position or the force. Time moves only when a test runs steps,
 * so breaks and stuns have to be waited out explicitly.
 */
#include "match_ai/decisions/hero_strategies.h"
#include "match_ai/decisions/tackling.h"
#include "match_ai/steering/hero_forces.h"
#include "tests/match_ai/mind_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

// A defender beside an opponent with the ball.
struct TacklingTest : MindTest {
    Figure& carrier = Add(TeamId::TeamA, hero, Vector3(0));
    Figure& figure = Add(TeamId::TeamB, defender, Vector3(0.9f, 0, 0));
    Mind mind = MindOf(figure);
    AiDetectTackleAction task;

    TacklingTest()
    {
        // Both figures are locked so that they stay where they are put and only the task run by
        // hand decides about a tackle.
        for (auto* one : {&carrier, &figure}) one->Lock("Test");
        carrier.TakeControlOverBall(AddBall({0, 0, 0.5f}));
        RunSteps(60);
    }
    void SetSkill(float tackle)
    {
        config.AiStats.Tackle = tackle;
        // The action must run again after each change of the stat, since the task works with what
        // it leaves in the mind.
        AiTackleStatsEvaluateAction().Act(mind);
    }
    // Seconds until the defender tackles; empty after six.
    std::optional<float> Wait()
    {
        task.OnStart(mind);
        // There are 60 steps in a second, so 360 make six. Success in step 12 gives 0.2; the
        // result is at least one step long, so callers can use 0 to stand for no tackle.
        for (int i = 1; i <= 360; ++i) {
            RunSteps(1);
            if (task.OnUpdate(mind) == TaskStatus::Success) return static_cast<float>(i) * MatchSteps::Duration;
        }
        return std::nullopt;
    }
};

TEST_F(TacklingTest, TakesLessTimeWithMoreSkill)
{
    SetSkill(10);
    EXPECT_NEAR(Wait().value_or(0), 0.2f, 0.03f);
    EXPECT_THAT(figure.FacingDirection(), IsNear({-1, 0, 0}));
    // About two seconds of break come on top of the 0.2 for this skill. The 120 steps further down
    // wait out such a break before the next measurement.
    EXPECT_NEAR(Wait().value_or(0), 2.2f, 0.03f) << "there must be a break between two slides";
    RunSteps(120);
    SetSkill(0);
    EXPECT_NEAR(Wait().value_or(0), 5, 0.03f);
    task = Make<AiDetectTackleAction>("{ tackleIfCharacterIsMovingSlow: true }");
    RunSteps(120);
    EXPECT_LT(Wait().value_or(1), 0.1f) << "a carrier who stands still is tackled without waiting";
}

TEST_F(TacklingTest, NeedsAnOpponentNearWithTheBall)
{
    SetSkill(5);
    EXPECT_TRUE(Wait());
    // This makes the distance 1.1 instead of 0.9, which is already too far for a tackle.
    carrier.SetPose({{-0.2f, 0, 0}});
    EXPECT_FALSE(Wait());
    carrier.SetPose({{0, 0, 0}});
    EXPECT_TRUE(Wait());
    // The stun of 8 seconds outlasts the six of Wait. Three more seconds bring the total to 9, so
    // the figure is up again.
    figure.AddStun(CharacterStunData::TackleId, 8);
    EXPECT_FALSE(Wait()) << "a figure on the ground cannot tackle";
    RunSteps(180);
    EXPECT_TRUE(Wait());
    balls.DestroyAllBalls();
    EXPECT_FALSE(Wait());
}

TEST_F(TacklingTest, GivesThePlayerAMomentWithANewBall)
{
    SetSkill(10);
    teams.Get(TeamId::TeamA).data.IsPlayerTeam = true;
    auto& player = Add(TeamId::TeamA, left, Vector3(0.3f, 0, -0.5f));
    player.Lock("Test");
    player.TakeControlOverBall(*balls.TryGetMainBall());
    // With the same skill the wait was 0.2 against the computer's team; a new ball of the player's
    // team doubles it.
    EXPECT_NEAR(Wait().value_or(0), 0.4f, 0.03f);
}

struct HeroDefenceTest : MindTest {
    Figure& figure = Add(TeamId::TeamB, hero, Vector3(0, 0, 2));
    Mind mind = MindOf(figure);
};

TEST_F(HeroDefenceTest, ChangesItsStrategyButStaysWithMinions)
{
    std::map<HeroDefenseStrategyType, int> chosen;
    auto choose = [&](int times) {
        chosen.clear();
        for (int i = 0; i < times; ++i) {
            // Without this reset the task would keep its strategy until the time is reached, as
            // the end of the first part checks.
            mind.variables.timeToUpdateDefenceStrategy = 0;
            HeroSelectDefensiveStrategyAction().Act(mind);
            ++chosen[mind.variables.defenceStrategy.StrategyType];
        }
    };
    choose(1000);
    // The tolerances are about four standard deviations of 1000 draws (15.5 and 12.6), wide enough
    // for chance but not for a changed weight.
    EXPECT_NEAR(chosen[HeroDefenseStrategyType::Default], 600, 60);
    EXPECT_NEAR(chosen[HeroDefenseStrategyType::StayInAttack], 200, 50);
    auto until = mind.variables.timeToUpdateDefenceStrategy;
    EXPECT_GE(until, mind.Now() + 5);
    HeroSelectDefensiveStrategyAction().Act(mind);
    EXPECT_EQ(mind.variables.timeToUpdateDefenceStrategy, until);

    auto data = std::make_shared<IngameInitData>(*match.data);
    data->TeamsData[1].Characters[1].BodyType = Tarnwick::BackendModel::Characters::CharacterBodyType::Dummy;
    match.data = data;
    Add(TeamId::TeamB, defender);
    // At a share of 200 in 1000, a hundred draws without this strategy would be practically
    // impossible, so zero shows that it is excluded.
    choose(100);
    EXPECT_EQ(chosen[HeroDefenseStrategyType::StayInAttack], 0);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(HeroDefenceTest, BlocksTheGoalOrWaitsInAttack)
{
    auto& ball = AddBall({0, 0, 6});
    HeroHandleBlockTheGoalPositionAction block;
    EXPECT_THAT(block.GetPosition(mind), IsNear({0, 0, 8.5f}));
    // The body takes x and z. With the ball this close to the goal the hero goes to the ball
    // itself; before, it stood 2.5 behind it, towards the goal.
    ball.Body().SetPosition({1, 8});
    EXPECT_THAT(block.GetPosition(mind), IsNear({1, 0, 8}));

    for (float z : {5.0f, -5.0f}) {
        ball.Body().SetPosition({-2, z});
        // Zero forces a new place. It is then kept for repeated calls and changes only after more
        // than two seconds, hence 121 steps.
        mind.variables.timeToUpdateStayInAttackPosition = 0;
        HeroHandleStayInAttackPositionAction wait;
        auto place = wait.GetPosition(mind);
        EXPECT_NEAR(place.z, z > 0 ? -2.4f : -8.4f, 1.51f);
        EXPECT_LT(place.x, 3);
        EXPECT_EQ(wait.GetPosition(mind), place);
        RunSteps(121);
        EXPECT_NE(wait.GetPosition(mind), place);
    }
}

TEST_F(HeroDefenceTest, ChasesUncoveredOpponents)
{
    figure.SetIsHero(true);
    auto& carrier = Add(TeamId::TeamA, hero, Vector3(0, 0, 4));
    auto& nearGoal = Add(TeamId::TeamA, left, Vector3(-4, 0, 2));
    Add(TeamId::TeamA, {CharacterRole::Goalkeeper, CharacterSide::Center});
    auto chase = Make<BoidHeroHandleDefenceAction>("{ forceCase: BotDefOppWithBall }");
    // The hero at z 2 has one opponent straight ahead at z 4 and another to its left at the same
    // z. Forces have strength 1, so 0.9 means nearly straight towards one of them.
    EXPECT_GT(ForceOf(mind, chase).z, 0.9f) << "the opponent nearest to the goal is chased";
    carrier.TakeControlOverBall(AddBall(carrier.Position()));
    EXPECT_GT(ForceOf(mind, chase).z, 0.9f);
    auto& mate = Add(TeamId::TeamB, defender, Vector3(0, 0, 5));
    // The mind is not updated by the match here, so the test enters the team by hand. The mate
    // stands 1 from the carrier and so covers it.
    mind.team.members = {&mate, &figure};
    EXPECT_LT(ForceOf(mind, chase).x, -0.9f) << "a mate already covers the opponent with the ball";
    nearGoal.SetEnable(false);
    mind.opponents.hero = &carrier;
    // The other team's goalkeeper is still on the pitch but must not count as somebody to chase.
    EXPECT_GT(ForceOf(mind, chase).z, 0.9f) << "no other opponent is left";
}

}  // namespace
