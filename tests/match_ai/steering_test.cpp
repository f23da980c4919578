/*
 * Examines the forces that steer a figure without a finger: how each one arises from the places of
 * ball, mates, opponents and walls, and how their sum becomes an input direction. Most tests set
 * up a scene, build a mind for a figure and ask ForceOf for the force of a single action; state
 * such as the closest figure to the ball is written into the mind by hand. TeamB defends the goal
 * at +z, which decides what counts as behind.
 */
#include "match_ai/steering/characters_forces.h"
#include "match_ai/steering/focus.h"
#include "match_ai/steering/pitch_forces.h"
#include "match_ai/steering/position_forces.h"
#include "match_ai/steering/summing.h"
#include "meta/characters/cards/pitch_position_settings.h"
#include "tests/match_ai/mind_test.h"
#include "toolkit/math/vectors.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

using CurveType = SteeringForceCurveType;

TEST(SteeringForceData, GrowsOrFadesWithTheDistance)
{
    struct Case {
        CurveType curve;
        float least, most, distance, strength;
    };
    // With a range from 2 to 6 and a peak of 3, distance 4 is halfway and gives 1.5; outside the
    // range the strength stays at 0 or 3. The smooth curves use 3t² - 2t³: distance 1 of 4 is t =
    // 0.25, which gives 0.15625, so 0.46875 rising and 2.53125 fading. Equal ends leave no range
    // to divide by and must yield the full strength.
    for (auto [curve, least, most, distance, strength] : std::initializer_list<Case>{{CurveType::LinearUp, 2, 6, 4, 1.5f},
                                                                                     {CurveType::LinearUp, 2, 6, 1, 0},
                                                                                     {CurveType::LinearUp, 2, 6, 10, 3},
                                                                                     {CurveType::LinearDown, 2, 6, 3, 2.25f},
                                                                                     {CurveType::SmoothDown, 0, 4, 1, 2.53125f},
                                                                                     {CurveType::SmoothUp, 0, 4, 1, 0.46875f},
                                                                                     {CurveType::LinearDown, 5, 5, 9, 3}})
        EXPECT_EQ((SteeringForceData{{}, BoidForceCase::Wall, curve, least, most, 3}.GetStrength(distance)), strength);
}

struct SteeringTest : MindTest {};

TEST_F(SteeringTest, RunsWhereTheForcesLeadAndStandsWhenTheyAreWeak)
{
    auto& figure = Add(TeamId::TeamB, defender);
    auto mind = MindOf(figure);
    BoidHandleInputAction sum;
    auto run = [&](std::initializer_list<Vector3> forces) {
        // Sixty rounds let the direction settle, as the action approaches the sum gradually. The
        // forces have to be added again in each round because Act empties CurrentForces and keeps
        // them as LastForces.
        for (int i = 0; i < 60; ++i) {
            for (auto& force : forces) mind.model.CurrentForces.Add(BoidForceCase::Goal, force);
            sum.Act(mind);
        }
        return figure.InputController().Direction().Value();
    };
    EXPECT_THAT(run({{3, 0, 0}}), IsNear({1, 0, 0}));
    EXPECT_THAT(run({{0.5f, 0, 0}, {0, 0, -0.2f}}), IsNear({0.5f, 0, -0.2f}));
    // The sum of 0.25 is too weak and the figure stands, while the sum of length 0.54 above is
    // kept as it is and 3 is cut to 1.
    EXPECT_THAT(run({{1, 0, 0}, {-0.75f, 0, 0}}), IsNear({}));
    EXPECT_TRUE(mind.model.CurrentForces.All().empty());
    EXPECT_EQ(mind.model.LastForces.All().size(), 2);

    run({{1, 0, 0}});
    mind.model.CurrentForces.Add(BoidForceCase::Goal, {1, 0, 0});
    BoidHandleInputAction().Act(mind);
    EXPECT_THAT(figure.InputController().Direction().Value(), IsNear({1, 0, 0})) << "another action must go on from the current direction";
    figure.InputController().SetDirection({0, 0, 300});
    mind.model.CurrentForces.Add(BoidForceCase::Goal, {0, 0, 1});
    BoidHandleInputAction().Act(mind);
    EXPECT_THAT(figure.InputController().Direction().Value(), IsNear({0, 0, 1}))
        << "a finger's input is in the hundreds, and must be limited";
}

