/*
 * Plays long stretches of a match and judges them by statistics and limits, not by exact moves.
 * PlayingTest looks at the figures after each step, counts how long an unwanted state lasts and
 * fails once that exceeds a few seconds; totals over the match are checked at the end.
 * DifficultyTest adds rules to the configuration before the match is set up and follows which
 * difficulty a mind picks as time goes on.
 */
#include "engine/window/input.h"
#include "framework/configuration/config_tools.h"
#include "match/character/goalkeeper/ingame_goalie_character_facade.h"
#include "tests/match_ai/match_ai_test.h"

#include <glm/geometric.hpp>

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;

namespace {

struct PlayingTest : MatchAiTest {
    static bool RunsInVain(const Figure& figure)
    {
        bool isRunning = figure.IsMoving().Value() && glm::length(figure.InputController().Direction().Value()) > 0.5f;
        // In vain means less than 30 % of the way that the speed promises for a step: at 0.05 per
        // step, anything under 0.015. The caller counts such steps in a row, so a short bump does
        // not matter.
        return isRunning && figure.LastCoveredDistance() < figure.FrameVelocity() * 0.3f;
    }
    static bool GoesForTheBall(const SteeringForces& forces)
    {
        return forces.Has(BoidForceCase::AiFreeBall) || forces.Has(BoidForceCase::GhostNoBallFreeBall);
    }
    static float GetDistanceToNearest(const MatchTeam& team, const Figure& figure)
    {
        float least = 100;
        for (auto* other : team.members)
            if (other != &figure && !other->IsGoalie()) least = std::min(least, glm::distance(figure.Position(), other->Position()));
        return least;
    }
};

// Two minutes in which the computer plays both teams.
TEST_F(PlayingTest, TeamsSpreadOutFetchTheBallBringItForwardPassAndShoot)
{
    AddTeams();
    auto& ball = AddBall({0, 0, 0});
    auto& minds = Get<AiManagementFacade>();
    std::map<const Figure*, int> stepsInVain;
    std::map<TeamId, float> farthest;  // with the ball
    int untouchedSteps = 0;
    auto changes = ball.Changes();
    double distances = 0;
    constexpr int duration = 120 * 60;
    // HasFailure ends the match at the first failed check; otherwise a figure that is stuck would
    // report the same failure for thousands of steps.
    for (int step = 0; step < duration && !HasFailure(); ++step) {
        SCOPED_TRACE(fmt::format("after {:.1f} s", step / 60.0));
        RunSteps(1);
        // A ball counts as touched while somebody owns it, and also when its change counter has
        // moved since the last step, which catches a touch that leaves no owner behind.
        untouchedSteps = ball.HasOwner().Value() || ball.Changes() != changes ? 0 : untouchedSteps + 1;
        changes = ball.Changes();
        EXPECT_LT(untouchedSteps, 5 * 60) << "the ball lies untouched";
        for (auto& team : teams) {
            int fetching = 0;
            for (auto* figure : team.members) {
                auto& inVain = stepsInVain[figure];
                inVain = RunsInVain(*figure) ? inVain + 1 : 0;
                EXPECT_LT(inVain, 60) << figure->ActorId() << " runs on the spot";
                fetching += GoesForTheBall(minds.GetAi(*figure).LastForces()) && team.closestToBall;
                if (!figure->IsGoalie()) distances += GetDistanceToNearest(team, *figure);
                // TeamA plays towards +z and TeamB towards -z, so the sign is turned for TeamB and
                // a larger value means nearer to the opponents' goal for both.
                float ahead = team.data.ID == TeamId::TeamA ? figure->Position().z : -figure->Position().z;
                if (figure->HasBall().Value()) farthest[team.data.ID] = std::max(farthest[team.data.ID], ahead);
            }
            EXPECT_LE(fetching, 1);
        }
    }
    // The sum holds one distance for each step and each figure that is no goalkeeper, four in each
    // team, hence the division by 8.
    EXPECT_GT(distances / duration / 8, 3) << "metres between teammates";
    for (auto& [team, ahead] : farthest) EXPECT_GT(ahead, 8) << Engine::TextOf(team);
    EXPECT_GT(kicks.SucceedPasses().Count(), 10);
    EXPECT_GT(kicks.SucceedPasses().Count(), kicks.FinishedPasses().Count() * 0.6);
    for (auto& team : teams) EXPECT_GT(std::ranges::count(kicks.FinishedShots(), team.data.ID, &ShotData::KickTeamId), 1);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(PlayingTest, IdleHoldersInThePlayersTeamLoseTheBall)
{
    teams.Get(TeamId::TeamA).data.IsPlayerTeam = true;  // but the player does not touch the screen
    AddTeams();
    AddBall({0, 0, 0});
    std::map<const Figure*, int> losses;
    const Figure* former = nullptr;
    for (int step = 0, stepsWithBall = 0; step < 60 * 60 && !HasFailure(); ++step) {
        RunSteps(1);
        auto* carrier = FindCarrier(teams.Get(TeamId::TeamA));
        if (former && carrier != former) ++losses[former];
        // Without a carrier both pointers are null and the count goes on, which is why the check
        // below asks for a carrier too. It starts at 0 again as soon as somebody of the team gets
        // the ball, so it measures one figure's hold.
        stepsWithBall = carrier == former ? stepsWithBall + 1 : 0;
        former = carrier;
        EXPECT_FALSE(carrier && stepsWithBall > 6 * 60) << "after " << step / 60 << " s";
    }
    EXPECT_GT(losses.size(), 1);
}

TEST_F(PlayingTest, HoldersWhoRunAgainstAWallLoseTheBall)
{
    teams.Get(TeamId::TeamA).data.IsPlayerTeam = true;
    AddTeams();
    struct {
        const char* where;
        Engine::Vector3 start;
        Engine::Vector2 drag;
    } cases[] = {{"corner", {4, 0, 9}, {200, 400}},
                 {"goal line", {3, 0, 9}, {0, 400}},
                 {"side line", {4, 0, 3}, {400, 0}},
                 {"own goal line", {-3, 0, -9}, {0, -400}}};
    for (auto& [where, start, drag] : cases) {
        world.input.Report(1, {300, 300}, false);
        balls.DestroyAllBalls();
        Step(240);  // until nothing is left of the previous case
        for (auto& team : teams)
            for (auto* member : team.members) member->Reset();
        auto& hero = *teams.Get(TeamId::TeamA).hero;
        hero.SetPose({start, {0, 0, 1}});
        hero.TakeControlOverBall(AddBall(start));
        int frames = 0;
        // The first frame puts the finger down at (300, 300), and from the second on it is held at
        // the dragged place, since the direction comes from the distance to where the touch began.
        // The loop runs up to 10 s, beyond the allowed 6, so a late loss still shows its frame
        // count.
        for (Engine::Vector2 touch{300}; hero.HasBall().Value() && frames < 10 * 60; ++frames, touch = Engine::Vector2(300) + drag) {
            world.input.Report(1, touch, true);
            Step();
        }
        EXPECT_LT(frames, 6 * 60) << where;
        EXPECT_LT(glm::distance(hero.Position(), start), 4) << "the hero must have lost the ball near that wall";
    }
}

struct DifficultyTest : KnowsMatchAiWords, MatchTest {
    DifficultyTest() : MatchTest("Minds", &BindWithRules) {}
    // Static, because it is handed to the base class before this object exists. The patch comes
    // before the binding so that the rules are there when the facades are set up.
    static void BindWithRules(Engine::Container& project)  // for the opponents' difficulty
    {
        Halvene::Config::ConfigTools::ApplyPatch(R"({"AiContainers": {"_data": {"12": {
            "Configs": {"0": "Dif_3", "1": "Dif_20"}, "Priorities": {"0": 1, "1": 2},
            "Conditions": {"0": {"Conditions": {"0": {"Condition": "BeforeTimePassed", "Value": 30}}},
                           "1": {"Conditions": {"0": {"Condition": "ExtraTime"}}}}}}}})",
                                                 false);
        App::BindMindStandIns(project);
    }
};

