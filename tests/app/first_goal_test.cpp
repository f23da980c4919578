// The lesson in the player's first match: what goals are good for.
#include "match/flow/ingame_match_facade.h"
#include "match/pitch/goals/ingame_goals_facade.h"
#include "meta/game/states.h"
#include "screens/tutorials/tutorial_facade.h"
#include "screens/tutorials/windows/goal_tutorial_window.h"
#include "tests/app/game_scenes.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using UI::GoalTutorialWindow;

namespace {

struct FirstGoalTest : GameScenesTest {
    // Waits for the lesson on the pitch and marks it as completed, so that cups can be played
    // while the lesson about goals is still to come.
    FirstGoalTest()
    {
        Engine::Preferences::Current().SetNumber("tutorials_skipped", 0);
        StepUntil([&] { return world.scenes.Find("Tutorial") == &world.scenes.Active() && !Halvene::Core::States()->IsSwitchingState(); });
        OfPlayer<Tutorial::TutorialFacade>().MarkIngameMechanicsTutorialCompleted();
    }
    ~FirstGoalTest() override
    {
        game.End([&] { Step(); });
        EXPECT_THAT(complaints, testing::IsEmpty());
    }
    template <class T> T& OfMatch() { return world.scenes.Find("Match")->GetContainer().Resolve<T>(); }
    void KickOff()
    {
        // The condition pushes every hero forward in each frame until the game is in progress. It
        // serves the start of a match as well as the restart after a goal.
        StepUntil([&] {
            for (auto& team : OfMatch<MatchTeams>())
                if (team.hero) team.hero->InputController().SetDirection({0, 0, 1});
            return OfMatch<IngameMatchFacade>().IsGameInProgress().Value();
        });
    }
    // The ball is told of the shot first, so that the goal has a shooter. The goal is then fired
    // for the other side: a goal by TeamA falls in that of TeamB.
    void Score(TeamId team)
    {
        auto& ball = *OfMatch<BallsFacade>().TryGetMainBall();
        ShotData shot;
        shot.Ball = ball;
        shot.KickCharacterId = OfMatch<MatchTeams>().Get(team).hero->ActorId();
        shot.KickTeamId = team;
        ball.Shot(shot);
        OfMatch<IngameGoalsFacade>().GetGoalForTeam(team == TeamId::TeamA ? TeamId::TeamB : TeamId::TeamA).FireGoalScored(ball, {});
    }
    bool IsLearned() { return OfPlayer<Tutorial::TutorialFacade>().IsTutorialCompleted(Tutorial::TutorialId::HpIngame); }

    App::Game game;
};

TEST_F(FirstGoalTest, IsExplainedWhileTheMatchWaits)
{
    PlayCup();
    KickOff();
    // With no health left, TeamB is beaten by the next goal.
    OfMatch<IngameMatchFacade>().ForceTeamHealth(0, TeamId::TeamB);
    Score(TeamId::TeamA);
    Step(60);
    EXPECT_FALSE(IsVisible<GoalTutorialWindow>()) << "a K.O. ends the match";
    Enter<Game::MenuState>("Menu");

    PlayCup();
    KickOff();
    // A goal by the opponent must not bring up the explanation; only the player's own goal does.
    Score(TeamId::TeamB);
    Step(60);
    EXPECT_FALSE(IsVisible<GoalTutorialWindow>());
    KickOff();
    Score(TeamId::TeamA);
    StepUntil([&] { return IsVisible<GoalTutorialWindow>(); });
    EXPECT_EQ(world.clock.Scale(), 0);
    Enter<Game::MenuState>("Menu");
    EXPECT_EQ(world.clock.Scale(), 1) << "leaving the match must start the time again";
    // Leaving while the window is open does not count as learned, so the next cup must explain it
    // again.
    EXPECT_FALSE(IsLearned());

    PlayCup();
    KickOff();
    Score(TeamId::TeamA);
    StepUntil([&] { return IsVisible<GoalTutorialWindow>(); });
    // This tap comes too early and must be ignored; the one 70 frames later closes the window. The
    // assertion between them protects the second tap, which needs the window.
    Tap<GoalTutorialWindow>("Button");
    Step(70);
    ASSERT_TRUE(IsVisible<GoalTutorialWindow>()) << "a tap right after the goal was meant for the match";
    Tap<GoalTutorialWindow>("Button");
    Step(30);
    EXPECT_EQ(world.clock.Scale(), 1);
    EXPECT_TRUE(IsLearned());
    // The match must be able to go on after the lesson.
    KickOff();
}

TEST_F(FirstGoalTest, BeginsWithATapTowardsTheOtherGoal)
{
    PlayCup();
    auto& hero = *OfMatch<MatchTeams>().Get(TeamId::TeamA).hero;
    EXPECT_LT(hero.FacingDirection().z, 0) << "beginners see their hero's face first";
    // The hero is locked at first, so the action has to wait.
    StepUntil([&] { return !hero.HasIngameFlowLock(); });
    hero.InputController().FireAction();
    Step(10);
    // The other goal lies towards +z, so the ball must have moved that way.
    EXPECT_GT(OfMatch<BallsFacade>().TryGetMainBall()->Position().z, 0.5f);
}

}  // namespace
