/*
 * Puts single passing decisions of a TeamB figure to the test, then whole passes of a team steered
 * by a finger. PassingTest hands its mind to an action or condition and reads the status, the
 * mind's variables or the pass event. PlayerPassesTest runs match steps of a sixtieth of a second
 * instead and drives the figures through their input controllers.
 */
#include "match/records/lock_keys.h"
#include "match_ai/decisions/control_roles.h"
#include "match_ai/decisions/passing.h"
#include "tests/match_ai/mind_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

// The figure stands in the middle with the ball and faces the goal at -z.
struct PassingTest : MindTest {
    PassingTest()
    {
        teams.Get(TeamId::TeamB).hero = &heroMate;
        opponent.SetPose({{5, 0, 5}});
        figure.SetPose({{0, 0, 0}, {0, 0, -1}});
        kicks.OnPass().Subscribe([this](const PassData& pass) { passedTo = pass.TargetCharacter; });
    }
    void TakeBall() { figure.TakeControlOverBall(AddBall({0, 0, 0})); }
    // Stops at the first status other than Running, so `times` is an upper limit: with 100, a task
    // that fails on its first call is called once. No match step runs in between.
    TaskStatus Update(CharacterTask& task, int times = 1)
    {
        auto status = TaskStatus::Running;
        for (; times > 0 && status == TaskStatus::Running; --times) status = task.OnUpdate(mind);
        return status;
    }

    Figure& figure = Add(TeamId::TeamB, defender);
    Figure& leftMate = Add(TeamId::TeamB, left, Vector3(0, 0, -5));
    Figure& heroMate = Add(TeamId::TeamB, hero, Vector3(-3, 0, -1));
    Figure& opponent = Add(TeamId::TeamA, defender);
    Mind mind = MindOf(figure);
    ActorId passedTo = 0;
};

TEST_F(PassingTest, GoesToAFreeMateInAClearlyBetterPlace)
{
    struct Case {
        Vector3 mate, opponent;
        bool isBetter;
    };
    // heroMate stays at (-3, 0, -1) throughout, so an expected nullptr also demands that it is not
    // chosen: it is 3.2 m away but just 1 m nearer to the goal. An opponent 0.2 beside the line to
    // leftMate blocks the pass; one 0.3 beside it does not, nor does one 0.3 beyond either end.
    for (auto [mate, against, isBetter] : std::initializer_list<Case>{
             {{0, 0, -5}, {0, 0, 5}, true},
             {{0, 0, -1.9f}, {0, 0, 5}, false},   // too near
             {{0, 0, -6.1f}, {0, 0, 5}, false},   // too far
             {{-4, 0, -0.5f}, {0, 0, 5}, false},  // hardly nearer to the goal
             {{0, 0, -5}, {0.2f, 0, -3}, false},  // somebody stands in the way
             {{0, 0, -5}, {0.3f, 0, -3}, true},
             {{0, 0, -5}, {0, 0, -5.3f}, true},
             {{0, 0, -5}, {0, 0, 0.3f}, true},
         }) {
        SCOPED_TRACE(fmt::format("{} {}, {} {}", mate.x, mate.z, against.x, against.z));
        leftMate.SetPose({mate});
        opponent.SetPose({against});
        EXPECT_EQ(FindBetterPositionedTeammate(mind), isBetter ? &leftMate : nullptr);
    }
    // The last case has left leftMate open at (0, 0, -5), so the stun alone must rule it out now.
    leftMate.AddStun(CharacterStunData::TackleId, 1);
    EXPECT_EQ(FindBetterPositionedTeammate(mind), nullptr);
}

TEST_F(PassingTest, TurnsToTheTargetFirstButNotForLong)
{
    TakeBall();
    mind.variables.passStrategy = AiPassStrategy::PassToHero;
    AiPassToTargetAction pass;
    // The hero mate stands about 72 degrees off the figure's view (3 across, 1 ahead), so the
    // action waits before it kicks. It must still be running after 18 updates and be done by the
    // 20th.
    EXPECT_EQ(Update(pass, 18), TaskStatus::Running);
    EXPECT_EQ(passedTo, 0);
    EXPECT_EQ(Update(pass, 2), TaskStatus::Success);
    EXPECT_EQ(passedTo, heroMate.ActorId());

    TakeBall();
    mind.variables.passStrategy = AiPassStrategy::PassToCharacter;
    EXPECT_EQ(Update(pass), TaskStatus::Success) << "the figure already faces the mate";
    EXPECT_EQ(passedTo, leftMate.ActorId());
}

