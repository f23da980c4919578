// The lesson on the pitch, from the first start of the game to the first match.
#include "backend/backend_facade.h"
#include "data/records/talents/talents_messages.h"
#include "debug/players/scripted_player.h"
#include "match/flow/ingame_match_facade.h"
#include "meta/game/states.h"
#include "screens/common/popups/tooltips_window.h"
#include "screens/match/interstitials/match_interstitials_window.h"
#include "screens/tutorials/drills/ingame_tutorial_facade.h"
#include "screens/tutorials/drills/ingame_tutorial_fade_window.h"
#include "screens/tutorials/drills/tutorial_pause_window.h"
#include "screens/tutorials/windows/tutorial_explanation_window.h"
#include "screens/tutorials/windows/tutorial_info_window.h"
#include "tests/app/game_scenes.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using testing::IsEmpty;

namespace {

// Runs the real game from its start up to the lesson. The base constructor has skipped the
// tutorials, so the body sets "tutorials_skipped" back to 0 before the first frame. The destructor
// checks the complaints, so a test also fails on one that comes up while the game ends.
struct DrillsTest : GameScenesTest {
    DrillsTest() { Engine::Preferences::Current().SetNumber("tutorials_skipped", 0); }
    ~DrillsTest() override
    {
        // The player has to go first, because End still steps frames and nobody should play during
        // them.
        player.reset();
        game.End([&] { Step(); });
        EXPECT_THAT(complaints, IsEmpty());
    }
    // Works only while the "Tutorial" scene is loaded, so call ComeToPitch first.
    template <class T> T& OnPitch() { return world.scenes.Find("Tutorial")->GetContainer().Resolve<T>(); }
    // The title tells the tests which drill is running; it is empty while there is none.
    std::string Drill()
    {
        auto* drill = OnPitch<IngameTutorialFacade>().CurrentTutorial().Value();
        return drill ? drill->GoalTitleText() : "";
    }
    UI::UiFacade& Ui() { return world.scenes.Find("Base")->GetContainer().Resolve<UI::UiFacade>(); }
    void ComeToPitch()
    {
        // The scene can already be active while the state is still switching, so both are awaited.
        StepUntil([&] { return world.scenes.Find("Tutorial") == &world.scenes.Active() && !Halvene::Core::States()->IsSwitchingState(); });
    }
    bool IsInMatch()
    {
        auto* match = world.scenes.Find("Match");
        // The match counts only once its facade can be resolved and the pitch of the lesson is
        // gone.
        return match && match->GetContainer().TryResolve<IngameMatchFacade>() && !world.scenes.IsLoaded("Tutorial");
    }
    // Counts from the arrival on the pitch, at 60 frames a second and rounded down: 7199 frames
    // give 119. If the match never comes, the loop ends after 36000 frames and the result is 600,
    // which is above the limits of both tests.
    int PlayToFirstMatch(const FingerSkill& skill)  // returns how many seconds it took
    {
        ComeToPitch();
        player.emplace(skill);
        int frames = 0;
        for (; !IsInMatch() && frames < 10 * 60 * 60; ++frames) Step();
        return frames / 60;
    }