TEST_F(SteeringTest, AvoidsOpponentsInTheWay)
{
    auto& figure = Add(TeamId::TeamB, defender, Vector3(0));
    auto& other = Add(TeamId::TeamA, left);
    auto mind = MindOf(figure);
    auto force = [&](Vector3 place) {
        other.SetPose({place});
        return ForceOf(mind, Make<BoidHandleAvoidOppAction>("{ forceCase: GhostWithBallAvoidOpp }"), {0, 0, 1});
    };
    // In the game, such forces are negative and push away from the other figure.
    EXPECT_GT(force({0.5f, 0, 2}).x, 0);
    EXPECT_LT(force({-0.5f, 0, 2}).x, 0);
    // The figure looks along +z. An opponent counts when it is near that line and not too far
    // ahead: 0.5 to the side matters but 2 does not, and 3.1 ahead is out of reach.
    EXPECT_EQ(force({2, 0, 2}), Vector3(0)) << "an opponent beside the way does not matter";
    EXPECT_EQ(force({0, 0, 3.1f}), Vector3(0));
    force({0, 0, 2});
    other.SetEnable(false);
    EXPECT_EQ(force({0, 0, 2}), Vector3(0));
}

TEST_F(SteeringTest, LetsOnlyOneFigurePressTheCarrier)
{
    auto& carrier = Add(TeamId::TeamA, hero, Vector3(0, 0, 2));
    auto& near = Add(TeamId::TeamB, defender, Vector3(0, 0, -2));  // but its own goal is behind the carrier
    auto& goalSide = Add(TeamId::TeamB, left, Vector3(0, 0, 7));
    auto press = [&](Figure& figure) {
        auto mind = MindOf(figure);
        return ForceOf(mind, Make<BoidBotHandleOppWithBallAction>("{ forceCase: BotDefOppWithBall }"));
    };
    EXPECT_EQ(press(near), Vector3(0));
    EXPECT_EQ(press(goalSide), Vector3(0));
    carrier.TakeControlOverBall(AddBall({0, 0, 2}));
    // `near` is 4 m from the carrier and goalSide 5 m, yet goalSide presses, because it stands
    // between the carrier and TeamB's goal. Once it is disabled, the nearer figure must take over
    // even from the wrong side.
    EXPECT_EQ(press(near), Vector3(0));
    EXPECT_LT(press(goalSide).z, -0.5f);
    goalSide.SetEnable(false);
    EXPECT_GT(press(near).z, 0.5f);
}

TEST_F(SteeringTest, HeadsOffARunnerWithTheBall)
{
    auto& runner = Add(TeamId::TeamA, hero, Vector3(-4, 0, 0));
    auto& figure = Add(TeamId::TeamB, defender, Vector3(0, 0, 5));
    // Without their own AI the two do not overrule the direction given below, so the runner keeps
    // a straight line along z = 0.
    for (auto* one : {&runner, &figure}) Get<AiManagementFacade>().GetAi(*one).ReplaceAi(nullptr, config);
    runner.TakeControlOverBall(AddBall(runner.Position()));
    RunSteps(1);
    runner.InputController().SetDirection({1, 0, 0});
    RunSteps(60);
    auto mind = MindOf(figure);
    auto force = ForceOf(mind, Make<BoidBotHandleOppWithBallAction>("{ forceCase: BotDefOppWithBall }"));
    // Follows the force from the defender to the runner's line at z = 0. From (0, 0, 5) with a
    // force of (0.6, 0, -0.8), the factor is 5 / 0.8 = 6.25 and they meet at x = 3.75.
    auto met = figure.Position() + force * (figure.Position().z / -force.z);
    EXPECT_GT(met.x - runner.Position().x, 3) << "the defender must aim well ahead of the runner";
    EXPECT_LT(met.x - runner.Position().x, 6.1f);
}

