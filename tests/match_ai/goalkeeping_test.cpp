/*
 * Lets a goalkeeper think for itself while the tests place the ball and the other figures around
 * it. The others are locked, so what happens to the ball comes from the test or the keeper. The
 * tests cover the keeper's position on the line, its answer to shots whose outcome is already
 * decided, and clearing the ball near the goal. Before a new situation they run enough steps for
 * the keeper to go home and finish earlier actions.
 */
#include "match/character/goalkeeper/ingame_goalie_character_facade.h"
#include "tests/match_ai/match_ai_test.h"
#include "toolkit/math/vectors.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

constexpr CharacterPosition center{CharacterRole::Goalkeeper, CharacterSide::Center};
constexpr CharacterPosition midfielder{CharacterRole::Midfielder, CharacterSide::Left};

struct GoalkeepingTest : MatchAiTest {
    Figure& keeper = Add(TeamId::TeamB, center);
    IngameGoalFacade& goal = Get<IngameGoalsFacade>().GetGoalForTeam(TeamId::TeamB);

    // A figure that does nothing on its own.
    Figure& AddStill(TeamId team, Position position, Vector3 place)
    {
        auto& figure = Add(team, position, place);
        figure.Lock("Test");
        return figure;
    }
    // Home is the middle of the goal, a little in front of the line at z 12.
    float DistanceFromHome() const { return glm::distance(keeper.Position(), Vector3(0, 0, 11.3f)); }
};

TEST_F(GoalkeepingTest, FollowsTheBallAlongTheGoalLine)
{
    auto& ball = AddBall({0, 0, 0});
    for (float side : {0.0f, 6.0f, -3.0f, 0.0f}) {
        ball.Body().SetPosition({side, 0});
        RunSteps(240);
        // The keeper follows with three tenths of the ball's sideways distance: a ball at 6 brings
        // it to 1.8, one at -3 to -0.9.
        EXPECT_NEAR(keeper.Position().x, side * 0.3f, 0.15f);
        EXPECT_NEAR(keeper.Position().z, 11.3f, 0.15f);
        EXPECT_GT(glm::dot(keeper.FacingDirection(), DirectionTo(keeper.Position(), ball.Position())), 0.99f);
    }
    // Draws the keeper away from the middle first; otherwise it would already be home when the
    // ball disappears.
    ball.Body().SetPosition({6, 0});
    RunSteps(120);
    balls.DestroyAllBalls();
    RunSteps(240);
    EXPECT_LT(DistanceFromHome(), 0.3f) << "without a ball, the keeper must return";
}

// Saved shots meet the goalkeeper's hands, and goals do not pass through its body.
TEST_F(GoalkeepingTest, ActsOutTheDecisionAboutAShot)
{
    auto& shooter = AddStill(TeamId::TeamA, HeroPosition, {0, 0, 6});
    auto& random = steps.Random();
    for (int i = 0; i < 300 && !HasFailure(); ++i) {
        // Seeding with the index gives each case the same shot on every run, so the number in the
        // trace is enough to find it again.
        random.Seed(static_cast<std::uint64_t>(i));
        Vector3 from(random.Between(-4, 4), 0, random.Between(5, 9));
        Vector3 aimed(random.Between(-1.35f, 1.35f), 0, 12);
        SCOPED_TRACE(fmt::format("{}: from {:.1f}, {:.1f} to {:.1f}", i, from.x, from.z, aimed.x));
        balls.DestroyAllBalls();
        auto& ball = AddBall(from);
        // The shooter stands 1 behind the ball on the line of the shot, facing the target.
        shooter.SetPose({from - DirectionTo(from, aimed), DirectionTo(from, aimed)});
        RunSteps(120);
        EXPECT_TRUE(keeper.IsIdle());
        EXPECT_LT(DistanceFromHome(), 1.5f);
        ShotData shot{{.KickCharacterId = shooter.ActorId(), .KickTeamId = TeamId::TeamA, .Ball = ball}, aimed, shooter.Position()};
        shot.KickForce = DirectionTo(from, aimed) * 14.0f;
        shot.TargetId = goal.GetKickableTarget().TargetId();
        // Every odd case is a forced save, the even ones are left to chance. The outcome is
        // therefore read back from the kicks right after the shot.
        shot.IsSaveForced = i % 2;
        shot.ExtraChanceToScore = 2;
        kicks.Shoot(shot);
        bool isSaved = kicks.TryGetShotToSave(goal.GoalId())->Save;
        auto changes = ball.Changes();
        float nearest = 10;
        // The flight ends when something changes the ball, when it crosses the line, or after a
        // second. The smallest distance on the way tells whether the body or hands met it.
        for (int step = 0; step < 60 && ball.Changes() == changes && ball.Position().z < 12; ++step) {
            RunSteps(1);
            nearest = std::min(nearest, glm::distance(keeper.Position(), ball.Position()));
        }
        if (isSaved) EXPECT_LT(nearest, 1) << "the keeper must reach a ball that it saves";
        else EXPECT_GT(nearest, 0.3f) << "the ball went through the keeper";
        EXPECT_FALSE(keeper.IsIdle());
    }
}

TEST_F(GoalkeepingTest, ClearsBallsInFrontOfTheGoal)
{
    auto& opponent = AddStill(TeamId::TeamA, HeroPosition, {0, 0, 0});
    auto& mate = AddStill(TeamId::TeamB, midfielder, {5, 0, 0});
    struct {
        const char* whose;
        Figure* holder;
        bool isCleared;
    } cases[] = {{"nobody's", nullptr, true}, {"a mate's", &mate, false}, {"an opponent's", &opponent, true}};
    for (auto& [whose, holder, isCleared] : cases) {
        SCOPED_TRACE(whose);
        balls.DestroyAllBalls();
        auto& ball = AddBall({0, 0, 0});
        RunSteps(240);
        EXPECT_LT(DistanceFromHome(), 0.3f) << "the keeper must be back";
        ball.Body().SetPosition({1, 10.2f});
        if (holder) {
            // The holder stands 0.6 in front of the ball, facing the goal, within reach of the
            // keeper.
            holder->SetPose({{1, 0, 9.6f}, {0, 0, 1}});
            holder->TakeControlOverBall(ball);
        }
        RunSteps(60);
        EXPECT_EQ(ball.Position().z < 9, isCleared);
        // Only an opponent who holds the ball may be knocked down; a mate keeps both the ball and
        // its feet.
        EXPECT_EQ(opponent.HasStun().Value(), holder == &opponent);
        EXPECT_FALSE(mate.HasStun().Value());
        // Moves the holder away so that it does not disturb the next case.
        if (holder) holder->SetPose({{5, 0, 0}, {0, 0, 1}});
    }

    // Three seconds let the opponent's stun from the last case pass, or the check below would
    // prove nothing.
    RunSteps(180);
    balls.DestroyAllBalls();
    keeper.SetPose({{0, 0, 9.6f}, {0, 0, 1}});
    opponent.SetPose({{0.3f, 0, 10.6f}, {0, 0, -1}});
    auto& ball = AddBall({0.3f, 0, 10.2f});
    opponent.TakeControlOverBall(ball);
    // Only a few steps, so that the velocity is read while the ball still moves from the kick.
    RunSteps(4);
    EXPECT_TRUE(opponent.HasStun().Value());
    EXPECT_LT(ball.Velocity().z, 0) << "the opponent is behind the keeper, who must not kick the ball into its own goal";
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
