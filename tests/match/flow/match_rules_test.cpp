/*
 * Plays matches by the rules, from kick-off to result, with fake screens in place of windows. The
 * fixture binds the screens and sets up the teams first; Begin then starts the rules in a scene of
 * their own, and the tests drive them with goals, time and decisions. Screens can be held, fail or
 * break, which shows what the rules do while they wait. Results are collected as each match is
 * declared over, so that a result reported twice is noticed.
 */
#include "match/flow/ingame_match_installer.h"
#include "tests/support/match_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;

namespace {

// Screens that a test can hold at one moment, and that remember what they have shown.
struct Screens : App::StandIns::MatchScreens {
    Engine::Task<> ShowTournamentTree() override { return Show("bracket"); }
    Engine::Task<> ChooseBoosts(bool beforeMatch) override { return Show(beforeMatch ? "first boosts" : "boosts"); }
    Engine::Task<> ShowAnimation(MatchMoment moment, Engine::CancellationToken) override
    {
        // The names follow the order of the MatchMoment values; a new or moved value needs the
        // same change here, as the index is not checked.
        return Show(std::array{"start", "go", "extra time", "end", "knock-out"}[static_cast<std::size_t>(moment)]);
    }
    Engine::Task<> ShowGoal(GoalData, float, Engine::CancellationToken) override { return Show("goal"); }
    Engine::Task<> HideGoal(Engine::CancellationToken) override { return Show("goal is over"); }
    // There is no task to return here, so the result of Show is let go. A broken screen still
    // throws straight to the caller, because Show throws before it makes a task.
    void ShowSummary() override { std::move(Show("summary")).Forget(); }
    void HidePause() override
    {
        if (areBroken) throw std::runtime_error("the pause has failed");
    }

    // Not a coroutine: it throws at the call and not through the task. The moment is noted before
    // the wait, so a test can see that a held screen has been reached. With an empty heldAt
    // nothing is held, as no moment has an empty name.
    Engine::Task<> Show(std::string moment)
    {
        if (areBroken) throw std::runtime_error(moment + " has failed");
        shown.push_back(moment);
        return moment == heldAt ? held.Task() : Engine::CompletedTask();
    }
    std::vector<std::string> Take() { return std::exchange(shown, {}); }

    std::vector<std::string> shown;
    std::string heldAt;
    Engine::Completion<> held;
    bool areBroken = false;
};

struct MatchRulesTest : MatchTest {
    MatchRulesTest()
    {
        AddTeams();
        // The last member of a team is its hero; Hero, KickOff and Score depend on this being set.
        for (auto& team : Get<MatchTeams>()) team.hero = team.members.back();
    }