TEST_F(SteeringTest, KeepsADefenderBetweenThePlayersHeroAndTheGoal)
{
    teams.Get(TeamId::TeamA).data.IsPlayerTeam = true;
    auto& theirHero = Add(TeamId::TeamA, hero, Vector3(2, 0, 6));
    auto& figure = Add(TeamId::TeamB, defender, Vector3(-3, 0, 8));
    auto mind = MindOf(figure);
    EXPECT_EQ(ForceOf(mind, BoidBotDefenceHandleOppHeroAction()), Vector3(0));
    mind.opponents.hero = &theirHero;
    auto force = ForceOf(mind, BoidBotDefenceHandleOppHeroAction());
    EXPECT_GT(force.x, 0.9f);
    // The two actions share the work: one answers while the team defends, the other while it
    // attacks, and both must lead to the same place.
    mind.team.isAttacking = true;
    EXPECT_EQ(ForceOf(mind, BoidBotDefenceHandleOppHeroAction()), Vector3(0));
    EXPECT_EQ(ForceOf(mind, BoidInAttackHandleOppHeroAction()), force);
    theirHero.SetPose({{2, 0, -6}});
    EXPECT_EQ(ForceOf(mind, BoidInAttackHandleOppHeroAction()), Vector3(0)) << "their hero is far from our goal";
}

TEST_F(SteeringTest, FetchesALooseBallOrReceivesThePass)
{
    auto& passer = Add(TeamId::TeamB, defender, Vector3(0, 0, 4));
    auto& figure = Add(TeamId::TeamB, left, Vector3(3, 0, 0));
    auto& ball = AddBall({0, 0, 0});
    auto mind = MindOf(figure);
    auto fetch = Make<BoidHandleFreeBallAction>("{ forceCase: AiFreeBall }");
    EXPECT_EQ(ForceOf(mind, fetch), Vector3(0));
    mind.team.closestToBall = &figure;
    EXPECT_THAT(ForceOf(mind, fetch), IsNear({-4, 0, 0})) << "a ball that nobody has fetched for long attracts more strongly";
    mind.team.lastTimeHadBall = steps.Now();
    EXPECT_THAT(ForceOf(mind, fetch), IsNear({-1, 0, 0}));
    kicks.Pass({{.KickCharacterId = passer.ActorId(), .Ball = ball, .KickForce = {0, 0, -9}, .PredictedDistance = 6},
                figure.ActorId(),
                {3, 0, -6}});
    // The ball rolls along x = 0 while the pass is meant for (3, 0, -6), so the force leads
    // straight along -z to that place and not to the ball. After 1.5 s the pass is over, and
    // fetching aims at the ball itself again.
    EXPECT_THAT(ForceOf(mind, fetch), IsNear({0, 0, -1}));
    EXPECT_THAT(ForceOf(mind, BoidHandleAttractToPassAction()), IsNear({0, 0, -1}));
    RunSteps(90);
    EXPECT_EQ(ForceOf(mind, BoidHandleAttractToPassAction()), Vector3(0));
    EXPECT_THAT(ForceOf(mind, fetch), IsNear(Tarnwick::DirectionTo(figure.Position(), ball.Position())))
        << "the pass has missed the figure";
}

TEST_F(SteeringTest, KeepsAwayFromWallsUnlessTheBallIsThere)
{
    auto& figure = Add(TeamId::TeamB, left, Vector3(5.5f, 0, 4));
    auto mind = MindOf(figure);
    // The mind was built before this assignment and still has to see the new values. At x = 5.5
    // the wall at 6 is 0.5 away, so the fading strength is half of -1.
    config = AiConfig("Test", {}, std::vector{SteeringForceData{{}, BoidForceCase::Wall, CurveType::LinearDown, 0, 1, -1}});
    EXPECT_THAT(ForceOf(mind, BoidHandleAvoidWallsAction()), IsNear({-0.5f, 0, 0}));
    mind.model.CurrentForces.Add(BoidForceCase::AiFreeBall, {1, 0, 0});
    BoidHandleAvoidWallsAction().Act(mind);
    EXPECT_EQ(mind.model.CurrentForces.All().size(), 3);
}

