/*
 * Lets a hero shoot and pass in a simulated match and checks that what was decided at the kick is
 * what later happens in the goal. The base fixture places the hero before the goal of the other
 * team, adds a keeper and counts shots, goals and saves through subscriptions. Tests set up skills
 * and charge, give the hero a fresh ball, fire its action, look up the record of the shot and then
 * run steps until the ball has arrived. Further fixtures ask for chances directly, aim with a
 * finger on the screen, or play on from a pass. Super shots stop the clock while their effect
 * runs, so several tests hold that effect open and interrupt it.
 */
#include "engine/window/input.h"
#include "engine/window/screen.h"
#include "match/kicks/kick_facade.h"
#include "match/kicks/super_shot/super_shots_facade.h"
#include "match/pitch/goals/ingame_goals_facade.h"
#include "tests/support/match_test.h"
#include "toolkit/input/input_facade.h"
#include "toolkit/math/vectors.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

constexpr CharacterPosition keeperPosition{CharacterRole::Goalkeeper, CharacterSide::Center};
constexpr CharacterPosition midfielder{CharacterRole::Midfielder, CharacterSide::Left};

// The counters below are raised by subscriptions made once in the constructor, so a test that
// shoots repeatedly has to clear them itself.
struct ShotsTest : MatchTest {
    KickFacade& kicks = Get<KickFacade>();
    BallsFacade& balls = Get<BallsFacade>();
    IngameGoalsFacade& goals = Get<IngameGoalsFacade>();
    SuperShotsFacade& superShots = Get<SuperShotsFacade>();
    IngameGoalFacade& goal = goals.GetGoalForTeam(TeamId::TeamB);
    Figure& hero = Add(TeamId::TeamA, HeroPosition, Vector3(0, 0, 6));
    Figure& keeper = Add(TeamId::TeamB, keeperPosition);
    int scored = 0, saved = 0, shot = 0;

    ShotsTest()
    {
        for (auto& one : goals.AllGoals()) one.OnGoalScored().Subscribe([this] { ++scored; });
        kicks.OnShot().Subscribe([this] { ++shot; });
        // The comparison adds 1 for each kick by the keeper, so a save is recognized by the keeper
        // kicking the ball. Later kicks by the keeper count as well.
        kicks.OnKick().Subscribe([this](const KickData& kick) { saved += kick.KickCharacterId == keeper.ActorId(); });
    }
    // Destroys the former balls first, so references to them from earlier calls must not be used
    // any more. The step at the end lets the figure take notice of its new ball.
    IngameBallFacade& GiveBall(Figure& figure)
    {
        balls.DestroyAllBalls();
        auto& ball = balls.CreateBall(figure.Position() + figure.FacingDirection() * 0.65f);
        figure.TakeControlOverBall(ball);
        RunSteps(1);
        return ball;
    }
    // Points at the target for one step, lets go and fires. The kick is decided within FireAction
    // unless a stage delays it, so its record can be looked up right after this call. Aimed at a
    // mate, the same input makes a pass.
    void Shoot(Figure& figure, Vector3 aimed)
    {
        figure.InputController().SetDirection(aimed - figure.Position());
        RunSteps(1);
        figure.InputController().SetDirection(Vector3(0));
        figure.InputController().FireAction();
    }
};