TEST_F(PassingTest, FailsWithoutTeammates)
{
    TakeBall();
    leftMate.SetEnable(false);
    heroMate.SetEnable(false);
    AiPassToTargetAction pass;
    EXPECT_EQ(Update(pass), TaskStatus::Failure);
    EXPECT_FALSE(HasAnyTargetToPass().IsMet(mind));
    EXPECT_TRUE(figure.HasBall().Value());
}

TEST_F(PassingTest, IsDueAfterLongPressure)
{
    config.AiStats.Pass = 10;
    AiPassEvaluateStatsAction().Act(mind);
    EXPECT_FLOAT_EQ(mind.variables.pressMinBallControlTimeToPass, 0.15f);
    EXPECT_EQ(figure.Model().PassAccuracy, 1);
    mind.opponents.selected = &opponent;
    AiDetectOppPressingMeAction pressing;
    opponent.SetPose({{0, 0, -0.6f}});
    EXPECT_EQ(Update(pressing), TaskStatus::Running) << "an opponent in front must come nearer";
    opponent.SetPose({{0, 0, 0.6f}});
    EXPECT_EQ(Update(pressing), TaskStatus::Success);
    EXPECT_FALSE(CanPassUnderPressure().IsMet(mind));
    // Pressure counts from the successful update above. With a minimum of 0.15 s, ten steps are
    // enough, as 10 / 60 = 0.167 s; before them no time has passed.
    RunSteps(10);
    EXPECT_TRUE(CanPassUnderPressure().IsMet(mind));
}

TEST_F(PassingTest, StartsThePlayOnlyForTheKickOffTaker)
{
    AiDetectShouldPassOnPlayStartAction begin;
    // The second true shows that locking the figure again makes the decision ready for another
    // kick-off. While the lock lasts the action must keep waiting; after it, success or failure
    // must come within 100 updates.
    for (bool isTaker : {true, false, true}) {
        figure.DoesBeginFromCenter = isTaker;
        figure.Lock(InitialLockKey);
        EXPECT_EQ(Update(begin, 100), TaskStatus::Running);
        figure.Unlock(InitialLockKey);
        EXPECT_EQ(Update(begin, 100), isTaker ? TaskStatus::Success : TaskStatus::Failure);
        EXPECT_EQ(Update(begin), TaskStatus::Failure) << "only once for each kick-off";
    }
}

TEST_F(PassingTest, AnUnsteeredReceiverSoonStopsRunning)
{
    auto runsOn = [&] {
        figure.InputController().SetDirection({0, 0, -1});
        SetControlledByInputAction().Act(mind);
        return figure.InputController().Direction().Value() != Vector3(0);
    };
    RunSteps(120);
    EXPECT_TRUE(runsOn()) << "a figure without the ball must run on";
    TakeBall();
    EXPECT_TRUE(runsOn());
    figure.Lock("test");  // so that it keeps the ball
    RunSteps(90);
    figure.Unlock("test");
    EXPECT_FALSE(runsOn());
}

TEST_F(PassingTest, RolesFollowSelectionTeamAndBall)
{
    struct Case {
        bool isSelected, isHero, isPlayerTeam;
        std::vector<bool> answers;
    };
    // In these rows input needs a selected figure of the player's team, and AI is the opposite. A
    // bot is an unselected figure, a ghost a selected one outside the player's team. For a single
    // player the hero flag replaces the selection: input needs the hero of the player's team, and
    // ghost holds when just one of isHero and isPlayerTeam is set.
    for (auto& [isSelected, isHero, isPlayerTeam, answers] : std::initializer_list<Case>{
             // input, AI, bot, ghost, input for a single player, ghost for a single player
             {false, false, false, {false, true, true, false, false, false}},
             {true, false, false, {false, true, false, true, false, false}},
             {false, true, false, {false, true, true, false, false, true}},
             {true, false, true, {true, false, false, false, false, true}},
             {true, true, true, {true, false, false, false, true, false}},
             {false, true, true, {false, true, true, false, true, false}},
         }) {
        auto data = figure.CreateData().Value();
        data.TeamData.IsPlayerTeam = isPlayerTeam;
        data.ActorId = Get<IngameCharactersFacade>().NewActorId();
        figure.SetCreateData(data);
        figure.SetSelected(isSelected);
        figure.SetIsHero(isHero);
        EXPECT_EQ(
            (std::vector<bool>{ShouldControlByInput().IsMet(mind), ShouldBehaveLikeAi().IsMet(mind), ShouldBehaveLikeBot().IsMet(mind),
                               ShouldBehaveLikeGhost().IsMet(mind), ShouldControlByInputForSinglePlayer().IsMet(mind),
                               ShouldBehaveLikeGhostForSinglePlayer().IsMet(mind)}),
            answers);
    }
}