// Cells are counted from a team's own goal, so both teams behave symmetrically.
TEST_F(SteeringTest, FindsThePlacesOfBothTeams)
{
    for (auto team : {TeamId::TeamA, TeamId::TeamB}) {
        SCOPED_TRACE(Engine::TextOf(team));
        float side = team == TeamId::TeamA ? 1.0f : -1.0f;
        auto& figure = Add(team, left, Vector3(-1, 0, -5) * side);
        auto mind = MindOf(figure);
        // Places are mirrored on the way in and back again on the way out, so one set of expected
        // values serves both teams. For TeamB the figure really stands at (1, 0, 5). Cells are 2 m
        // wide with their centres at odd numbers, so two rows ahead of -5 is -1.
        auto place = [&](auto task) { return task.GetPosition(mind) * side; };
        EXPECT_EQ(place(BoidHandleDefendingPositionAction()), Vector3(-3, 0, -5));
        EXPECT_EQ(place(BoidHandleAttackingPositionAction()), Vector3(-3, 0, 5));
        mind.team.selected = &Add(team, defender, Vector3(-1, 0, -5) * side);
        EXPECT_EQ(place(BoidHandleAttackingPositionAction()), Vector3(-5, 0, -1)) << "two rows ahead of the selected mate";

        mind.model.WithBallCell = FindWithBallCell(mind);
        EXPECT_EQ(place(BoidHandleAttackingWithBallPositionAction()), Vector3(-1, 0, 7));
        figure.SetPose({Vector3(-5.5f, 0, 9) * side});
        // The cell is stored in the model and does not follow the figure, so it must be found
        // again after the move. x = -5.5 lies in the outermost column, centred at -5, and the
        // answer is the next one inwards.
        mind.model.WithBallCell = FindWithBallCell(mind);
        EXPECT_EQ(place(BoidHandleAttackingWithBallPositionAction()), Vector3(-3, 0, 9)) << "a cell from the edges";
    }
}

TEST_F(SteeringTest, HasPlacesForEveryKindOfCharacter)
{
    auto settings = Engine::DataFiles::Current().Load<PitchPositionSettings>("Match/Places/Places");
    for (auto& type : EnumeratorsOf(CharacterType{}))
        for (auto& nature : EnumeratorsOf(CharacterNature{}))
            if (type.number && nature.number) {
                auto place = settings->GetPositionsForCharacter(CharacterType(type.number), CharacterNature(nature.number));
                EXPECT_EQ(!place, type.name == "Goalkeeper");
                // The random choice knows just the type, so it can match for each nature only if a
                // type has one place whatever the nature. A goalkeeper has none, which must not
                // raise a complaint, unlike None below.
                EXPECT_EQ(settings->GetRandomGridForPosition(CharacterType(type.number), steps.Random()), place);
            }
    EXPECT_THAT(complaints, testing::IsEmpty());
    EXPECT_EQ(settings->GetPositionsForCharacter(CharacterType::None, CharacterNature::Neutral), nullptr);
    EXPECT_THAT(complaints, testing::SizeIs(1));
}

TEST_F(SteeringTest, LooksAtTheBallWhileItDefendsNearIt)
{
    auto& figure = Add(TeamId::TeamB, defender, Vector3(0, 0, 5));
    auto mind = MindOf(figure);
    EXPECT_FALSE(ShouldFocusOnBall().IsMet(mind));
    AddBall({0, 0, 2});
    EXPECT_TRUE(ShouldFocusOnBall().IsMet(mind));
    figure.SetPose({{0, 0, 6.5f}});
    // At 6.5 the ball is 4.5 m away, too far to begin watching it but near enough to go on. The
    // gap between the two limits keeps a figure near the border from switching back and forth.
    EXPECT_FALSE(ShouldFocusOnBall().IsMet(mind));
    figure.InputController().SetFocusLock(true);
    EXPECT_TRUE(ShouldFocusOnBall().IsMet(mind)) << "a figure that already watches the ball does so up to a greater distance";
    figure.SetPose({{0, 0, 0}});
    EXPECT_FALSE(ShouldFocusOnBall().IsMet(mind)) << "the ball is behind the figure";
}

}  // namespace