    // As a member, the game is constructed after the base has prepared words, look and consent,
    // but before the body of the constructor runs.
    App::Game game;
    std::optional<ScriptedPlayer> player;
};

TEST_F(DrillsTest, LeadANewcomerToTheFirstMatch)
{
    EXPECT_LT(PlayToFirstMatch(beginner), 120);
    // The match can be there while the loading window still covers it.
    StepUntil([] { return Halvene::Core::UI()->GetLoadingWindow()->IsHidden(); });
    EXPECT_TRUE(IsVisible<UI::MatchInterstitialsWindow>()) << "the first match begins with its introduction";
}

TEST_F(DrillsTest, LeadAConfusedPlayerToTheFirstMatch)
{
    auto confused = beginner;
    confused.confusion = 12;
    EXPECT_LT(PlayToFirstMatch(confused), 300);
}

// The parameter is the number of frames for which the finger stays down after its move.
struct FirstTouchesTest : DrillsTest, testing::WithParamInterface<int> {};

// Whether the player only taps or drags for long, the very first attempt is a goal.
TEST_P(FirstTouchesTest, Score)
{
    ComeToPitch();
    auto& ui = Ui();
    StepUntil([&] { return ui.IsWindowVisible<UI::TutorialExplanationWindow>(); });
    ui.HideWindow<UI::TutorialExplanationWindow>();
    Step(60);
    // With 0 there is no drag: the second report repeats the first place, and the finger is lifted
    // after a single frame. With 90 it moves by (20, 100) and is down for 91 frames.
    Engine::Vector2 touch{300, 200}, drag{GetParam() ? Engine::Vector2(20, 100) : Engine::Vector2(0)};
    world.input.Report(0, touch, true);
    Step();
    world.input.Report(0, touch + drag, true);
    Step(GetParam());
    world.input.Report(0, touch + drag, false);
    // Three seconds for the ball to reach the goal and for the drill to count it.
    Step(180);
    EXPECT_EQ(OnPitch<IngameTutorialFacade>().CurrentTutorial().Value()->CompletedSteps().Value(), 1);
}
INSTANTIATE_TEST_SUITE_P(Frames, FirstTouchesTest, testing::Values(0, 4, 20, 90));

// Causes goals and lost balls directly instead of playing them, so that each accident happens at a
// chosen place and time.
struct AccidentsTest : DrillsTest {
    // Closes the window that explains the drill.
    void Begin(const std::string& drill)
    {
        SCOPED_TRACE(drill);
        auto& ui = Ui();
        StepUntil([&] { return Drill() == drill && ui.IsWindowVisible<UI::TutorialExplanationWindow>(); });
        ui.HideWindow<UI::TutorialExplanationWindow>();
        // Hiding takes a while, and the drill gets two more frames before the test interferes.
        StepUntil([&] { return ui.FindWindow<UI::TutorialExplanationWindow>()->IsHidden(); });
        Step(2);
    }
    // Leaves the finger down on purpose. The frame between the two reports lets the game see where
    // the touch began, so that the second one is a drag of 100.
    void DragForSeconds(int seconds)
    {
        ComeToPitch();
        Begin("Score a goal!");
        world.input.Report(0, {300, 200}, true);
        Step();
        world.input.Report(0, {300, 300}, true);
        Step(seconds * 60);
    }
    IngameBallFacade& Ball() { return *OnPitch<BallsFacade>().TryGetMainBall(); }
    // Returns when the next attempt is ready. A new attempt is recognised by a main ball with
    // another id, so the old id is noted first. In between there may be no ball at all, hence the
    // check before Ball(), which dereferences it.
    void LoseBallAt(Engine::Vector2 place)
    {
        auto id = Ball().Id();
        OnPitch<IngameTeamsFacade>().GetHero(TeamId::TeamA)->EndControllingBall();
        Ball().Body().SetPosition(place);
        StepUntil([&] { return OnPitch<BallsFacade>().TryGetMainBall() && Ball().Id() != id; });
        auto& cover = *Ui().FindWindow<UI::IngameTutorialFadeWindow>();
        // The new ball can exist while the pitch is still covered.
        StepUntil([&] { return !cover.IsInFadedInState() && !cover.IsTransitioning(); });
        Step(2);
    }
    // Reports a goal against TeamB without any shot.
    void Score() { OnPitch<IngameGoalsFacade>().GetGoalForTeam(TeamId::TeamB).FireGoalScored(Ball(), ShotType::Default); }
};

TEST_F(AccidentsTest, CountOrEndInAnotherAttempt)
{
    ComeToPitch();
    Begin("Score a goal!");
    LoseBallAt({1.5f, -12.3f});  // inside the hero's own goal, in a corner
    // Begin waits for the title of the next drill, so a goal that did not count would end here in
    // a timeout.
    for (auto* next : {"Past the dummies!", "Score together!", "To your teammate!"}) {
        Score();
        Begin(next);
    }
    LoseBallAt({0.9f, 11.6f});  // where only a keeper may go
    OnPitch<IngameTeamsFacade>().GetHero(TeamId::TeamA)->EndControllingBall();
    Ball().Body().SetPosition({-3, -8});
    Step(90);
    for (auto* drill : world.scenes.FindAll<DrillPitch>())
        if (drill->IsEnabled())
            EXPECT_LT(glm::distance(drill->PointedPlace(), Ball().Position()), 1) << "the arrow must point at a ball that nobody fetches";
    // An unchanged id after three seconds shows that the attempt goes on, although this place is
    // only about 0.6 away from the one that ended the attempt before.
    auto attempt = Ball().Id();
    Ball().Body().SetPosition({1.5f, 11.5f});  // also in the safe zone, but within the hero's reach
    Step(180);
    EXPECT_EQ(Ball().Id(), attempt);
    auto& kicks = OnPitch<KickFacade>();
    auto& passes = *OnPitch<IngameTutorialFacade>().CurrentTutorial().Value();
    // Each finished pass must count exactly once, and the third one leads to the next drill.
    for (int pass = 1; pass <= 3; ++pass) {
        kicks.Pass({{.Ball = Ball(), .KickForce = {0, 0, 1}}});
        kicks.FinishPass(Ball(), true);
        Step(2);
        EXPECT_EQ(passes.CompletedSteps().Value(), pass);
    }
    Begin("Get the ball!");
    auto& members = OnPitch<IngameTeamsFacade>().GetTeam(TeamId::TeamB).Members();
    auto& opponent = **std::ranges::find_if(members, [](auto* member) { return member->Enabled(); });
    // Called again after the kick, it also shows that the opponent gets a ball for another
    // attempt.
    auto begin = [&] {
        StepUntil([&] { return opponent.HasBall().Value(); });
        Step(60);
    };
    begin();
    kicks.Kick({{.Ball = Ball(), .KickForce = {0, 0, 5}}, 1});  // the opponent loses it without being tackled
    Step(90);
    begin();
    auto& hero = *OnPitch<IngameTeamsFacade>().GetHero(TeamId::TeamA);
    // If the opponent stands at z = 0 and faces +z, the hero is put at z = -2 and faces -z.
    auto away = -opponent.FacingDirection();
    hero.SetPose({opponent.Position() + 2.0f * away, away});  // back to back and not quite there: the rest happens automatically
    StepUntil([&] { return IsInMatch(); });
}

// The player has not understood that lifting the finger is what shoots.
TEST_F(AccidentsTest, AreExplainedWhenTheFingerIsNeverLifted)
{
    DragForSeconds(26);
    EXPECT_TRUE(Ui().IsWindowVisible<UI::TutorialExplanationWindow>());
}

TEST_F(AccidentsTest, AreExplainedAfterAPause)
{
    // After 22 seconds of dragging, another second passes under the pause window. The explanation
    // must hold back for that time and then appear within a second of the window's closing.
    DragForSeconds(22);
    Ui().ShowWindow<UI::PauseWindow>();
    Step(60);
    EXPECT_FALSE(Ui().IsWindowVisible<UI::TutorialExplanationWindow>());
    Ui().HideWindow<UI::PauseWindow>();
    Step(60);
    EXPECT_TRUE(Ui().IsWindowVisible<UI::TutorialExplanationWindow>());
}

TEST_F(DrillsTest, CanBeGivenUpOnlyWhenTheyArePractice)
{
    // Waits until the named window has the focus and is visible, then raises the button's click
    // directly, without a touch. The half second afterwards lets the window react.
    auto press = [&](const char* window, const char* button) {
        auto isThere = [&] {
            auto* asked = Ui().GetCurrentFocusedWindow();
            return asked && asked->Key() == window && asked->IsVisible();
        };
        StepUntil(isThere);
        Ui().GetCurrentFocusedWindow()->GetObject().FindChild(button)->Find<Engine::Button>()->clicked.Raise();
        Step(30);
    };
    auto tryToLeave = [&] {
        ComeToPitch();
        press("TutorialExplanationWindow", "Panel/Content/Buttons/ConfirmButton");
        Ui().ShowWindow<UI::PauseWindow>();
        press("TutorialPauseWindow", "Panel/GiveUp");
    };
    // The first lesson is not completed yet, so giving up must leave the pause window open and
    // show a tooltip.
    tryToLeave();
    EXPECT_TRUE(Ui().IsWindowVisible<UI::TutorialPauseWindow>());
    EXPECT_TRUE(Ui().IsWindowVisible<UI::TooltipsWindow>());

    Enter<Game::MenuState>("Menu");
    // A won match and the completed lesson on mechanics come first; the assertion below makes sure
    // that the next lesson really is practice.
    auto won = OfPlayer<Match::MatchFacade>().HandleMatchResultAsync({0, BackendModel::MatchResult::Win, 5, {}});
    StepUntil([&] { return won.IsCompleted(); });
    auto& lessons = OfPlayer<Tutorial::TutorialFacade>();
    lessons.MarkIngameMechanicsTutorialCompleted();
    ASSERT_TRUE(lessons.IsIngameTutorialCompleted());
    lessons.StartIngameTutorial(Tutorial::TutorialRunnerType::TackleOnly, true);
    tryToLeave();
    press("ConfirmWindow", "Panel/Content/Buttons/NegativeButton");
    StepUntil([&] { return game.IsInMenu(); });
}

// The finger stays down until the ball arrives, as the lesson shows.
TEST_F(DrillsTest, TeachOneTouchShots)
{
    ComeToPitch();
    Enter<Game::MenuState>("Menu");
    auto& backend = world.scenes.Find("Base")->GetContainer().Resolve<Backend::BackendFacade>();
    auto learned = backend.CallMethod(BackendModel::Talents::TalentsConstants::DebugUnlockAllPerksAndSkillsMethodName,
                                      BackendModel::EmptyParameters(), Backend::BackendCallLockUiType::Silent);
    // The lesson must not start before the backend has answered.
    StepUntil([&] { return learned.IsCompleted(); });
    OfPlayer<Tutorial::TutorialFacade>().StartIngameTutorial(Tutorial::TutorialRunnerType::OneTouchOnly, true);
    ComeToPitch();
    auto& hero = *OnPitch<IngameTeamsFacade>().GetHero(TeamId::TeamA);
    auto& explanation = *Ui().FindWindow<UI::TutorialExplanationWindow>();
    // The condition also plays. In each frame it hides the explanation if that is visible, and
    // holds the finger down only while the explanation is hidden and the hero has no ball. The
    // frame in which the ball arrives therefore lifts the finger, which shoots.
    StepUntil([&] {
        if (explanation.IsVisible()) explanation.Hide().Forget();
        world.input.Report(0, {300, 200}, explanation.IsHidden() && !hero.HasBall().Value());
        return Ui().IsWindowVisible<UI::TutorialInfoWindow>();
    });
    Ui().HideWindow<UI::TutorialInfoWindow>();
    StepUntil([&] { return game.IsInMenu(); });
}

// While the pitch is covered, something is explained, a goal is celebrated, or the player plays.
TEST_F(DrillsTest, CanBeLeftAtAnyTime)
{
    ComeToPitch();
    for (int moment = 0; moment < 10; ++moment) {
        SCOPED_TRACE(moment);
        player.emplace(beginner);
        // The moments lie 130 frames apart, from frame 15 to frame 1185, which is almost 20
        // seconds into the lesson.
        Step(15 + moment * 130);
        player.reset();
        Enter<Game::MenuState>("Menu");
        // Leaving must not let the cover, a lock on the UI or a changed speed of time survive into
        // the menu.
        EXPECT_FALSE(Ui().HasWindow<UI::IngameTutorialFadeWindow>());
        EXPECT_THAT(Ui().LockUiKeys(), IsEmpty());
        EXPECT_EQ(world.clock.Scale(), 1);
        // Starts a fresh lesson for the next moment, so the rounds after the first one play
        // VariantB.
        OfPlayer<Tutorial::TutorialFacade>().StartIngameTutorial(Tutorial::TutorialRunnerType::VariantB, true);
        ComeToPitch();
    }
}

}  // namespace
