/*
 * Runs figures step by step on a test pitch and checks where they end up, which way they look and
 * how fast they are, under input, locks, stuns, pushes, boosts and scripted paths. The base
 * fixture adds one hero and steers it through its input controller, a sixtieth of a second per
 * step. Derived fixtures replace that source of movement with touches on a screen, a path to run
 * along, or random deeds of whole teams. Input stays in force after it was set, so tests must set
 * a zero direction to stop a figure. Later tests throw errors from bodies and subscribers on
 * purpose and then check that the figure's state is still consistent.
 */
#include "engine/window/input.h"
#include "engine/window/screen.h"
#include "match/records/lock_keys.h"
#include "tests/support/match_test.h"
#include "toolkit/input/input_facade.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector2;
using Engine::Vector3;
using testing::ElementsAre;

namespace {

constexpr Vector3 still{0, 0, 0}, upwards{0, 0, 1}, rightwards{1, 0, 0};
// The first step from standing reaches only 35 percent of full speed, so speed is measured after
// this many steps of steady input.
constexpr int untilFullSpeed = 10;

struct RunningTest : MatchTest {
    Figure& hero = Add(TeamId::TeamA, HeroPosition, Vector3(0, 0, -2));

    // Sets the direction anew before each step, which also counts as the fresh input that a hero
    // needs after a lock. The result is the straight distance between start and end, so it is
    // shorter than the way covered when the hero runs a curve.
    float RunFor(int count, Vector3 direction)  // returns how far the hero got
    {
        Vector3 start = hero.Position();
        for (; count > 0; --count) {
            hero.InputController().SetDirection(direction);
            RunSteps(1);
        }
        return glm::distance(start, hero.Position());
    }
    // Lets the hero settle at its speed first, then measures a single step. A step lasts 1/60
    // second, so distance times 60 gives units per second.
    float SpeedOf(Vector3 direction)
    {
        RunFor(untilFullSpeed, direction);
        return RunFor(1, direction) * 60;
    }
};

// Steers the hero by touches instead of by its controller directly, so that the whole way from the
// screen to the figure is tested.
struct FingerTest : RunningTest {
    FingerTest()
    {
        world.screen.Resize({600, 1200});
        Get<InputFacade>().AssignController(hero.InputController());
        Step();
    }
    // Drags are given relative to the point (300, 300). A test must therefore begin with a zero
    // drag, which puts the finger down there and becomes the origin that later drags are measured
    // from.
    void Touch(Vector2 drag, bool isHeld = true)
    {
        world.input.Report(1, Vector2(300, 300) + drag, isHeld);
        Step();
    }
};

TEST_F(FingerTest, TurnsAndMovesTheHeroInTheSameFrame)
{
    Touch({0, 0});
    EXPECT_EQ(hero.Position(), Vector3(0, 0, -2)) << "a tap moves nobody";

    Touch({80, 0});
    EXPECT_TRUE(hero.IsMoving().Value());
    EXPECT_GT(glm::distance(hero.Position(), Vector3(0, 0, -2)), 0.01f);
    float toTheRight = hero.FacingDirection().x;
    // The hero looked along z before, so the x of its facing is the sine of the angle turned. One
    // frame covers 13/60 of the quarter turn: 0.340 radians, which gives about 0.334.
    EXPECT_NEAR(toTheRight, std::sin(1.5708f * 13 / 60), 1e-3f);

    for (int frame = 0; frame < 60; ++frame) {
        Step();  // the finger rests
        EXPECT_GE(hero.FacingDirection().x, toTheRight - 1e-6f) << "the hero must never turn back";
        toTheRight = hero.FacingDirection().x;
    }
    EXPECT_NEAR(toTheRight, 1, 1e-5f);

    Touch({80, 0}, false);
    // The place is taken after the frame in which the finger was lifted, so the ten steps below
    // would reveal any sliding on.
    Vector3 place = hero.Position();
    EXPECT_FALSE(hero.IsMoving().Value());
    Step(10);
    EXPECT_EQ(hero.Position(), place);
    EXPECT_NEAR(hero.FacingDirection().x, 1, 1e-5f) << "the hero must stay as it stopped";
}

TEST_F(FingerTest, CanChangeItsMindAtAnyTime)
{
    Touch({0, 0});
    for (int reversal = 0; reversal < 6; ++reversal) {
        float side = reversal % 2 ? 1 : -1;
        // Multiplying by the side makes the value grow towards 1 in both directions. After the
        // first reversal it starts near -1, since the hero still looks the other way.
        float before = hero.FacingDirection().x * side;
        for (int frame = 0; frame < 12; ++frame) {
            // The target lies almost exactly behind the hero, and the sideways tremble of one unit
            // moves it across that line in every frame. A hero that chose the shorter way afresh
            // each time would swing to and fro instead of turning.
            Touch({side * 200, frame % 2 ? 1 : -1});  // and trembles
            float now = hero.FacingDirection().x * side;
            EXPECT_GT(now, before - 1e-3f) << "the hero must keep turning the same way";
            before = now;
        }
        EXPECT_GT(before, 0.95f);
    }
    // Three runs to the left and three to the right nearly cancel out.
    EXPECT_LT(std::abs(hero.Position().x), 1);
}

TEST_F(RunningTest, IsAsFastAsItsInputIsFar)
{
    float full = hero.GetMoveVelocity();
    EXPECT_NEAR(RunFor(1, upwards) * 60, full * 0.35f, 1e-3f) << "the first step is seen at once";
    struct {
        Vector3 input;
        float share;
    } cases[] = {{{0, 0, 1}, 1}, {{0, 0, 400}, 1}, {{0, 0, 0.5f}, 0.25f}, {{0, 0, 0.1f}, 0.01f}, {{0, 0, 0.05f}, 0}};
    for (auto& [input, share] : cases) {
        EXPECT_NEAR(SpeedOf(input), full * share, 1e-3f) << input.z;
        EXPECT_EQ(hero.IsMoving().Value(), share > 0) << input.z;
        EXPECT_EQ(hero.LastCoveredDistance() > 0, share > 0) << input.z;
    }
}

TEST_F(RunningTest, NeverGoesSidewaysUnlessItFacesSomethingElse)
{
    hero.InputController().SetDirection(rightwards);  // once: nobody steers the hero after that
    RunSteps(90);
    Vector3 place = hero.Position();
    RunSteps(1);
    // A dot product of 1 between the unit vector of the last step and the facing means that the
    // hero moved exactly the way it looks.
    EXPECT_NEAR(glm::dot(glm::normalize(hero.Position() - place), hero.FacingDirection()), 1, 1e-3f);
    EXPECT_NEAR(hero.FacingDirection().x, 1, 1e-3f);

    auto& ball = Get<BallsFacade>().CreateBall({-5, 0, 9});
    hero.SetPose({{0, 0, 0}, upwards});
    // With the focus lock the hero looks at its target, whatever direction it runs in. The hero
    // stands at the origin here, so the normalized position of the ball is also the direction to
    // it.
    hero.InputController().SetFocusLock(true);
    hero.SetFocusTarget(&ball);
    RunFor(60, still);
    EXPECT_NEAR(glm::dot(hero.FacingDirection(), glm::normalize(ball.Position())), 1, 1e-3f) << "the hero must also turn while standing";
    RunFor(30, rightwards);
    EXPECT_GT(hero.Position().x, 1);
    EXPECT_NEAR(hero.Position().z, 0, 1e-4f);
    // The hero has run to the right, yet it still looks to the left, where the ball is.
    EXPECT_LT(hero.FacingDirection().x, 0);

    Vector3 facing = hero.FacingDirection();
    hero.AddStun(CharacterStunData::TackleId, 0.5);
    RunFor(20, rightwards);
    // Mirroring the position moves the ball to quite another direction as seen from the hero, so
    // an unchanged facing proves that it does not turn. The 25 steps here fit into the stun of 30
    // steps.
    hero.SetPose({-hero.Position(), facing});
    RunFor(5, rightwards);
    EXPECT_EQ(hero.FacingDirection(), facing) << "a hero on the ground must not turn";

    // The focus target vanishes while the lock stays on. The stun ends within these 20 steps, and
    // the hero then runs to the right without turning that way.
    Get<BallsFacade>().DestroyAllBalls();
    RunFor(20, rightwards);
    EXPECT_NEAR(glm::dot(hero.FacingDirection(), facing), 1, 1e-4f);
}

TEST_F(RunningTest, WaitsForTheEndOfLocksAndStuns)
{
    // Three limits of 12, 30 and 18 steps overlap. Each removal is noted one step after its last
    // blocked step, hence 13, 31 and 19 below.
    hero.AddMoveLock("pressing", 0.2);
    hero.AddStun(CharacterStunData::TackleId, 0.5);
    hero.AddStun(CharacterStunData::FrozenId, 0.3);
    std::vector<int> steps;
    // Notes the number of the current step since the start. Rounding is needed because the time is
    // a floating point number and may lie slightly beside a whole step.
    auto note = [&, begin = this->steps.Now()] { steps.push_back(static_cast<int>(std::lround((this->steps.Now() - begin) * 60))); };
    hero.Model().Stuns.SubscribeRemove(note);
    hero.MoveLocks().SubscribeRemove(note);
    hero.HasStun().Subscribe(note);
    // The frozen stun takes precedence although it was added later and ends sooner. Once it is
    // gone, the tackle is reported again.
    EXPECT_EQ(hero.Model().GetBestStunCase(), CharacterStunData::FrozenId);
    EXPECT_EQ(RunFor(25, upwards), 0);
    EXPECT_EQ(hero.Model().GetBestStunCase(), CharacterStunData::TackleId);
    EXPECT_NEAR(hero.GetStunTimeLeft(), 0.5 - 25 / 60.0, 1e-6);
    EXPECT_EQ(RunFor(5, upwards), 0) << "the last step of the stun still counts";
    EXPECT_GT(RunFor(1, upwards), 0);
    // The move lock ends at 13 and the frozen stun at 19. At 31 both the removal of the last stun
    // and the change of HasStun are reported, and in this same step the hero already moves.
    EXPECT_THAT(steps, ElementsAre(13, 19, 31, 31));
    EXPECT_EQ(hero.Model().GetBestStunCase(), "");
}

TEST_F(RunningTest, StaysStillAfterALockUntilTheNextInput)
{
    RunFor(10, upwards);
    hero.Lock(GoalLockKey);
    // Locks with the same key are counted, so the hero is free only after as many unlocks.
    hero.Lock(GoalLockKey);
    EXPECT_EQ(RunFor(5, upwards), 0);
    hero.Unlock(GoalLockKey);
    EXPECT_EQ(RunFor(5, upwards), 0);
    hero.Unlock(GoalLockKey);
    // Plain steps are used here because RunFor would set a direction, and that alone would start
    // the hero again.
    RunSteps(5);
    EXPECT_FALSE(hero.IsMoving().Value());
    EXPECT_GT(RunFor(5, upwards), 0);
}

TEST_F(RunningTest, IsFasterForATime)
{
    auto& boosts = Get<IngameBoostsFacade>();
    float plain = hero.GetMoveVelocity();
    boosts.AddBoost(TeamId::TeamB, BoostType::SpeedBonus);
    // A boost of the other team leaves the hero's speed as it was.
    EXPECT_EQ(hero.GetMoveVelocity(), plain);
    boosts.AddBoost(TeamId::TeamA, BoostType::SpeedBonus);
    boosts.AddBoost(TeamId::TeamA, BoostType::SpeedBonus);
    float always = boosts.FindBoost(TeamId::TeamA, BoostType::SpeedBonus)->ValueOne;
    EXPECT_FLOAT_EQ(hero.GetMoveVelocity(), plain * always) << "the boost applies at once, and only once";
    // Entering the match again while the boost is active must not multiply the speed a second
    // time.
    match.OnEnterToIngame.Fire();
    EXPECT_FLOAT_EQ(hero.GetMoveVelocity(), plain * always);

    boosts.AddBoost(TeamId::TeamA, BoostType::QuickRecovery);
    float afterStun = boosts.FindBoost(TeamId::TeamA, BoostType::QuickRecovery)->ValueTwo;
    // Taken anew so that it includes the speed bonus. The factors after the stuns come on top of
    // it.
    plain = hero.GetMoveVelocity();
    hero.AddStun(CharacterStunData::TackleId, 2);
    // A stun of 2 seconds would last 120 steps. It is over after 62, and the speed-up that follows
    // has begun.
    RunSteps(62);
    EXPECT_FALSE(hero.HasStun().Value()) << "the boost must shorten the stun";
    EXPECT_FLOAT_EQ(hero.GetMoveVelocity(), plain * afterStun);
    hero.AddStun(CharacterStunData::TackleId, 1);
    RunSteps(60);
    EXPECT_FLOAT_EQ(hero.GetMoveVelocity(), plain * afterStun * afterStun) << "the speed-ups after both stuns apply together";
    // Long enough for both speed-ups to run out, which leaves the speed with the bonus alone.
    RunSteps(130);
    EXPECT_FLOAT_EQ(hero.GetMoveVelocity(), plain);
}

// A selected hero without the ball runs a fifth faster. The rival is selected too and gains
// nothing, and the hero loses the gain once it has the ball.
TEST_F(RunningTest, CatchesUpWithTheBallWhileThePlayerSteersIt)
{
    auto& rival = Add(TeamId::TeamB, HeroPosition);
    float plain = hero.GetMoveVelocity();
    hero.SetSelected(true);
    rival.SetSelected(true);
    RunSteps(1);
    EXPECT_FLOAT_EQ(hero.GetMoveVelocity(), plain * 1.2f);
    EXPECT_FLOAT_EQ(rival.GetMoveVelocity(), plain);
    hero.TakeControlOverBall(Get<BallsFacade>().CreateBall({0, 0, 0}));
    RunSteps(1);
    EXPECT_FLOAT_EQ(hero.GetMoveVelocity(), plain);
}

TEST_F(RunningTest, TiresWithTheBallAndRecovers)
{
    auto& ball = Get<BallsFacade>().CreateBall({0, 0, 0});
    float plain = hero.GetMoveVelocity();
    hero.OverrideMaxVigorDuration(3);
    hero.TakeControlOverBall(ball);
    // The direction turns by a tenth of a radian per step, so a full circle takes about 63 steps
    // and the hero does not run into the edge of the pitch.
    auto runInACircle = [&](int count) {
        for (int i = 0; i < count; ++i) RunFor(1, {std::sin(float(i) / 10), 0, std::cos(float(i) / 10)});
    };
    // The vigor must run out between step 118 and step 134 of running with the ball. After that
    // the hero has 40 percent of its speed, until half a second of standing restores it.
    runInACircle(118);
    EXPECT_TRUE(hero.Model().VigorData.HasVigor.Value());
    runInACircle(16);
    EXPECT_FALSE(hero.Model().VigorData.HasVigor.Value());
    EXPECT_FLOAT_EQ(hero.GetMoveVelocity(), plain * 0.4f);
    RunFor(30, still);
    EXPECT_NEAR(hero.Model().VigorData.VigorLeft.Value(), 1, 1e-3f);
    EXPECT_FLOAT_EQ(hero.GetMoveVelocity(), plain);

    auto data = hero.CreateData().Value();
    auto stronger = *data.InitData;
    stronger.DefaultStatistics.Stamina.Value = 99;
    data.InitData = &stronger;
    // A new actor id makes the hero start over with the given data, as in a new match.
    data.ActorId = Get<IngameCharactersFacade>().NewActorId();
    hero.SetCreateData(data);
    EXPECT_FLOAT_EQ(hero.Model().VigorData.VigorLeft.Value(), 11) << "rested, and with the stamina of the new data";
}

TEST_F(RunningTest, IsPushedAwayAndCannotRunMeanwhile)
{
    // The pushes add up: 4 * 0.3 + 2 * 0.15 = 1.5 units to the right. The longer one lasts 18
    // steps, and during these the upward input has no effect, so z stays exactly -2.
    hero.Push({.Velocity = 4, .Direction = {1, 0}, .LeftDuration = 0.3f});
    hero.Push({.Velocity = 2, .Direction = {1, 0}, .LeftDuration = 0.15f});
    RunFor(18, upwards);
    EXPECT_NEAR(hero.Position().x, 1.5f, 0.1f);
    EXPECT_EQ(hero.Position().z, -2);
    RunFor(20, upwards);
    EXPECT_GT(hero.Position().z, -1.5f);

    auto& keeper = Add(TeamId::TeamA, {CharacterRole::Goalkeeper, CharacterSide::Center});
    Vector3 place = keeper.Position();
    // A goalkeeper is not moved by pushes, but it still runs when its own input tells it to.
    keeper.Push({.Velocity = 4, .Direction = {1, 0}, .LeftDuration = 0.3f});
    RunSteps(20);
    EXPECT_EQ(keeper.Position(), place);
    keeper.InputController().SetDirection(rightwards);
    RunSteps(20);
    EXPECT_GT(keeper.Position().x, 0.5f);
}

TEST_F(RunningTest, LetsOthersThroughWhileItIsDown)
{
    auto& rival = Add(TeamId::TeamB, HeroPosition, Vector3(0, 0, -1));
    // Starts the hero below the rival, which stands at z = -1, and tells whether it got past
    // within 40 steps.
    auto runsThrough = [&] {
        hero.SetPose({{0, 0, -2}, upwards});
        RunFor(40, upwards);
        return hero.Position().z > -0.6f;
    };
    EXPECT_FALSE(runsThrough());
    // The stun lasts only 6 of the 40 steps, so for most of the run it is the fall alone that lets
    // the hero through.
    rival.AddStun(CharacterStunData::TackleId, 0.1);
    rival.DoFall();
    EXPECT_TRUE(runsThrough()) << "the stun is over, but the rival still lies there";
    // Takes the hero aside before the rival gets up, so that the two bodies do not overlap at that
    // moment.
    hero.SetPose({{3, 0, -2}, upwards});
    rival.StopFall();
    EXPECT_FALSE(runsThrough());
}

TEST_F(RunningTest, GetsOutOfGoalsAndCorners)
{
    auto& keeper = Add(TeamId::TeamA, {CharacterRole::Goalkeeper, CharacterSide::Center});
    for (auto* figure : {&hero, &keeper})
        for (Vector3 place : {Vector3(0, 0, 11.9f), Vector3(1.7f, 0, 11.8f), Vector3(-1.5f, 0, -12.4f), Vector3(5.9f, 0, 11.9f)}) {
            figure->SetPose({place, upwards});
            RunSteps(60);
            for (int step = 0; step < 300; ++step) {
                // The direction is computed anew in each step because sliding along posts and
                // walls changes the way to the target. Its length is the remaining distance, so
                // within one unit the figure slows down with the square of that distance, hence
                // the wide limit below.
                figure->InputController().SetDirection(Vector3(2, 0, 0) - figure->Position());
                RunSteps(1);
            }
            EXPECT_LT(glm::distance(figure->Position(), Vector3(2, 0, 0)), 0.6f) << place.x << " " << place.z;
        }
}

TEST_F(RunningTest, HasLessDiversityTheSteadierItIs)
{
    // After a quarter of a second the value is still 1, after a full second of the same direction
    // it is 0.7, and standing still brings it to 0.5.
    RunFor(15, -upwards);
    EXPECT_EQ(hero.MoveDiversity(), 1);
    RunFor(15 * 3, -upwards);
    EXPECT_NEAR(hero.MoveDiversity(), 0.7f, 1e-5f);
    RunFor(15, still);
    EXPECT_EQ(hero.MoveDiversity(), 0.5f);
}

TEST_F(RunningTest, IsRememberedForASecond)
{
    auto& characters = Get<IngameCharactersFacade>();
    // The time counts from one second ago, which is 0, to the present, which is 1.
    auto heightAt = [&](float time) { return characters.GetCharacterPose(hero, time).Position.z; };
    EXPECT_EQ(heightAt(0), -2) << "only the current place is known yet";
    std::vector<float> path;
    for (int i = 0; i < 20; ++i) {
        RunFor(6, upwards);
        path.push_back(hero.Position().z);
    }
    RunFor(3, upwards);
    // Places are kept every 6 steps, and now is step 123. Time 0 means step 63, and the oldest
    // place kept since then is path[10] from step 66. Time 0.55 is step 96, which is path[15], and
    // 0.95 is step 120, which is path[19].
    EXPECT_EQ(heightAt(0), path[10]);
    EXPECT_EQ(heightAt(0.55f), path[15]);
    EXPECT_EQ(heightAt(0.95f), path[19]);
    EXPECT_EQ(heightAt(1), hero.Position().z);

    auto data = hero.CreateData().Value();
    data.ActorId = characters.NewActorId();
    hero.SetCreateData(data);
    EXPECT_EQ(heightAt(0), hero.Position().z) << "a new match forgets the former places";
}

// The points form three sides of a rectangle on the ground. The height of 5 in the second one must
// not matter.
struct PathRunTest : RunningTest {
    std::vector<Vector3> path{{2, 0, -2}, {2, 5, 1}, {0, 0, 1}};