// Wherever a shot comes from, and however the ball lies: it ends as was decided when the ball was kicked.
TEST_F(ShotsTest, EndAsDecidedAtTheKick)
{
    // Index 0 is the first cup, where a shot after a miss is sure to score. Any help of that kind
    // would distort the balance of goals and saves here.
    match.tournamentIndex = 5;
    match.skills["super_shot"] = std::make_shared<Talents::AbilitySettings>();
    // Keeps the points needed for the next super shot from growing after each use.
    match.superShotRequiredPointsAfterUseMultiplier = 1;
    match.OnEnterToIngame.Fire();
    auto& state = static_cast<App::StandIns::IngameMatchFacade&>(Get<IIngameStateFacade>());
    int goalsGiven = 0, saves = 0;
    auto& random = steps.Random();
    for (int i = 0; i < 1000; ++i) {
        // Seeding with the number of the round makes each round independent of the former ones, so
        // a failing one can be repeated by its number alone.
        random.Seed(static_cast<std::uint64_t>(i));
        Vector3 place(random.Between(-5.7f, 5.7f), 0, random.Between(4, 11.7f));
        if (std::abs(place.x) < 2.2f) place.z = std::min(place.z, 10.7f);  // in front of the keeper's zone
        goal.ChangeSize(random.Between(0.7f, 1.4f));
        bool isSuper = i % 10 == 0;
        hero.SetSelected(isSuper);
        // Half of the largest integer fills the charge by far and still leaves room for adding to
        // it.
        if (isSuper) superShots.GetSuperShotFacadeForTeam(TeamId::TeamA).UpdateProgress(std::numeric_limits<int>::max() / 2);
        hero.SetPose({place, DirectionTo(place, goal.Position())});
        GiveBall(hero);
        scored = saved = shot = 0;
        Shoot(hero, goal.Targets()[random.Between(0, 1) < 0.5f ? 0 : 1]->Position());
        // Some places are too far away for a shot. Such a round proves nothing and is left out.
        if (shot == 0) continue;  // out of the hero's range
        auto* order = kicks.TryGetShotToSave(goal.GoalId());
        ASSERT_NE(order, nullptr);
        // Read now, before the ball moves, because this is the decision that the outcome is
        // compared with.
        bool isSaved = order->Save;
        EXPECT_FALSE(isSuper && isSaved);
        (isSaved ? saves : goalsGiven) += 1;
        for (int steps = 0; steps < 180 && scored + saved == 0; ++steps) RunSteps(1);
        // Must be taken before the further steps, in which the keeper may kick the ball again and
        // raise the counter after a goal.
        bool wasSaved = saved > 0;
        RunSteps(60);
        state.scored.Fire(TeamId::TeamA);  // so that the hero gets no help after misses
        // Comparing the count with a truth value also catches a goal that is counted twice.
        EXPECT_EQ(scored, !isSaved) << i << ": from " << place.x << ", " << place.z << " to " << order->ShotData.DestinationPosition.x;
        EXPECT_EQ(wasSaved, isSaved) << i;
        EXPECT_EQ(kicks.TryGetShotToSave(goal.GoalId()), nullptr) << "the keeper has nothing to do any more";
    }
    // Ensures that both outcomes really occurred often, as otherwise the comparisons above could
    // pass without testing one of them.
    EXPECT_GT(goalsGiven, 200);
    EXPECT_GT(saves, 200);
}

// Asks the kick facade about shots described by hand, without going through the hero's input.
struct JudgingTest : ShotsTest {
    // Also moves the hero to the given place. After several calls it stands where the last one put
    // it, and the balls in CountSaves are created there.
    ShotData Shot(Vector3 from, ShotType type = ShotType::Default)
    {
        hero.SetPose({from, DirectionTo(from, goal.Position())});
        ShotData data{{.KickCharacterId = hero.ActorId(), .KickTeamId = TeamId::TeamA}, goal.Position(), from};
        data.TargetId = goal.GetKickableTarget().TargetId();
        data.ShotType = type;
        return data;
    }
    float Chance(Vector3 from, ShotType type = ShotType::Default) { return kicks.GetShotChance(Shot(from, type)); }
    // How many of a hundred such shots the keeper is told to save.
    int CountSaves(ShotData data)
    {
        int saves = 0;
        for (int i = 0; i < 100; ++i) {
            // Each shot gets its own ball, and destroying it at the end clears the way for the
            // next order.
            data.Ball = balls.CreateBall(hero.Position());
            kicks.Shoot(data);
            saves += kicks.TryGetShotToSave(goal.GoalId())->Save;
            balls.DestroyAllBalls();
        }
        return saves;
    }
};

TEST_F(JudgingTest, PrefersFreeShotsFromNearAndInFront)
{
    match.tournamentIndex = 5;
    EXPECT_GT(Chance({0, 0, 9}), 0.6f);
    EXPECT_LT(Chance({0, 0, 5.2f}), 0.2f);
    EXPECT_EQ(Chance({0, 0, 3}), 0) << "out of the hero's range";
    EXPECT_LT(Chance({4.5f, 0, 11}), Chance({0, 0, 7.5f})) << "a shot from the side is harder";
    EXPECT_GT(Chance({0, 0, 8}, ShotType::OneTouch), Chance({0, 0, 8}));
    float free = Chance({0, 0, 8});
    auto& defender = Add(TeamId::TeamB, midfielder, Vector3(0.9f, 0, 10));
    // An opponent 0.9 units beside the line to the goal takes away a fifth of the chance. At 1.1
    // units it no longer counts.
    EXPECT_NEAR(Chance({0, 0, 8}), free * 0.8f, 1e-4f);
    for (Vector3 elsewhere : {Vector3(1.1f, 0, 10), Vector3(0, 0, 7)}) {
        defender.SetPose({elsewhere, {0, 0, 1}});
        EXPECT_NEAR(Chance({0, 0, 8}), free, 1e-4f) << "an opponent beside the ball's way or behind the hero does not matter";
    }
}