// The finger passes and lifts: nobody steers the receiver, which was about to run elsewhere.
struct PlayerPassesTest : MatchAiTest {
    bool hasFinger = teams.Get(TeamId::TeamA).data.IsPlayerTeam = true;  // first, since the figures copy it
    Figure& passer = Add(TeamId::TeamA, HeroPosition);
    Figure& receiver = Add(TeamId::TeamA, left);
    IngameBallFacade& ball = AddBall({0, 0, 0});

    static void Tap(Figure& figure)
    {
        figure.InputController().SetDirection(Vector3(0));
        figure.InputController().FireAction();
    }
};

TEST_F(PlayerPassesTest, ReachAMateWhoHasJustSetOffDespiteATap)
{
    receiver.Lock("test");
    for (Vector3 place : {Vector3(-3, 0, -3), Vector3(3, 0, -3), Vector3(-3, 0, 1), Vector3(0, 0, -5)})
        for (int stepsOnTheWay = 0; stepsOnTheWay <= 40; ++stepsOnTheWay) {
            passer.SetPose({{0, 0, -0.5f}, {0, 0, 1}});
            receiver.SetPose({place, {0, 0, 1}});
            passer.TakeControlOverBall(ball);
            RunSteps(30);
            receiver.Unlock("test");
            RunSteps(stepsOnTheWay);
            // Aiming and tapping need a step between them: Tap sets the direction to zero, so the
            // aim would be overwritten before the match had run with it. The receiver has moved,
            // hence its present position and not `place`.
            passer.InputController().SetDirection(receiver.Position() - passer.Position());
            RunSteps(1);
            Tap(passer);
            RunSteps(6);
            if (stepsOnTheWay % 2) Tap(receiver);
            for (int steps = 0; steps < 90 && !receiver.HasBall().Value(); ++steps) RunSteps(1);
            // After odd delays the receiver was tapped too; two further steps show that it does
            // not lose the ball again right after getting it.
            RunSteps(2);
            EXPECT_TRUE(receiver.HasBall().Value()) << place.x << " " << place.z << ", after " << stepsOnTheWay << " steps";
            receiver.Lock("test");
        }
}

TEST_F(PlayerPassesTest, StopSteeringTheReceiverAfterAMiss)
{
    receiver.SetPose({{0, 0, 5}});
    // The ball rolls towards the receiver at +5 and away from it at -5. Clearing the direction
    // first keeps steering left over from the first pass from counting in the second. The pass
    // aims 4 m beside the receiver, so there is somewhere to run.
    for (float speed : {5.0f, -5.0f}) {
        receiver.InputController().SetDirection(Vector3(0));
        kicks.Pass({{.Ball = ball, .KickForce = {0, 0, speed}}, receiver.ActorId(), {4, 0, 5}});
        RunSteps(2);
        EXPECT_EQ(receiver.InputController().Direction().Value() != Vector3(0), speed > 0);
    }
}

TEST_F(PlayerPassesTest, LetTheReceiverStopWhenTheyAreIntercepted)
{
    auto& thief = Add(TeamId::TeamB, left, Vector3(5, 0, -5));
    thief.Lock("test");
    receiver.SetPose({{-3, 0, 5}});
    kicks.Pass({{.Ball = ball, .KickForce = {0, 0, 7}}, receiver.ActorId(), {0, 0, 5}});
    RunSteps(10);
    EXPECT_NE(receiver.InputController().Direction().Value(), Vector3(0));
    thief.TakeControlOverBall(ball);
    RunSteps(2);
    // The receiver stays selected although the pass is lost, so its last direction would go on
    // steering it unless it is cleared.
    EXPECT_TRUE(receiver.IsSelected().Value());
    EXPECT_EQ(receiver.InputController().Direction().Value(), Vector3(0)) << "otherwise the receiver would run on to the wall";
}

}  // namespace