    IngameMatchFacade& Begin()
    {
        auto& scene = world.scenes.Create("Rules");
        scene.Add("Rules").Add<IngameMatchInstaller>().InstallBindings(scene.GetContainer());
        scene.GetContainer().Start();
        // Must be set before the subscription below, whose callback reads the result through it.
        rules = &scene.GetContainer().Resolve<IngameMatchFacade>();
        rules->IsGameFinished().Subscribe([this](const bool& isFinished) {
            if (isFinished) results.push_back(rules->GetMatchResult().Result);
        });
        return *rules;
    }
    Figure& Hero(TeamId team) { return *Get<MatchTeams>().Get(team).hero; }
    // Does nothing while play is running, so tests can call it after any event. Otherwise both
    // heroes get a direction, and the one that has the kick-off starts the play.
    void KickOff()  // by whichever team may
    {
        if (rules->IsGameInProgress().Value()) return;
        if (Get<CurrentMatch>().tournamentIndex == 0) Step(20);  // a beginner's hero turns around first
        for (auto& team : Get<MatchTeams>()) team.hero->InputController().SetDirection({0, 0, 1});
    }
    // The shot must come first: the goal is told just the ball, and who scored and for how much
    // damage is known from the ball's last shot. The goal that fires is the one of the other team.
    // A team begins with 45 health, so three goals of 15 knock it out. There must be a ball on the
    // field.
    void Score(TeamId team, int damage = 15)
    {
        auto& ball = *Get<BallsFacade>().TryGetMainBall();
        ShotData shot;
        shot.Ball = ball;
        shot.KickCharacterId = Hero(team).ActorId();
        shot.KickTeamId = team;
        shot.Damage = damage;
        ball.Shot(shot);
        Get<IngameGoalsFacade>()
            .GetGoalForTeam(team == TeamId::TeamA ? TeamId::TeamB : TeamId::TeamA)
            .FireGoalScored(ball, ShotType::Default);
    }
    // W, L: a goal for us, or for them; T: the time is up; G: we give up; X, N: extra time is bought, or not.
    void Play(char event)
    {
        switch (event) {
        case 'W':
            return Score(TeamId::TeamA);
        case 'L':
            return Score(TeamId::TeamB);
        case 'T':
            // Setting the time to zero ends nothing by itself; the step lets the rules notice it.
            rules->ForceDurationLeft(0);
            return Step();
        case 'G':
            // The argument is the team that wins, so giving up names the opponents.
            return rules->ForceMatchOver(TeamId::TeamB);
        default:
            return rules->HandleExtraTimeGrantDecision(event == 'X');
        }
    }
    // Sixty steps make one second; fractions of a step are cut off, so 6.5 seconds are 390 steps.
    void Wait(double seconds) { Step(static_cast<int>(seconds * 60)); }
    int HealthOf(TeamId team) { return rules->GetTeamHealth(team).CurrentHealth().Value(); }

