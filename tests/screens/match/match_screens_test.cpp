/*
 * Drives a match through its pictures, the start, goals, the whistle and the knock-out, and
 * through the windows laid over play: countdown, joystick, super shot and ball marker. Tests
 * advance frames by hand with Step, or with StepUntil, which runs until the picture named is shown
 * and takes an empty name for none. Rules are forced to reach a state quickly, and then the
 * objects of the window are read by path. Several tests end by restarting or unloading the match,
 * since pictures and shots still running must then leave no window, lock or slowed clock behind.
 */
#include "tests/support/match_screens_test.h"

#include "engine/canvas/graphics/text.h"
#include "match/teams/ingame_teams_facade.h"
#include "screens/match/ingame_out_of_view_markers_window.h"
#include "screens/match/joystick_window.h"
#include "screens/match/super_shot_window.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using namespace Tarnwick::Pellaro::UI;
using testing::ElementsAre, testing::IsEmpty;

namespace {

// Pairs the name of a picture with the steps that lead to it. The name is both what StepUntil
// waits for and what the test prints as its parameter.
struct Moment {
    const char* shown;
    void (*bring)(MatchScreensTest&);
};
std::ostream& operator<<(std::ostream& out, const Moment& moment) { return out << moment.shown; }

// The start needs no help, as it comes by itself. The other entries kick off first, and the comma
// operator guarantees that this happens before the score or the clock is touched.
const Moment moments[] = {
    {"Start", [](MatchScreensTest&) {}},
    {"Goal", [](MatchScreensTest& test) { test.KickOff(), test.Score(TeamId::TeamA); }},
    {"Go", [](MatchScreensTest& test) { test.KickOff(), test.Score(TeamId::TeamB); }},
    {"Whistle", [](MatchScreensTest& test) { test.KickOff(), test.Rules().ForceDurationLeft(0); }},
    {"KnockOut", [](MatchScreensTest& test) { test.KickOff(), test.Score(TeamId::TeamB, 1000); }},
};

struct InterruptedMatchesTest : MatchScreensTest, testing::WithParamInterface<Moment> {
    void ComeTo(const Moment& moment)
    {
        moment.bring(*this);
        StepUntil(moment.shown);
        // Goes 20 frames into the picture, so that the interruption falls in its midst and not on
        // its first frame.
        Step(20);
    }
};

// Breaks off the same moment in three ways: by starting the next match, by forcing the match to
// end, and by unloading the scene.
TEST_P(InterruptedMatchesTest, LeaveNothingBehind)
{
    ComeTo(GetParam());
    OfMatch<CurrentMatch>().OnEnterToIngame.Fire();
    EXPECT_EQ(Shown(), "Start") << "the next match begins";
    // A leftover of the interrupted sequence would need some frames to replace the start picture,
    // so it is checked again after 60.
    Step(60);
    EXPECT_EQ(Shown(), "Start");
    KickOff();
    for (auto* figure : OfMatch<IngameCharactersFacade>().AllCharacters()) EXPECT_FALSE(figure->IsLocked().Value());

    OfMatch<CurrentMatch>().OnEnterToIngame.Fire();
    ComeTo(GetParam());
    Rules().ForceMatchOver(TeamId::TeamB);
    Step(360);
    EXPECT_EQ(Shown(), "");
    EXPECT_TRUE(Rules().IsGameFinished().Value());

    OfMatch<CurrentMatch>().OnEnterToIngame.Fire();
    ComeTo(GetParam());
    Wait(world.scenes.Unload("Match"));
    Step(120);
    EXPECT_FALSE(ui.HasWindow<MatchInterstitialsWindow>() || ui.HasWindow<JoystickWindow>() || ui.HasWindow<SuperShotWindow>());
    EXPECT_THAT(ui.LockUiKeys(), IsEmpty());
    // A moment that slows or stops time has to give the clock back even when its scene goes away.
    EXPECT_EQ(world.clock.Scale(), 1);
}

// With an empty prefix the suite keeps its plain name; the test runs once for each moment.
INSTANTIATE_TEST_SUITE_P(, InterruptedMatchesTest, testing::ValuesIn(moments));

struct Joy {
    TeamId team;
    GoalType type;
    std::vector<std::string> pictures;
};

TEST_F(MatchScreensTest, HaveTheRightPictureForEachGoal)
{
    StepUntil("");
    auto& window = *ui.FindWindow<MatchInterstitialsWindow>();
    using enum GoalType;
    // The rows run in one window, so each also checks that the pictures of the row before are
    // switched off. That is why the plain goal comes again at the end, after a goal of the other
    // team. A hat-trick of the other team gets no picture of its own.
    for (auto& [team, type, pictures] : std::vector<Joy>{{TeamId::TeamA, DefaultGoal, {"Ours", "Stage/Ours"}},
                                                         {TeamId::TeamA, Hattrick, {"Ours", "Stage/Ours", "HatTrick"}},
                                                         {TeamId::TeamA, TeamGoal, {"Ours", "Stage/Ours", "TeamGoal"}},
                                                         {TeamId::TeamB, Hattrick, {"Theirs", "Stage/Theirs"}},
                                                         {TeamId::TeamA, DefaultGoal, {"Ours", "Stage/Ours"}}}) {
        GoalData goal;
        goal.ScoreTeam = team;
        goal.GoalType = type;
        Wait(window.ShowGoalScoredAnimationAsync(goal, 0, {}));
        std::vector<std::string> seen;
        // Assist appears in no expected list, so it has to stay inactive throughout.
        for (auto* picture : {"Ours", "Stage/Ours", "Theirs", "Stage/Theirs", "HatTrick", "TeamGoal", "Assist"})
            if (window.GetObject().FindChild("Goal")->FindChild(picture)->IsActive()) seen.push_back(picture);
        EXPECT_EQ(seen, pictures);
        EXPECT_EQ(Shown(), "Goal") << "it stays";
        Wait(window.HideGoalScoredAnimationAsync({}));
        EXPECT_EQ(Shown(), "");
    }
}

TEST_F(MatchScreensTest, ShowTheBeatenKeeper)
{
    auto& current = OfMatch<CurrentMatch>();
    // The match holds its data as const, so a changed copy is put in its place, and this is done
    // before the kick-off.
    auto data = std::make_shared<IngameInitData>(*current.data);
    data->TeamsData.front().Characters.front().BodyType = BackendModel::Characters::CharacterBodyType::Dummy;
    current.data = data;
    KickOff();
    Score(TeamId::TeamB);
    StepUntil("Goal");
    Step(160);
    auto* keeper = ui.FindWindow<MatchInterstitialsWindow>()->GetObject().FindChild("Goal/Stage/Theirs/Keeper/Body/Hips");
    ASSERT_TRUE(keeper);
    EXPECT_TRUE(keeper->FindChild("Pole")) << "which only a dummy has";
    // An upright body has an up vector with y near 1. Less than 0.2 means that it leans more than
    // about 78 degrees from the vertical.
    EXPECT_LT(keeper->GetTransform().Up().y, 0.2f) << "the keeper lies on the ground";
}

TEST_F(MatchScreensTest, ShowNoExtraPlayersInAnIncompleteTeam)
{
    StepUntil("");
    auto& window = *ui.FindWindow<MatchInterstitialsWindow>();
    auto& current = OfMatch<CurrentMatch>();
    auto all = current.data;
    auto few = std::make_shared<IngameInitData>(*all);
    // Takes the left-side characters out of the copy alone; the full data stays alive in all and
    // is used again.
    std::erase_if(few->TeamsData.front().Characters, [](auto& one) { return one.Position.Side == CharacterSide::Left; });
    GoalData goal;
    goal.ScoreTeam = TeamId::TeamA;
    goal.GoalType = GoalType::TeamGoal;
    // Full, reduced, full: the second pass shows that the left body is hidden, the third that it
    // comes back.
    for (auto& data : {all, std::shared_ptr<const IngameInitData>(few), all}) {
        current.data = data;
        Wait(window.ShowGoalScoredAnimationAsync(goal, 0, {}));
        EXPECT_EQ(window.GetObject().FindChild("Goal/TeamGoal/Stage/Left/Body")->IsActive(), data == all);
        EXPECT_TRUE(window.GetObject().FindChild("Goal/TeamGoal/Stage/Right/Body")->IsActive());
        Wait(window.HideGoalScoredAnimationAsync({}));
    }
}

TEST_F(MatchScreensTest, CrownTheTeamWithMoreHealthWhenTimeIsUp)
{
    KickOff();
    // The goal costs the first team health, so the other team must win once the time is up.
    Score(TeamId::TeamB);
    StepUntil("Go");
    KickOff();
    Rules().ForceDurationLeft(0);
    StepUntil("Whistle");
    auto& whistle = *ui.FindWindow<MatchInterstitialsWindow>()->GetObject().FindChild("Whistle");
    // Tiny steps of 0.002 seconds make 450 frames last 0.9 seconds, so a crown that flashes up for
    // a moment is caught. The scale has to be exactly 0 in each of them.
    for (int frames = 0; frames < 450; ++frames, Step(1, 0.002))  // more than the fastest screen shows
        ASSERT_EQ(whistle.FindChild("Sides/Player/Crown")->GetTransform().WorldScale().x, 0) << "the loser is crowned in frame " << frames;
    Step(120);
    for (auto& [side, team] : {std::pair("Sides/Player", TeamId::TeamA), std::pair("Sides/Rival", TeamId::TeamB)}) {
        auto& shown = *whistle.FindChild(side);
        EXPECT_EQ(shown.FindChild("Health/Amount")->Find<Halvene::UI::Label>()->Shown(),
                  std::to_string(Rules().GetTeamHealth(team).CurrentHealth().Value()));
        EXPECT_EQ(shown.FindChild("Crown")->GetTransform().LocalScale().x > 0, team == TeamId::TeamB);
    }
}

TEST_F(MatchScreensTest, CountTheLastSeconds)
{
    KickOff();
    auto& time = *ui.FindWindow<MatchInterstitialsWindow>()->GetObject().FindChild("Countdown/Time");
    auto& text = *time.Find<Engine::Text>();
    // Lists the numbers seen over the given frames. A number counts as hidden while it is smaller
    // than 0.9 or more than half transparent, equal neighbours are merged, and the blanks are
    // dropped last. Because blanks separate, a number that vanishes and returns would be listed
    // twice.
    auto count = [&](int frames) {
        std::vector<std::string> counted;
        for (; frames-- > 0; Step()) {
            auto number = time.GetTransform().LocalScale().x < 0.9f || text.GetColor().a < 0.5f ? "" : text.GetText();
            if (counted.empty() || counted.back() != number) counted.push_back(number);
        }
        std::erase(counted, "");
        return counted;
    };
    EXPECT_THAT(count(30), IsEmpty());
    Rules().ForceDurationLeft(11);
    // At 60 frames a second, 230 frames take about 3.8 seconds, so the clock falls from 11 to
    // about 7.2 and passes 10, 9 and 8.
    EXPECT_THAT(count(230), ElementsAre("10", "9", "8"));
    Score(TeamId::TeamB);
    Step(20);
    EXPECT_THAT(count(200), IsEmpty()) << "while they cheer";
    StepUntil("Go");
    StepUntil("");
    // The goal came while 8 was the current number, so it is shown once more when play is set up
    // again, and 7 follows after the kick-off.
    EXPECT_THAT(count(60), ElementsAre("8"));
    EXPECT_THAT(count(120), IsEmpty()) << "while we let the game wait";
    KickOff();
    EXPECT_THAT(count(60), ElementsAre("7"));
    OfMatch<CurrentMatch>().OnEnterToIngame.Fire();
    Step(20);
    EXPECT_THAT(count(30), IsEmpty());
}

TEST_F(MatchScreensTest, MakeASuperShotStrongerWithEveryTap)
{
    KickOff();
    auto& superShots = OfMatch<SuperShotsFacade>();
    ShotData shot;
    shot.KickTeamId = TeamId::TeamA;
    // The first pass lets the shot run its course and expects true from it; the second stops it
    // and expects false. The bonus of ten taps is the same in both.
    for (bool isStopped : {false, true}) {
        auto performed = superShots.Perform(noShotStage, shot);
        Step(10);
        auto& window = *ui.FindWindow<SuperShotWindow>();
        auto& screen = *window.GetObject().FindBelow<Engine::Button>();
        Step(300);
        EXPECT_FALSE(performed.IsCompleted()) << "it waits for the first tap";
        for (int taps = 0; taps < 10; ++taps) Tap(screen);
        EXPECT_FLOAT_EQ(superShots.SuperShotClicksBonus().Value(), 1.5f);
        EXPECT_EQ(window.GetObject().FindChild("Target/Power")->Find<Halvene::UI::Label>()->Shown(), "x1.5");
        if (isStopped) superShots.StopPerform();
        else Step(90);
        ASSERT_EQ(Wait(performed), !isStopped);
        Tap(screen);
        EXPECT_FLOAT_EQ(superShots.SuperShotClicksBonus().Value(), 1.5f) << "too late";
        Step(120);
        EXPECT_TRUE(window.IsHidden());
        EXPECT_EQ(world.clock.Scale(), 1);
    }

    // A third shot is left waiting when the scene is unloaded, so the slowed clock must be
    // restored without anyone finishing it.
    auto left = superShots.Perform(noShotStage, shot);
    Step(10);
    Wait(world.scenes.Unload("Match"));
    EXPECT_FALSE(ui.HasWindow<SuperShotWindow>());
    EXPECT_EQ(world.clock.Scale(), 1);
}

TEST_F(MatchScreensTest, StopASuperShotBeforeTheFirstTap)
{
    KickOff();
    auto& superShots = OfMatch<SuperShotsFacade>();
    auto& hero = *OfMatch<MatchTeams>().Get(TeamId::TeamA).hero;
    ShotData shot;
    shot.ShotType = ShotType::Super;
    shot.KickTeamId = TeamId::TeamA;
    // Uses the stage of the hero's own model, unlike the test above, and stops before any tap. The
    // result must be false and the log free of complaints.
    auto performed = superShots.Perform(*hero.Model().ShotStage, shot);
    Step(10);
    superShots.StopPerform();
    EXPECT_FALSE(Wait(performed));
    Step(120);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(MatchScreensTest, FollowTheFinger)
{
    KickOff();
    auto& window = *ui.FindWindow<JoystickWindow>();
    auto place = [&](const char* path) { return Engine::Vector2(window.GetObject().FindChild(path)->GetTransform().Position()); };
    auto resting = place("Stick");
    Step(60);
    EXPECT_LT(glm::distance(place("Stick/Knob"), resting), 1) << "the computer's steps are not shown";

    // Half as far from the left and half as high again as the resting place, so the stick visibly
    // has to move to the finger.
    Engine::Vector2 touched = resting * Engine::Vector2(0.5f, 1.5f);
    world.input.Report(0, touched, true);
    Step(2);
    EXPECT_LT(glm::distance(place("Stick"), touched), 1);
    world.input.Report(0, touched + Engine::Vector2(50, 0), true);
    Step(60);
    // The finger went 50 to the right; the knob has to follow by more than 10, which leaves room
    // for a limit on its travel.
    EXPECT_GT(place("Stick/Knob").x, touched.x + 10);
    EXPECT_FALSE(window.GetObject().FindChild("Stick/Hint")->IsActive());
    world.input.Report(0, touched, false);
    Step(60);
    EXPECT_LT(glm::distance(place("Stick"), resting), 1);
    EXPECT_LT(glm::distance(place("Stick/Knob"), resting), 1);
}

TEST_F(MatchScreensTest, PointToABallOutOfView)
{
    StepUntil("");
    auto& marker = *ui.FindWindow<IngameOutOfViewMarkersWindow>()->GetObject().FindChild("Marker");
    // Puts the whole team slightly left of the centre, so that the view is known before the ball
    // is moved far away.
    for (auto* member : OfMatch<IngameTeamsFacade>().GetTeam(TeamId::TeamA).Members()) member->SetPose({{-4, 0, 0}, {0, 0, 1}});
    Step(2);
    EXPECT_FALSE(marker.IsActive());
    // The old ball goes first, so the distant one is the only ball the marker can point to.
    OfMatch<BallsFacade>().DestroyAllBalls();
    OfMatch<BallsFacade>().CreateBall({60, 0, 0});
    Step();
    EXPECT_TRUE(marker.IsActive());
    // Above 0.7 the arrow points to the right within about 45 degrees, towards the ball at x 60.
    EXPECT_GT(marker.GetTransform().Up().x, 0.7f);
}

}  // namespace