TEST_F(DifficultyTest, FollowsItsRulesThroughTheMatchButNotInALesson)
{
    auto& keeper = Add(TeamId::TeamB, {CharacterRole::Goalkeeper, CharacterSide::Center});
    auto& mind = Get<AiManagementFacade>().GetAi(Add(TeamId::TeamB, HeroPosition));
    auto& rules = dynamic_cast<App::StandIns::IngameMatchFacade&>(Get<IIngameStateFacade>());
    auto plays = [&] { return RunSteps(1), mind.CurrentConfig().Name; };
    EXPECT_EQ(mind.CurrentConfig().Name, "Dif_11");
    EXPECT_EQ(plays(), "Dif_3");
    // At 31 the limit of 30 has passed and the first rule no longer holds, yet the mind keeps its
    // difficulty until another rule applies.
    rules.timePassed.SetValue(31);
    EXPECT_EQ(plays(), "Dif_3") << "no other rule applies yet";
    rules.no.SetValue(true);  // extra time
    EXPECT_EQ(plays(), "Dif_20");
    keeper.Lock("Test");
    RunSteps(1);
    keeper.Unlock("Test");
    RunSteps(1);
    EXPECT_FLOAT_EQ(keeper.Goalie().SaveBonus, 0.08f) << "rules that apply during the match must not change the keeper's bonus";
    // Extra time still holds here, so a mind that went on following the rules would play Dif_20.
    // Replacing its AI must detach it from them.
    mind.ReplaceAi(nullptr, mind.DefaultConfig());
    EXPECT_EQ(plays(), "Dif_11");
}

}  // namespace