TEST_F(JudgingTest, ObeysOrdersAndHelpsAfterMisses)
{
    // The test changes a setting below, so it works on its own copy of the match data.
    auto data = std::make_shared<IngameInitData>(*match.data);
    match.data = data;
    // From z = 3 the chance is 0 without help, so any chance that appears later for this shot
    // comes from the help alone.
    auto far = Shot({0, 0, 3}), forced = Shot({0, 0, 9}), super = Shot({0, 0, 3}, ShotType::Super);
    forced.IsSaveForced = super.IsSaveForced = true;
    match.tournamentIndex = 5;
    // A super shot scores even if a save was ordered for it.
    EXPECT_EQ(CountSaves(super), 0);
    EXPECT_EQ(CountSaves(forced), 100);
    // The 100 saved shots before this line have added far more than the ten tenths that are needed
    // for certainty.
    EXPECT_GT(kicks.GetShotChance(far), 0.99f) << "each saved shot must add a tenth";

    auto& state = static_cast<App::StandIns::IngameMatchFacade&>(Get<IIngameStateFacade>());
    // A goal of the other team does not take the help away.
    state.scored.Fire(TeamId::TeamB);
    EXPECT_GT(kicks.GetShotChance(far), 0.99f);
    state.scored.Fire(TeamId::TeamA);
    EXPECT_EQ(kicks.GetShotChance(far), 0) << "the help ends when the hero's team scores";

    match.tournamentIndex = 0;
    forced.IsSaveForced = true;
    data->OppGoalieSaveChanceMultiplier = 0.5f;
    // An ordered save holds in the first cup as well, and despite the halved save chance. These
    // shots also count as misses, which the next line relies on.
    EXPECT_EQ(CountSaves(forced), 100);
    EXPECT_EQ(CountSaves(far), 0) << "in the first cup, a shot after a miss always scores";
    state.scored.Fire(TeamId::TeamA);
    keeper.SetEnable(false);
    EXPECT_EQ(CountSaves(forced), 0) << "a disabled keeper saves nothing";
}

// Adds one skill or condition after the other and keeps the former ones, so each expected number
// builds on the lines before it.
TEST_F(ShotsTest, DoTheDamageOfTheirKind)
{
    damage.value = 15;
    hero.SetPose({{0, 0, 8}, {0, 0, 1}});
    // The second argument only tells which settings to create. The result is shared with the
    // match, so a test can still change values after learning.
    auto learn = [this]<class Settings>(const char* skill, Settings) {
        auto made = std::make_shared<Settings>();
        match.skills[skill] = made;
        return made;
    };
    auto expect = [&](ShotType type, int expected, const char* why) {
        GiveBall(hero);
        Shoot(hero, goal.Position());
        // The hero still owns the ball directly after firing, so the record can be found through
        // it. This must happen before the steps below, in which the ball leaves.
        auto& last = *kicks.TryGetShotForBall(*hero.OwnedBall());
        EXPECT_EQ(last.ShotType, type) << why;
        EXPECT_EQ(last.Damage, expected) << why;
        RunSteps(30);
    };
    expect(ShotType::Default, 15, "as it is");
    learn("hp_and_damage_bonus_1", Talents::HpAndDamageBonusSkillSettings());
    expect(ShotType::Default, 16, "16.5 goes to the even neighbour");
    learn("adrenaline", Talents::AdrenalineSkillSettings())->DamageMultiplier = 2;
    expect(ShotType::Default, 16, "not in adrenaline yet");
    Get<MatchTeams>().Get(TeamId::TeamA).isAdrenalineActive = true;
    // 15 * 2 = 30, and 30 * 1.1 = 33. The other way round, 16.5 would become 16 first and the
    // result would be 32.
    expect(ShotType::Default, 33, "first the adrenaline, then the bonus");
    auto critical = learn("critical_base", Talents::CriticalSkillSettings());
    // A chance above 1 makes every shot critical, which doubles the 33 to 66.
    critical->BaseChanceToCritical = 1.1f;
    critical->BaseDamageMultiplier = 2;
    expect(ShotType::Critical, 66, "always");
    hero.OverrideMaxVigorDuration(0);
    expect(ShotType::Weak, 16, "a tired hero never shoots critically");
    // Only a selected hero uses the charge, so the shots before this line could not become super
    // shots.
    hero.SetSelected(true);
    match.skills["super_shot"] = std::make_shared<Talents::AbilitySettings>();
    match.OnEnterToIngame.Fire();
    superShots.GetSuperShotFacadeForTeam(TeamId::TeamA).UpdateProgress(10);
    expect(ShotType::Super, 16, "tired or not; without adrenaline");
    // The first super shot needs 10 points. Its use raises the next requirement to 14.
    EXPECT_EQ(superShots.GetSuperShotFacadeForTeam(TeamId::TeamA).FullAmount(), 14);
}