    // Initialized before the constructor body and long before Begin, so the rules find the screens
    // when they are installed.
    Screens& screens = BindScreens();
    IngameMatchFacade* rules = nullptr;
    std::vector<MatchResult> results;  // one for each time that the match was over

private:
    Screens& BindScreens()
    {
        auto& container = world.scenes.Create("Screens").GetContainer();
        container.Bind<Screens>().As<IMatchScreens>();
        return container.Resolve<Screens>();
    }
};

TEST_F(MatchRulesTest, StartThePlayWithTheKickOff)
{
    Begin();
    EXPECT_THAT(screens.Take(), testing::ElementsAre("start"));
    Step(60);
    EXPECT_TRUE(Hero(TeamId::TeamA).HasBall().Value());
    // The team without the kick-off stays locked until the other one has started, and the clock
    // stands still meanwhile.
    EXPECT_TRUE(Hero(TeamId::TeamB).IsLocked().Value());
    EXPECT_EQ(rules->TotalTimePassed().Value(), 0);

    // A direction of zero is what a lifted finger reports.
    Hero(TeamId::TeamA).InputController().SetDirection(Engine::Vector3(0));
    EXPECT_FALSE(rules->IsGameInProgress().Value()) << "lifting the finger must not start the play";
    KickOff();
    EXPECT_FALSE(Hero(TeamId::TeamB).IsLocked().Value());
    Step(60);
    EXPECT_NEAR(rules->TotalTimePassed().Value(), 1, 0.05f);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

struct Course {
    // The letters that Play understands, in order.
    const char* events;
    int tournamentIndex;
    bool isFinal;
    MatchResult result;
    bool ko;
    // What the screens show after the last event, including the start of the next match if there
    // is one.
    std::vector<std::string> ending;
};
// The test framework prints a failed case through this, so it is known by its events.
std::ostream& operator<<(std::ostream& out, const Course& course) { return out << course.events; }

struct WholeMatchesTest : MatchRulesTest, testing::WithParamInterface<Course> {};

TEST_P(WholeMatchesTest, ReachTheRightResultOnce)
{
    // The cup and the kind of round are set before Begin, so the rules have them from their first
    // step.
    match.tournamentIndex = GetParam().tournamentIndex;
    Get<App::StandIns::IngameTournamentFacade>().isCurrentRoundFinal = GetParam().isFinal;
    Begin();
    KickOff();
    for (char event : std::string_view(GetParam().events)) {
        // Forgets the screens of earlier events, so that what remains at the end belongs to the
        // last one.
        screens.Take();
        Play(event);
        Wait(1);
        KickOff();
    }
    Wait(3);
    // Exactly one result: while extra time is on offer, the match must not yet count as lost.
    EXPECT_THAT(results, testing::ElementsAre(GetParam().result));
    EXPECT_EQ(screens.shown, GetParam().ending);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

using enum MatchResult;
// In "LWT" both teams fall from 45 to 30, a draw. "LLL" ends at once in cup 0, while in cup 1
// extra time can still follow it. In "LLLXLT" the player is at 0 after three goals, yet a fourth
// does not knock out, so extra time must give health back. A win leads on to boosts and the next
// match, unless it was the final.
INSTANTIATE_TEST_SUITE_P(
    , WholeMatchesTest,
    testing::Values(Course{"WT", 1, false, Win, false, {"end", "boosts", "start"}}, Course{"WT", 1, true, Win, false, {"end", "summary"}},
                    Course{"WWW", 1, false, Win, true, {"knock-out", "boosts", "start"}},
                    Course{"LLL", 0, false, Lose, true, {"knock-out", "summary"}}, Course{"LWT", 0, false, Draw, false, {"end", "summary"}},
                    Course{"WG", 1, false, Walkover, true, {"knock-out", "summary"}}, Course{"LTN", 1, false, Lose, false, {}},
                    Course{"LTXWWT", 1, false, Win, false, {"end", "boosts", "start"}},
                    Course{"LLLXLT", 1, false, Lose, false, {"end", "summary"}}));

// The moment is one that the screens never end. If it is empty, the match is left while it waits for some time to pass or for the kick-off.
struct LeftMatchesTest : MatchRulesTest, testing::WithParamInterface<std::pair<const char*, const char*>> {};

TEST_P(LeftMatchesTest, DoNothingAfterTheyAreUnloaded)
{
    auto [events, moment] = GetParam();
    match.tournamentIndex = 1;
    // With the defaults Begin shows just "start". These settings, made before Begin, bring
    // "bracket" and "first boosts" within reach.
    match.skills["starting_boost"] = nullptr;
    Get<App::StandIns::IngameTournamentFacade>().isFaked = false;
    screens.heldAt = moment;
    Begin();
    for (char event : std::string_view(events)) {
        Wait(1);
        KickOff();
        Play(event);
    }
    // Steps until the wanted screen has been shown and gives up after 300 frames instead of
    // hanging. An empty moment skips the loop.
    for (int frames = 0; *moment && !std::ranges::count(screens.shown, moment); ++frames, Step()) ASSERT_LT(frames, 300);
    Step(5);

    // The rules go first, then the field whose teams and ball they use.
    Finish(world.scenes.Unload("Rules"));
    Finish(world.scenes.Unload("Field"));
    screens.Take();
    // Wakes whatever still waited for the held screen, now that its scene is gone. In the 200
    // steps that follow it must neither show a screen nor complain.
    screens.held.Complete();
    Step(200);
    EXPECT_THAT(screens.shown, testing::IsEmpty());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

INSTANTIATE_TEST_SUITE_P(, LeftMatchesTest,
                         testing::Values(std::pair("", "bracket"), std::pair("", "first boosts"), std::pair("", "start"), std::pair("", ""),
                                         std::pair("W", "goal"), std::pair("W", "goal is over"), std::pair("W", ""), std::pair("W", "go"),
                                         std::pair("WWW", ""), std::pair("WWW", "knock-out"), std::pair("WT", "end"),
                                         std::pair("WT", "boosts"), std::pair("LTX", "extra time")));

TEST_F(MatchRulesTest, CountEachGoalOnceAndOnlyDuringPlay)
{
    Begin();
    KickOff();
    screens.heldAt = "goal";
    rules->ForceDurationLeft(0);  // time runs out in the step of the goal
    Score(TeamId::TeamA);
    // The second goal comes while the first is being shown. It must leave health at 45 - 15 = 30
    // and show up as a complaint instead.
    Score(TeamId::TeamA);
    screens.held.Complete();
    EXPECT_EQ(HealthOf(TeamId::TeamB), 30);
    EXPECT_EQ(rules->GoalsData(TeamId::TeamA).size(), 1u);
    EXPECT_THAT(complaints, testing::ElementsAre(testing::HasSubstr("goal scored but ignored")));

    Wait(1);
    EXPECT_EQ(Get<BallsFacade>().AllBalls().size(), 1u);
    EXPECT_FALSE(Hero(TeamId::TeamB).IsLocked().Value()) << "the team that conceded kicks off";
    EXPECT_THAT(results, testing::IsEmpty());
    // Time had run out with the goal, but the match ends only once play has resumed after it.
    KickOff();
    Wait(1);
    EXPECT_THAT(results, testing::ElementsAre(Win));
}

TEST_F(MatchRulesTest, LetThePlayerGiveUpWhileAGoalIsShownButNotOnceItIsOver)
{
    Begin();
    KickOff();
    screens.heldAt = "goal";
    Score(TeamId::TeamA);
    rules->ForceMatchOver(TeamId::TeamB);
    // The match is already over, so this must not turn the walkover into a win.
    rules->ForceMatchOver(TeamId::TeamA);
    screens.held.Complete();
    Wait(4);
    EXPECT_THAT(results, testing::ElementsAre(Walkover));
    EXPECT_THAT(screens.shown, testing::ElementsAre("start", "goal", "knock-out", "summary"));
    // The opponents keep their 30 health and trail our 45, yet count as winning, because giving up
    // decides and not health.
    EXPECT_GT(HealthOf(TeamId::TeamB), 0);
    EXPECT_EQ(rules->CurrentlyWinningTeam().Value(), TeamId::TeamB);
}

TEST_F(MatchRulesTest, GoOnWhenSubscribersOrWindowsFail)
{
    match.tournamentIndex = 1;
    Begin();
    auto fail = [](auto&&...) { throw std::runtime_error("somebody has failed"); };
    rules->OnScored().Subscribe([fail](const TeamId&) { fail(); });
    rules->IsGameInProgress().Subscribe([fail](const bool&) { fail(); });
    rules->GetTeamHealth(TeamId::TeamB).CurrentHealth().Subscribe([fail](const int&) { fail(); });
    screens.heldAt = "goal";
    KickOff();
    Score(TeamId::TeamA);
    // Play starts, a goal is scored, health drops and play stops: four notices, each with a
    // subscriber that throws, and none may keep the others from happening.
    EXPECT_EQ(complaints.size(), 4u);
    screens.held.Fail(std::make_exception_ptr(std::runtime_error("a window has failed")));
    Wait(1);
    EXPECT_EQ(complaints.size(), 5u);
    KickOff();
    EXPECT_TRUE(rules->IsGameInProgress().Value());

    rules->DurationLeftInPart().Subscribe([fail](const float&) { fail(); });
    rules->OnHealthCreated().Subscribe([fail](const TeamId&) { fail(); });
    // The opponents were at 30 after the first goal, so two more bring them to 0. Our own three
    // losses in between are survived through extra time.
    for (char event : std::string_view("LLLXWW")) {  // the last one knocks them out, and the next match begins
        Play(event);
        Wait(6);
        KickOff();
    }
    EXPECT_EQ(match.roundIndex, 1);
    EXPECT_TRUE(rules->IsGameInProgress().Value());
}

TEST_F(MatchRulesTest, GoOnWhenWindowsAreMissingOrStuck)
{
    match.tournamentIndex = 1;
    screens.areBroken = true;
    Begin();
    for (char event : std::string_view("WT")) {
        KickOff();
        Play(event);
        Wait(1);
    }
    EXPECT_EQ(match.roundIndex, 1);
    KickOff();
    EXPECT_TRUE(rules->IsGameInProgress().Value());

    screens.areBroken = false;
    screens.heldAt = "goal";
    Play('L');
    // With the clock stopped, eleven seconds of steps must not end the wait for the stuck window.
    // Once it runs again, the same number of steps must, although the window never finishes.
    world.clock.SetScale(0);
    Wait(11);
    EXPECT_EQ(screens.shown.back(), "goal") << "it waits for a player who reads or has paused the match";
    world.clock.SetScale(1);
    Wait(11);
    KickOff();
    EXPECT_TRUE(rules->IsGameInProgress().Value());

    screens.areBroken = true;
    Play('T');
    Step();
    EXPECT_THAT(results, testing::ElementsAre(Win, Lose)) << "without its window, extra time cannot be offered";
}

TEST_F(MatchRulesTest, TakeNoPriceForExtraTimeThatCannotBegin)
{
    match.tournamentIndex = 1;
    Begin();
    KickOff();
    auto refuses = [this] {
        auto payment = rules->ConsumeExtraTimePriceAsync();
        // A refusal is a finished task with the value false. The order of the tests matters:
        // await_resume may be called only on a finished task and would throw the error of a failed
        // one.
        return payment.IsCompleted() && !payment.IsFaulted() && !payment.await_resume();
    };
    EXPECT_TRUE(refuses()) << "the match is still played";
    Play('T');
    Wait(1);
    Play('X');
    EXPECT_TRUE(refuses()) << "extra time has already begun";
}

TEST_F(MatchRulesTest, LockAllFiguresWhenAKickOffIsReplaced)
{
    auto isAnybodyFree = [this] {
        return std::ranges::any_of(Get<IngameCharactersFacade>().AllCharacters(), [](auto* figure) { return !figure->IsLocked().Value(); });
    };
    Begin();
    // Held from here on, so the start shown by Begin is not affected. Firing the event begins a
    // second kick-off over the first, and it stops at this screen.
    screens.heldAt = "start";
    match.OnEnterToIngame.Fire();
    EXPECT_FALSE(isAnybodyFree());
    screens.held.Complete();

    rules->IsGameInProgress().Subscribe([this](const bool& isInProgress) {
        // Ends the match from inside the notice that play has begun. The kick-off that is still
        // under way must not unlock the figures afterwards.
        if (isInProgress) rules->ForceMatchOver(TeamId::TeamB);
    });
    KickOff();
    EXPECT_FALSE(isAnybodyFree());
    Wait(3);
    EXPECT_THAT(results, testing::ElementsAre(Walkover));
}

TEST_F(MatchRulesTest, ResetAllButHealthInTheNextMatchOfACup)
{
    Begin();
    KickOff();
    Play('L');
    Wait(1);
    KickOff();
    // Waiting and kicking off happen after each goal, because a goal counts only during play.
    // Three goals take the opponents from 45 to 0 and bring on the next match.
    for (int goals = 0; goals < 3; ++goals, Wait(1), KickOff()) Score(TeamId::TeamA);
    Wait(3);
    EXPECT_EQ(match.roundIndex, 1);
    EXPECT_EQ(HealthOf(TeamId::TeamA), 30) << "health carries over to the next match of the cup";
    EXPECT_EQ(HealthOf(TeamId::TeamB), 45);
    EXPECT_EQ(rules->DurationLeftInPart().Value(), 90);
    EXPECT_FALSE(rules->IsGameFinished().Value());
    // The opponents lead again from the start, with a fresh 45 against the 30 carried over.
    EXPECT_EQ(rules->CurrentlyWinningTeam().Value(), TeamId::TeamB);
    EXPECT_TRUE(rules->GoalsData(TeamId::TeamA).empty());

    KickOff();
    EXPECT_TRUE(rules->IsGameInProgress().Value());
    for (auto* figure : Get<IngameCharactersFacade>().AllCharacters()) EXPECT_FALSE(figure->IsLocked().Value());
    rules->ForceMatchOver(TeamId::TeamB);
    Wait(3);
    EXPECT_THAT(results, testing::ElementsAre(Win, Walkover));
}

TEST_F(MatchRulesTest, MeasureHowClearTheResultIs)
{
    struct Case {
        int player, mostOfPlayer, opponent, mostOfOpponent;
        float seconds;
        int difference;
    };
    // The expected numbers fit the difference of the two health shares, per second and times 1000:
    // (60/100 - 0/150) / 45 gives 13.3, so 13, and (40/100 - 40/80) / 90 gives -1.1, so -1. With
    // no time played the result is 0 and not a division by zero.
    for (auto& [player, mostOfPlayer, opponent, mostOfOpponent, seconds, difference] :
         {Case{60, 100, 0, 150, 45, 13}, Case{40, 100, 40, 80, 90, -1}, Case{100, 100, 75, 100, 100, 2}, Case{100, 100, 0, 100, 0, 0}}) {
        IngameMatchModel model;
        model.Teams[0].Health.Setup(mostOfPlayer);
        model.Teams[0].Health.ForceSetHealth(player);
        model.Teams[1].Health.Setup(mostOfOpponent);
        model.Teams[1].Health.ForceSetHealth(opponent);
        model.TotalTimePassed.SetValue(seconds);
        EXPECT_EQ(MatchResultService(model, match).GetMatchResult().MatchDiff, difference);
    }
}

TEST_F(MatchRulesTest, TakeHealthForGoalsAndGiveItForBoosts)
{
    auto& boosts = Get<IngameBoostsFacade>();
    Begin();
    auto& ours = rules->GetTeamHealth(TeamId::TeamA);
    boosts.AddBoost(TeamId::TeamA, BoostType::HpBonusTierOne);
    // The boost adds a fifth: 45 becomes 54, for the maximum and the current health alike.
    EXPECT_EQ(ours.MaxHealth().Value(), 54);
    EXPECT_EQ(ours.CurrentHealth().Value(), 54);
    KickOff();
    Score(TeamId::TeamB, 45);
    EXPECT_EQ(rules->CurrentlyWinningTeam().Value(), TeamId::TeamB);
    boosts.AddBoost(TeamId::TeamA, BoostType::Healing);
    // 54 - 45 = 9 are left after the goal, and healing adds 22.
    EXPECT_EQ(ours.CurrentHealth().Value(), 9 + 22);

    boosts.AddBoost(TeamId::TeamA, BoostType::ShotRecovery);
    // The check runs inside the callback; if no notice came, the health below would still show it.
    rules->OnShotRecovery().Subscribe([](const ShotRecoveryData& recovery) { EXPECT_EQ(recovery.Health, 2); });
    Get<KickFacade>().Shoot({{.KickTeamId = TeamId::TeamA, .Ball = *Get<BallsFacade>().TryGetMainBall()}});
    EXPECT_EQ(ours.CurrentHealth().Value(), 31 + 2);

    boosts.AddBoost(TeamId::TeamA, BoostType::Regeneration);
    Wait(1);
    KickOff();
    Wait(11);
    // Nine portions of 2 make 33 + 18 = 51, which stays below the maximum of 54, so the limit
    // hides nothing.
    EXPECT_EQ(ours.CurrentHealth().Value(), 33 + 2 * 9);
    EXPECT_EQ(rules->CurrentlyWinningTeam().Value(), TeamId::TeamA) << "the opponents have 45";

    boosts.AddBoost(TeamId::TeamA, BoostType::FinishingBonus);
    Score(TeamId::TeamA, 37);
    auto& goal = rules->GoalsData(TeamId::TeamA).back();
    EXPECT_EQ(goal.Damage.BaseDamage, 37);
    // The shot would leave 45 - 37 = 8, and the bonus turns that into a knock-out.
    EXPECT_EQ(goal.Damage.DealtDamage, 45) << "the boost takes the little health that is left";
    EXPECT_TRUE(goal.IsKo);
}

TEST_F(MatchRulesTest, GiveAdrenalineToATeamWithLittleHealth)
{
    Begin();
    auto& theirs = rules->GetTeamHealth(TeamId::TeamB);
    int most = theirs.MaxHealth().Value();
    auto isActive = [&](TeamId team) { return Get<MatchTeams>().Get(team).isAdrenalineActive; };
    theirs.ForceSetHealth(most / 5);
    EXPECT_FALSE(isActive(TeamId::TeamB)) << "the player does not have the skill";
    match.skills["adrenaline"] = std::make_shared<Talents::AdrenalineSkillSettings>();
    // Health goes from 45 / 5 = 9 to 45 / 6 = 7, both in whole numbers, so it changes once more
    // after the skill is there.
    theirs.ForceSetHealth(most / 6);
    EXPECT_TRUE(isActive(TeamId::TeamB));
    EXPECT_FALSE(isActive(TeamId::TeamA));
    theirs.ForceSetHealth(most);
    EXPECT_FALSE(isActive(TeamId::TeamB));
}

TEST_F(MatchRulesTest, KnowGoalsThatAreSpecial)
{
    rules = &Begin();
    auto& kicks = Get<KickFacade>();
    auto pass = [&](TeamId team) {
        auto& ball = *Get<BallsFacade>().TryGetMainBall();
        PassData data;
        data.Ball = ball;
        data.KickCharacterId = Hero(team).ActorId();
        data.KickTeamId = team;
        data.IsWallPass = true;
        // A pass counts when it arrives, so each one is started and finished at once.
        kicks.Pass(data);
        kicks.FinishPass(ball, true);
    };
    Wait(7);  // the hero has the ball, but the match has not begun
    struct Case {
        int passes, passesOfTheOthers;
        double secondsWithBall;
        GoalType type;
    };
    // Four passes in a row make a team goal, three do not, and a pass by the opponents breaks the
    // row. The third goal is a hat-trick although it also had four passes. The last case has no
    // passes but 6.5 seconds on the ball.
    for (auto& [passes, passesOfTheOthers, secondsWithBall, type] :
         {Case{3, 0, 0, GoalType::DefaultGoal}, Case{4, 0, 0, GoalType::TeamGoal}, Case{4, 0, 0, GoalType::Hattrick},
          Case{4, 1, 0, GoalType::DefaultGoal}, Case{0, 0, 6.5, GoalType::SoloGoal}}) {
        KickOff();
        Hero(TeamId::TeamA).TakeControlOverBall(*Get<BallsFacade>().TryGetMainBall());
        Wait(secondsWithBall);
        for (int i = 0; i < passes; ++i) pass(TeamId::TeamA);
        for (int i = 0; i < passesOfTheOthers; ++i) pass(TeamId::TeamB);
        // No damage, so five goals do not end the match by a knock-out.
        Score(TeamId::TeamA, 0);
        EXPECT_EQ(rules->GoalsData(TeamId::TeamA).back().GoalType, type);
        Wait(1);
    }
    auto details = rules->GetMatchResult().Details;
    // 3 + 4 + 4 + 4 = 15; the one pass of the opponents is not among them.
    EXPECT_EQ(details.Passes, 15);
    EXPECT_EQ(details.WallPasses, 15);
    EXPECT_EQ(details.ScoredGoals, 5);
    EXPECT_EQ(details.HattrickScored, 1);
}

// Where the ball is, and how many goals each team has afterwards.
TEST_F(MatchRulesTest, CountABallThatLeavesTheFieldAgainstTheTeamOfThatHalf)
{
    Begin();
    struct Case {
        Engine::Vector3 place;
        int ours, theirs;
    };
    // The edge lies between x = 6.7 and 6.8. A ball lost at positive z is a goal for us, one at
    // negative z a goal for them. The goals add up over the cases, hence 1 and 1 at the end.
    for (auto& [place, ours, theirs] : {Case{{6.7f, 0, 3}, 0, 0}, Case{{6.8f, 0, 3}, 1, 0}, Case{{0, 0, -12.8f}, 1, 1}}) {
        KickOff();
        Get<BallsFacade>().DestroyAllBalls();
        Get<BallsFacade>().CreateBall(place);
        // One step is enough for the rules to notice where the new ball is.
        Step();
        EXPECT_EQ(rules->GoalsData(TeamId::TeamA).size(), ours);
        EXPECT_EQ(rules->GoalsData(TeamId::TeamB).size(), theirs);
        Wait(1);
    }
}

}  // namespace