    // Gives the hero its own data with another actor id, which restarts it as a new match does.
    void Renew()
    {
        auto data = hero.CreateData().Value();
        data.ActorId = Get<IngameCharactersFacade>().NewActorId();
        hero.SetCreateData(data);
    }
};

TEST_F(PathRunTest, LeadsOverAllPointsThroughOthersAndDespiteALock)
{
    Add(TeamId::TeamB, HeroPosition, Vector3(1, 0, -2));
    hero.Lock(FinishLockKey);
    auto run = hero.RunOnPathAsync(path);
    float farthest = 0;
    int steps = 0;
    // The limit of ten seconds lets the test fail instead of hanging if the run gets stuck.
    for (; !run.IsCompleted() && steps < 600; ++steps) {
        RunSteps(1);
        farthest = std::max(farthest, hero.Position().x);
    }
    EXPECT_TRUE(run.await_resume());
    EXPECT_NEAR(farthest, 2, 0.1f);
    // The legs are 2, 3 and 2 units long. The hero cuts corners and stops just before the end,
    // which makes the way 0.6 shorter: 6.4 units at full speed.
    EXPECT_NEAR(static_cast<float>(steps) / 60, (2 + 3 + 2 - 0.6f) / hero.GetMoveVelocity(), 0.1f);
    EXPECT_LT(glm::distance(hero.Position(), path.back()), 0.2f);
    EXPECT_FALSE(hero.IsMoving().Value());

    hero.Unlock(FinishLockKey);
    EXPECT_GT(RunFor(10, rightwards), 0) << "the hero must obey the input again";
    EXPECT_TRUE(hero.RunOnPathAsync({}).IsCompleted());
}

TEST_F(PathRunTest, EndsWhenTheMatchRestartsOrTheHeroLeaves)
{
    // Each event must end the run at once with the result false. The first two also put the hero
    // back to its initial pose, while a hero that leaves stays where it was.
    struct {
        const char* what;
        std::function<void()> happens;
        bool isBackAtItsPlace;
    } cases[] = {{"a new match", [&] { Renew(); }, true},
                 {"a kick-off", [&] { hero.Reset(); }, true},
                 {"the hero leaves", [&] { hero.SetEnable(false); }, false}};
    for (auto& [what, happens, isBackAtItsPlace] : cases) {
        SCOPED_TRACE(what);
        hero.SetEnable(true);
        hero.SetPose({{0, 0, -2}, upwards});
        auto run = hero.RunOnPathAsync(path);
        RunSteps(50);
        EXPECT_FALSE(run.IsCompleted());
        happens();
        // The result may only be read from a completed task, so the test stops here otherwise.
        ASSERT_TRUE(run.IsCompleted());
        EXPECT_FALSE(run.await_resume());
        EXPECT_FALSE(hero.IsMoving().Value());
        Vector3 place = hero.Position();
        EXPECT_EQ(place == hero.InitialPose().Position, isBackAtItsPlace);
        RunSteps(10);
        EXPECT_EQ(hero.Position(), place);
    }
    hero.SetEnable(true);
    // A second run replaces the first, which ends immediately with false, while the second goes on
    // to its end.
    auto first = hero.RunOnPathAsync(path), second = hero.RunOnPathAsync({{-3, 0, 0}, {-3, 0, 3}});
    ASSERT_TRUE(first.IsCompleted());
    EXPECT_FALSE(first.await_resume());
    RunSteps(200);
    ASSERT_TRUE(second.IsCompleted());
    EXPECT_TRUE(second.await_resume());
    EXPECT_NEAR(hero.Position().x, -3, 0.2f);
}

// Starts the next run from within the completion of the former one, and disables and enables the
// figure in between. The loop ends only when a run yields false.
struct Parade : Engine::TaskOwner {
    // The path is taken by value because the coroutine goes on using it after the caller's
    // argument is gone.
    Engine::Task<> Lead(MatchTest::Figure& figure, std::vector<Vector3> path)
    {
        while (co_await figure.RunOnPathAsync(path)) {
            figure.SetEnable(false);  // in the middle of the figure's step
            figure.SetEnable(true);
            ++rounds;
        }
        isOver = true;
    }
    int rounds = 0;
    bool isOver = false;
};

TEST_F(PathRunTest, MayRestartAtItsEndAndEndsWithThePitch)
{
    Parade parade;
    auto leading = parade.Lead(hero, path);
    RunSteps(400);
    EXPECT_GT(parade.rounds, 1);
    Finish(world.scenes.Unload("Field"));
    // Unloading the scene must not resume the loop with false, as the figure it would go on with
    // has left the pitch.
    EXPECT_FALSE(parade.isOver);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(PathRunTest, CannotRestartWhileTheHeroLeaves)
{
    struct Stubborn : Engine::TaskOwner {
        Engine::Task<> Lead(Figure& figure, std::vector<Vector3> path)
        {
            // Tries again after each failure, at most three times. If a run on a disabled figure
            // waited instead of failing at once, this loop would stay suspended.
            while (!co_await figure.RunOnPathAsync(path) && ++attempts < 3) {
            }
        }
        int attempts = 0;
    } stubborn;
    auto& ball = Get<BallsFacade>().CreateBall({0, 0, -1});
    hero.TakeControlOverBall(ball);
    // Grabs the ball again the moment the hero loses it, which happens in the middle of
    // SetEnable(false).
    hero.HasBall().Subscribe([&](const bool& hasBall) {
        if (!hasBall) hero.TakeControlOverBall(ball);
    });
    auto leading = stubborn.Lead(hero, path);
    RunSteps(10);
    hero.SetEnable(false);
    EXPECT_TRUE(leading.IsCompleted()) << "a figure that has left would never arrive";
    EXPECT_FALSE(hero.HasBall().Value() || ball.HasOwner().Value()) << "nobody could get the ball from a figure that has left";
}

TEST_F(RunningTest, ResetsThePositionWhenTheBodyFails)
{
    // Fails whenever the figure tells its body whether it has fallen, so that Reset and SetEnable
    // are interrupted halfway.
    struct : NoCharacterBody {
        void SetFallen(bool) override { throw std::runtime_error("a body fails"); }
    } body;
    hero.SetBody(&body);
    hero.IsMoving().Subscribe([] { throw std::runtime_error("a listener fails"); });
    RunFor(30, upwards);
    Engine::Guarded([&] { hero.Reset(); });
    EXPECT_EQ(hero.Position(), hero.InitialPose().Position) << "otherwise there is no kick-off";

    hero.TakeControlOverBall(Get<BallsFacade>().CreateBall(hero.BallCatchingPosition()));
    auto run = hero.RunOnPathAsync({{2, 0, 2}});
    RunSteps(10);
    Engine::Guarded([&] { hero.SetEnable(false); });
    EXPECT_TRUE(run.IsCompleted());
    EXPECT_FALSE(hero.HasBall().Value());
    // The body is a local variable and ends before the fixture does, so the hero must let go of it
    // here.
    hero.SetBody(nullptr);
    complaints.clear();
}

TEST_F(RunningTest, ContinuesWhenASubscriberFails)
{
    auto fail = [] { throw std::runtime_error("a listener fails"); };
    hero.Model().Stuns.SubscribeRemove(fail);
    hero.AddStun(CharacterStunData::TackleId, 0.1);
    RunSteps(10);
    EXPECT_FALSE(hero.HasStun().Value());

    hero.IsLocked().Subscribe(fail);
    // The listener throws while the lock is being set, yet the lock must hold and the later unlock
    // must release it.
    Engine::Guarded([&] { hero.Lock(GoalLockKey); });
    EXPECT_EQ(RunFor(5, upwards), 0);
    Engine::Guarded([&] { hero.Unlock(GoalLockKey); });
    EXPECT_GT(RunFor(5, upwards), 0);

    hero.ReceiveBallTime().Subscribe(fail);
    auto& ball = Get<BallsFacade>().CreateBall(hero.BallCatchingPosition());
    RunSteps(1);
    EXPECT_TRUE(ball.HasOwner().Value());
    EXPECT_TRUE(hero.HasBall().Value()) << "otherwise nobody could ever kick the ball";

    hero.Model().VigorData.VigorLeft.Subscribe(fail);
    auto run = hero.RunOnPathAsync({{2, 0, 2}});
    RunSteps(120);
    EXPECT_TRUE(run.IsCompleted());
    complaints.clear();
}

// Ten figures do random things for five minutes.
struct RandomPlayTest : RunningTest {
    // The fixed seed makes a failure repeatable, so the step in the message can be reached again.
    Engine::Random random{5};
    const std::vector<Figure*> figures = MakeAll();
    PitchFacade& pitch = Get<PitchFacade>();

    // Adds a figure for every member of both teams, except for the place that the hero of the base
    // fixture already takes.
    std::vector<Figure*> MakeAll()
    {
        std::vector<Figure*> all{&hero};
        for (auto& team : match.data->TeamsData)
            for (auto& member : team.Characters)
                if (team.TeamId != TeamId::TeamA || member.Position != HeroPosition) all.push_back(&Add(team.TeamId, member.Position));
        return all;
    }
    // Three in ten inputs are shorter than 1 and give reduced speed or none. The others are far
    // beyond full speed.
    Vector3 AnyDirection()
    {
        float angle = random.Between(0, 6.2832f), length = random.Value() < 0.3f ? random.Value() : 300;
        return Vector3(std::sin(angle), 0, std::cos(angle)) * length;
    }
    // Ten of 400 numbers lead to a deed, so each figure does one about every 40 steps. Otherwise
    // there is a chance of one in twenty for a new direction. Unlocking has two cases against one
    // for locking, so that locks do not pile up.
    void DoAnything(Figure& figure)
    {
        auto& input = figure.InputController();
        switch (random.Below(0, 400)) {
        case 0:
            return figure.AddStun(CharacterStunData::TackleId, random.Between(0, 2));
        case 1:
            return figure.AddMoveLock("pressing", random.Between(0, 1));
        case 2:
            return figure.Push({.Velocity = random.Between(0, 9), .Direction = {0, 1}, .LeftDuration = 0.3f});
        case 3:
            return figure.SetEnable(random.Value() < 0.8f);
        case 4:
            return input.SetFocusLock(!input.FocusLock().Value());
        case 5:
            return figure.Lock(GoalLockKey);
        case 6:
        case 7:
            return figure.Unlock(GoalLockKey);
        case 8:
            return figure.RunOnPathAsync({pitch.ClampToPitch(AnyDirection(), 0.5f), {0, 0, 0}}).Forget();
        case 9:
            return random.Value() < 0.1f ? figure.Reset() : void();
        default:
            if (random.Value() < 0.05f) input.SetDirection(AnyDirection());
        }
    }
};

TEST_F(RandomPlayTest, KeepsAllFiguresOnThePitchAndAbleToRun)
{
    // Figures may enter the nets, so the limit in depth is larger by the depth of a net. The check
    // uses absolute values because the pitch is symmetric about its centre.
    auto most = pitch.GetMax() + Vector2(0, pitch.Settings().NetDepth) - 0.27f;
    for (int step = 0; step < 60 * 300; ++step) {
        for (auto* figure : figures) DoAnything(*figure);
        RunSteps(1);
        for (auto* figure : figures) {
            auto place = glm::abs(Physics::OnGround(figure->Position()));
            ASSERT_TRUE(place.x <= most.x && place.y <= most.y) << place.x << " " << place.y << " in step " << step;
            ASSERT_NEAR(glm::length(figure->FacingDirection()), 1, 1e-4f);
        }
    }
    for (auto* figure : figures) {
        figure->SetEnable(true);
        while (figure->IsLocked().Value()) figure->Unlock(GoalLockKey);
        figure->InputController().SetFocusLock(false);
        figure->InputController().SetDirection(still);
    }
    // Ten seconds outlast the longest stun of 2 seconds and the longest move lock of 1 second, and
    // leave time for runs on paths to end.
    RunSteps(600);
    for (auto* figure : figures) {
        EXPECT_FALSE(figure->HasStun().Value() || figure->MoveLocks().Count() > 0);
        EXPECT_FALSE(figure->IsMoving().Value());
    }
}

}  // namespace