TEST_F(ShotsTest, AreTheOnlyBallsThatPassAKeeper)
{
    // Kicks a ball from just before the goal into it, with a team but without a character and
    // without a shot.
    auto roll = [&] {
        auto& ball = balls.CreateBall(goal.Position() + goal.Forward() * 0.1f);
        kicks.Kick({{.KickTeamId = TeamId::TeamA, .Ball = ball, .KickForce = goal.Forward() * -5.0f}});
        RunSteps(60);
        balls.DestroyAllBalls();
    };
    std::optional<IngameGoalScoreData> last;
    goal.OnGoalScored().Subscribe([&](const IngameGoalScoreData& score) { last = score; });
    roll();
    // The enabled keeper stops the rolling ball. Once it is disabled the ball goes in and is
    // reported, but without damage or a type of shot.
    EXPECT_FALSE(last);
    keeper.SetEnable(false);
    roll();
    ASSERT_TRUE(last);
    EXPECT_EQ(last->Damage, 0);
    EXPECT_EQ(last->ShotType, ShotType::None);
}

// Any subscriber may do something else with the ball.
TEST_F(ShotsTest, SurviveAnythingASubscriberDoes)
{
    auto& thief = Add(TeamId::TeamB, midfielder, Vector3(4, 0, 0));
    // Five deeds are tried at each of seven moments of a shot, which makes 35 rounds: the ball is
    // destroyed, stolen, stopped or kicked away, or the subscriber throws.
    std::function<void(IngameBallFacade&)> deeds[] = {
        [&](auto& ball) { balls.DestroyBall(ball); }, [&](auto& ball) { thief.TakeControlOverBall(ball); }, [](auto& ball) { ball.Stop(); },
        [&](auto& ball) { kicks.Kick({{.KickTeamId = TeamId::TeamB, .Ball = ball, .KickForce = {0, 0, -5}}}); },
        [](auto&) { throw std::runtime_error("a listener fails"); }};
    int moment = 0;
    std::function<void(IngameBallFacade&)> deed;
    auto at = [&](int number) {
        if (moment != number || !deed) return;
        auto* ball = balls.TryGetMainBall();
        // The deed is taken out before it runs. It happens once per round, and events that it
        // causes itself find nothing left to do instead of recursing.
        if (ball) std::exchange(deed, nullptr)(*ball);
    };
    // These subscriptions stay for the whole test, and the variable for the moment selects the one
    // that acts in a round.
    hero.HasBall().Subscribe([&] { at(1); });
    hero.Model().BallData.JustKickedBall.Subscribe([&] { at(2); });
    kicks.OnShot().Subscribe([&] { at(3); });
    goal.OnBallInSaveBox.Join([&](auto&) { at(4); });
    goal.OnBallInScoreBox.Join([&](auto&) { at(5); });
    kicks.FinishedShots().SubscribeAdd([&](auto) { at(6); });
    goal.OnGoalScored().Subscribe([&] { at(7); });
    hero.SetPose({{0, 0, 8}, {0, 0, 1}});
    for (int when = 1; when <= 7; ++when)
        for (std::size_t which = 0; which < std::size(deeds); ++which) {
            // The thief may still hold the ball from the former round, and it must let go before
            // that ball is destroyed.
            thief.EndControllingBall();
            GiveBall(hero);
            scored = 0;
            moment = when;
            deed = deeds[which];
            // An extra chance of 5 is far above certainty, so undisturbed shots reach the goal and
            // the late moments really occur.
            hero.SetShotOrders(false, 5);
            Shoot(hero, goal.Position());
            RunSteps(120);
            EXPECT_LE(scored, 1) << when << " " << which;
            EXPECT_EQ(kicks.TryGetShotToSave(goal.GoalId()), nullptr) << when << " " << which;
            // A figure that claims a ball must hold one that knows it has an owner, whatever
            // interrupted the shot.
            for (auto* figure : {&hero, &thief})
                EXPECT_TRUE(!figure->HasBall().Value() || figure->OwnedBall()->HasOwner().Value()) << when << " " << which;
        }
}

TEST_F(ShotsTest, AreSuperOnceTenPassesHaveReachedMates)
{
    match.skills["super_shot"] = std::make_shared<Talents::AbilitySettings>();
    match.OnEnterToIngame.Fire();
    auto& mate = Add(TeamId::TeamA, midfielder, Vector3(3, 0, 6));
    auto& rival = Add(TeamId::TeamB, midfielder, Vector3(-3, 0, 6));
    // Sends the ball straight to the receiver and waits a second for it to arrive.
    auto pass = [&](Figure& receiver) {
        auto& ball = GiveBall(hero);
        auto force = DirectionTo(ball.Position(), receiver.Position()) * 8.0f;
        kicks.Pass(
            {{.KickCharacterId = hero.ActorId(), .KickTeamId = TeamId::TeamA, .Ball = ball, .KickForce = force}, receiver.ActorId()});
        RunSteps(60);
        EXPECT_TRUE(receiver.HasBall().Value());
    };
    auto& charge = superShots.GetSuperShotFacadeForTeam(TeamId::TeamA);
    // This pass reaches an opponent, so the first check in the loop still expects a progress of 0.
    pass(rival);
    for (int arrived = 0; arrived < 10; ++arrived) {
        EXPECT_EQ(charge.Progress().Value(), arrived);
        EXPECT_FALSE(charge.IsFull().Value());
        pass(mate);
    }
    EXPECT_TRUE(charge.IsFull().Value());
}

// Holds a shot back until the test completes the effect, which makes it possible to look at the
// state in between.
struct WaitingStage : IShotStage {
    Engine::Task<> ShowShotEffect(ShotData) override { return effect.Task(); }
    Engine::Completion<> effect;
};

TEST_F(ShotsTest, StopTheClockDuringASuperShot)
{
    auto& clock = Engine::Clock::Current();
    match.skills["super_shot"] = std::make_shared<Talents::AbilitySettings>();
    match.OnEnterToIngame.Fire();
    hero.SetSelected(true);
    auto& charge = superShots.GetSuperShotFacadeForTeam(TeamId::TeamA);
    // In the first round the effect ends normally and the ball is kicked. In the second the match
    // is entered anew during the effect, which cancels the shot.
    for (bool isOver : {false, true}) {
        // A scale other than 1 shows that the former speed of the clock is restored, and not
        // simply the normal one.
        float scale = isOver ? 1 : 0.5f;
        clock.SetScale(scale);
        WaitingStage stage;
        hero.SetShotStage(&stage);
        charge.UpdateProgress(100);
        hero.SetPose({{0, 0, 8}, {0, 0, 1}});
        GiveBall(hero);
        shot = 0;
        Shoot(hero, goal.Position());
        EXPECT_EQ(clock.Scale(), 0);
        EXPECT_TRUE(keeper.IsLocked().Value());
        EXPECT_EQ(shot, 0);
        if (isOver) match.OnEnterToIngame.Fire();
        else stage.effect.Complete();
        EXPECT_EQ(clock.Scale(), scale);
        EXPECT_FALSE(keeper.IsLocked().Value());
        EXPECT_EQ(shot, !isOver);
        EXPECT_EQ(charge.Progress().Value(), 0);
        // A finished super shot raises the requirement from 10 to 14, while a new match sets it
        // back to 10.
        EXPECT_EQ(charge.FullAmount(), isOver ? 10 : 14);
        // The stage belongs to this round of the loop, so the hero must not keep a pointer to it.
        hero.SetShotStage(nullptr);
    }
}

// Errors in subscribers or in the presentation of a super shot neither stop time for good nor let the team keep its charge.
TEST_F(ShotsTest, AreKickedEvenIfTheirPresentationFails)
{
    struct FailingStage : IShotStage {
        // This is no coroutine, so the error comes out of the call itself and not out of an
        // awaited task.
        Engine::Task<> ShowShotEffect(ShotData) override { throw std::runtime_error("no effect"); }
    } stage;
    match.skills["super_shot"] = std::make_shared<Talents::AbilitySettings>();
    match.OnEnterToIngame.Fire();
    auto& charge = superShots.GetSuperShotFacadeForTeam(TeamId::TeamA);
    auto fail = [] { throw std::runtime_error("a listener fails"); };
    superShots.IsPerforming().Subscribe(fail);
    superShots.SuperShotClicksBonus().Subscribe(fail);
    charge.Progress().Subscribe(fail);
    // Fails only while a super shot is performed or the clock stands, so the ordinary input of the
    // test is not disturbed.
    hero.InputController().Direction().Subscribe([&] {
        if (superShots.IsPerforming().Value() || Engine::Clock::Current().Scale() == 0) fail();
    });
    hero.SetShotStage(&stage);
    hero.SetPose({{0, 0, 8}, {0, 0, 1}});
    // The ordinary shot comes second, to show that the failed super shot has left nothing behind
    // that would hinder the next one.
    for (bool isSuper : {true, false}) {
        hero.SetSelected(isSuper);
        if (isSuper) charge.UpdateProgress(100);
        GiveBall(hero);
        shot = 0;
        Shoot(hero, goal.Position());
        EXPECT_EQ(shot, 1) << isSuper;
        EXPECT_EQ(Engine::Clock::Current().Scale(), 1);
        EXPECT_FALSE(hero.IsLocked().Value() || keeper.IsLocked().Value());
        // The charge is spent although the presentation failed.
        EXPECT_FALSE(charge.IsFull().Value());
    }
    hero.SetShotStage(nullptr);
}

TEST_F(ShotsTest, DiscardTheirOrdersWhenTheyAreCancelled)
{
    WaitingStage stage;
    hero.SetShotStage(&stage);
    hero.SetPose({{0, 0, 8}, {0, 0, 1}});
    GiveBall(hero);
    hero.SetShotOrders(true, 0.5f);
    Shoot(hero, goal.Position());
    // The ball vanishes while the shot still waits for its effect, so there is nothing left to
    // kick when the effect completes.
    balls.DestroyAllBalls();
    stage.effect.Complete();
    EXPECT_EQ(shot, 0);
    hero.SetShotStage(nullptr);
    // The round without orders comes first. Anything left over from the cancelled shot would show
    // up in it as a forced save or an extra chance.
    for (bool isForced : {false, true}) {
        auto& ball = GiveBall(hero);
        if (isForced) hero.SetShotOrders(true, 0.5f);
        Shoot(hero, goal.Position());
        auto* next = kicks.TryGetShotForBall(ball);
        ASSERT_NE(next, nullptr);
        EXPECT_EQ(next->IsSaveForced, isForced);
        EXPECT_EQ(next->ExtraChanceToScore, isForced ? 0.5f : 0);
    }
}

TEST_F(ShotsTest, EndWithTheirScene)
{
    WaitingStage stage;
    match.skills["super_shot"] = std::make_shared<Talents::AbilitySettings>();
    match.OnEnterToIngame.Fire();
    hero.SetSelected(true);
    superShots.GetSuperShotFacadeForTeam(TeamId::TeamA).UpdateProgress(100);
    hero.SetShotStage(&stage);
    hero.SetPose({{0, 0, 8}, {0, 0, 1}});
    GiveBall(hero);
    Shoot(hero, goal.Position());
    EXPECT_EQ(Engine::Clock::Current().Scale(), 0);
    // The scene ends while the effect is still open and the clock stands. The clock outlives the
    // scene, so it has to run again afterwards.
    Finish(world.scenes.Unload("Field"));
    EXPECT_EQ(Engine::Clock::Current().Scale(), 1);
    stage.effect.Complete();  // reaches nobody
    EXPECT_EQ(shot, 0);
}

// Lets a finger on the screen aim and shoot. The hero is selected because it is the one that the
// player steers.
struct FingersTest : ShotsTest {
    FingersTest()
    {
        world.screen.Resize({600, 1200});
        Get<InputFacade>().AssignController(hero.InputController());
        hero.SetSelected(true);
        Step();
    }
    // As the drag is relative to (300, 300), the first touch of a gesture should have no drag, so
    // that it sets the origin.
    void Touch(Engine::Vector2 drag, bool isHeld = true)
    {
        world.input.Report(1, Engine::Vector2(300, 300) + drag, isHeld);
        Step();
    }
};

TEST_F(FingersTest, AimBetweenThePosts)
{
    struct {
        Engine::Vector2 drag;
        float least, most;  // limits for the x of the shot's destination
    } cases[] = {{{0, 100}, -0.2f, 0.2f}, {{50, 100}, 0.7f, 1.36f}, {{-50, 100}, -1.36f, -0.7f}, {{15, 100}, 0.1f, 1}};
    for (auto [drag, least, most] : cases) {
        hero.SetPose({{0, 0, 6}, {0, 0, 1}});
        GiveBall(hero);
        Touch({0, 0});
        Touch(drag / 2.0f);
        for (int frame = 0; frame < 30; ++frame) Touch(drag);
        shot = 0;
        // The mark has to be read while the finger is still down, because it disappears with the
        // shot that lifting the finger fires.
        auto mark = goal.FindTargetingMark();
        ASSERT_TRUE(mark && mark->CanScore);
        Touch(drag, false);
        ASSERT_EQ(shot, 1) << drag.x;
        EXPECT_FALSE(goal.FindTargetingMark());
        float aimed = kicks.TryGetShotForBall(*hero.OwnedBall())->DestinationPosition.x;
        EXPECT_GE(aimed, least) << drag.x;
        EXPECT_LE(aimed, most) << drag.x;
        EXPECT_NEAR(aimed, mark->Target.x, 0.05f) << "where the mark was";
        Step(20);
    }
}

TEST_F(FingersTest, MoveTheAimSmoothlyFromEitherPost)
{
    for (float side : {-1.0f, 1.0f}) {
        auto pointTo = [&](float x) {
            // Puts the hero back in each frame, as the drag also makes it run. The aim is thus
            // measured from the same place throughout.
            hero.SetPose({{0, 0, 6}, {0, 0, 1}});
            Touch({x, 100});
        };
        GiveBall(hero);
        Touch({0, 0});
        for (int frame = 0; frame < 120; ++frame) pointTo(60 * side);
        float post = goal.GetKickableTarget().Position().x;
        EXPECT_NEAR(post, 1.35f * side, 0.02f);
        // The finger jumps to the other side within one frame, but the aim may move only a tenth
        // of a unit in that time.
        pointTo(-60 * side);
        EXPECT_NEAR(goal.GetKickableTarget().Position().x, post, 0.1f);
        Touch({0, 0}, false);
        Step(60);
    }
}

// The hero has already looked at the goal when the finger comes back at another place on the screen.
TEST_F(FingersTest, AimFromWhereTheyComeDown)
{
    hero.SetPose({{0, 0, 6}, {0, 0, 1}});
    // This gesture ends before the hero has a ball, so it only turns the hero.
    Touch({-200, 500});
    Touch({-200, 600});
    Touch({-200, 600}, false);
    GiveBall(hero);
    Step(5);
    ASSERT_TRUE(goal.FindTargetingMark());
    Touch({0, 0});
    // Measured from the place of the former touch, this drag would be (200, -400) and point away
    // from the goal. Measured from the new one it goes straight up, so the aim must be in the
    // middle.
    for (int frame = 0; frame < 60; ++frame) Touch({0, 100});
    EXPECT_NEAR(goal.GetKickableTarget().Position().x, 0, 0.1f);
}

// While nobody steers the hero, the line of dots shows where it looks, and a tap sends the ball there.
TEST_F(FingersTest, ShootWhereTheHeroLooksWhenTheyOnlyTap)
{
    for (float x : {-1.0f, 0.0f, 1.0f}) {
        Touch({0, 0});
        Touch({0, 0}, false);
        hero.SetPose({{0, 0, 6}, Normalized(Vector3(x, 0, 6))});
        hero.InputController().SetDirection({x, 0, 6});
        // Letting go keeps the last direction as the one the hero looks in. The hero stands at z =
        // 6, and six units further on, that line is x units beside the middle.
        hero.InputController().SetDirection(Vector3(0));
        GiveBall(hero);
        Step(5);
        auto mark = goal.FindTargetingMark();
        ASSERT_TRUE(mark);
        EXPECT_NEAR(mark->Target.x, x, 0.1f);
        shot = 0;
        // A touch that rests for 12 frames, a fifth of a second, must still count as a tap.
        for (int frame = 0; frame < 12; ++frame) Touch({0, 0});  // fingers are slow
        Touch({0, 0}, false);
        ASSERT_EQ(shot, 1);
        EXPECT_NEAR(kicks.TryGetShotForBall(*hero.OwnedBall())->DestinationPosition.x, x, 0.3f);
        Step(20);
    }
}

struct PassesTest : ShotsTest {
    Figure& mate = Add(TeamId::TeamA, midfielder, Vector3(0, 0, 0));

    // The hero passes to the mate. The player taps `tapBefore` seconds before the ball arrives and, with `points`, then points to the goal.
    // Returns the type of the shot that follows.
    ShotType PlayOn(double tapBefore, bool points)
    {
        hero.SetPose({{0, 0, 5}, {0, 0, 1}});
        mate.SetPose({{0, 0, 10}, {0, 0, -1}});
        auto& ball = GiveBall(hero);
        Shoot(hero, mate.Position());
        shot = 0;
        // Ends when the mate holds the ball, when a shot was fired straight from the pass, or when
        // the pass is no longer known.
        while (!mate.HasBall().Value() && shot == 0) {
            auto* pass = kicks.TryGetPassForBall(ball);
            if (!pass) break;
            // A pass takes half a second. With a value of 0.4 for the tap, the player acts a tenth
            // of a second after the kick.
            double left = 0.5 - (steps.Now() - pass->CreateTime);
            // The comparison with the time of the pass lets the player tap only once. Pointing is
            // left to the following steps, as the tap has to come first.
            if (left <= tapBefore && mate.InputController().LastActionTime() < pass->CreateTime) mate.InputController().FireAction();
            else if (left <= tapBefore && points) mate.InputController().SetDirection({0, 0, 0.001f});
            RunSteps(1);
        }
        auto* record = kicks.TryGetShotForBall(ball);
        return record ? record->ShotType : ShotType::None;
    }
};

TEST_F(PassesTest, BecomeOneTouchShotsWhenThePlayerAsksInTime)
{
    match.skills["one_touch"] = std::make_shared<Talents::AbilitySettings>();
    EXPECT_EQ(PlayOn(0.4, true), ShotType::OneTouch);
    EXPECT_EQ(PlayOn(0.4, false), ShotType::None) << "the player has tapped, but not pointed to the goal";
    // With the step in Shoot, the mate fires 16 steps after the ball has come. That is still in
    // time, while 21 steps in the last case are too late.
    RunSteps(15);
    Shoot(mate, goal.Position());
    EXPECT_EQ(kicks.TryGetShotForBall(*mate.OwnedBall())->ShotType, ShotType::OneTouch) << "right after the ball has come";
    EXPECT_EQ(PlayOn(0.4, false), ShotType::None);
    RunSteps(20);
    Shoot(mate, goal.Position());
    EXPECT_EQ(kicks.TryGetShotForBall(*mate.OwnedBall())->ShotType, ShotType::Default) << "too late";
}

struct WallPassesTest : MatchTest {
    KickFacade& kicks = Get<KickFacade>();
    // Members are initialized in the order of their declaration, so the skill is learnt before the
    // figures below are added.
    bool isLearnt = (match.skills["wall_pass"] = std::make_shared<Talents::AbilitySettings>()) != nullptr;
    Figure& hero = Add(TeamId::TeamA, HeroPosition, Vector3(3, 0, -3));
    Figure& mate = Add(TeamId::TeamA, midfielder, Vector3(3, 0, 2));

    // Sets up both figures and a ball, then holds the hero's facing for 20 steps so that the
    // choice of a receiver can settle.
    void Play(Vector3 from, Vector3 to, Vector3 direction)
    {
        hero.SetPose({from, direction});
        mate.SetPose({to, {1, 0, 0}});
        Get<BallsFacade>().DestroyAllBalls();
        hero.TakeControlOverBall(Get<BallsFacade>().CreateBall(from + direction * 0.65f));
        for (int i = 0; i < 20; ++i) {
            hero.ForceFacingDirection(direction);
            hero.InputController().SetDirection(direction * 0.01f);  // the hero turns, but stays in place
            RunSteps(1);
        }
    }
};

TEST_F(WallPassesTest, ReachAMateOffTheWall)
{
    int passes = 0;
    for (float depth : {-6.0f, -1.0f, 3.0f})
        for (float apart : {2.0f, 3.5f, 5.0f})
            for (float side : {-1.0f, 1.0f}) {
                // Both stand 2 units from the side wall. The hero looks at the point halfway
                // between them, where equal angles lead the ball to the mate: from (4, 3) it meets
                // the wall at (6, 4) and comes back to (4, 5).
                Play({4 * side, 0, depth}, {4 * side, 0, depth + apart}, Normalized({2 * side, 0, apart / 2}));
                ASSERT_TRUE(mate.MyTarget().IsTargeted()) << depth << " " << apart;
                hero.InputController().SetDirection(Vector3(0));
                hero.InputController().FireAction();
                auto* pass = kicks.TryGetPassToActor(mate.ActorId());
                ASSERT_NE(pass, nullptr);
                if (!pass->IsWallPass) continue;  // the direct pass was better
                // The predicted destination of a wall pass is the point where it meets the wall,
                // not the place of the mate.
                EXPECT_NEAR(std::abs(pass->PredictedDestination.x), 6, 1e-3f);
                for (int i = 0; i < 120 && !mate.HasBall().Value(); ++i) RunSteps(1);
                EXPECT_TRUE(mate.HasBall().Value()) << depth << " " << apart << " " << side;
                ++passes;
            }
    // At least 7 of the 18 arrangements must lead to wall passes, or the test would show too
    // little.
    EXPECT_GT(passes, 6);
}

TEST_F(WallPassesTest, NeedAWall)
{
    // The mate stands behind the hero, which looks at the goal, so only a rebound from there could
    // reach it.
    Play({0, 0, 8}, {2, 0, 5}, {0, 0, 1});
    EXPECT_FALSE(mate.MyTarget().IsTargeted()) << "a net gives no ball back";
}

}  // namespace
