/*
 * Checks what the pitch shows around goals: bulging nets, the effects after a goal, a knocked-out
 * goal, the dots of a possible shot and the markers for wall passes and pressing. Most effect
 * tests hand a made-up GoalData to PlayGoalEffects instead of scoring, then run steps and look at
 * which objects are active. Effects start with a delay, so the numbers of steps decide whether a
 * check comes before or after them. Wreckage stays on the pitch between goals until
 * OnEnterToIngame begins another match.
 */
#include "engine/time/clock.h"
#include "match/show/figures/character_body.h"
#include "match/show/figures/markers/wall_pass_target_view.h"
#include "match/show/goals/ingame_goal_effects_facade.h"
#include "match/show/goals/ingame_goal_net_view.h"
#include "match/show/goals/ingame_goal_targeting_mark_view.h"
#include "tests/support/match_show_test.h"
#include "toolkit/math/vectors.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;
using testing::IsEmpty;

namespace {

// The references belong to the scene that is loaded at the start. A test that unloads the scene
// must resolve them again, as MayEndAtAnyMoment does.
struct GoalShowTest : MatchShowTest {
    BallsFacade& balls = Get<BallsFacade>();
    IngameGoalEffectsFacade& effects = Get<IngameGoalEffectsFacade>();
    PitchView& pitch = Get<PitchView>();

    // The damaged team is the opponent of the scorer, so after a goal by TeamA the effects are to
    // be looked for at the goal of TeamB.
    static GoalData GoalOf(TeamId team, ShotType shot = ShotType::Default)
    {
        return {
            .ScoreTeam = team, .DamageTeam = team == TeamId::TeamA ? TeamId::TeamB : TeamId::TeamA, .ShotType = shot, .Damage = {15, 15}};
    }
    Engine::Object& Part(TeamId team, const char* path) { return *pitch.GetGoalForTeam(team).GetObject().FindChild(path); }
    Engine::Solid& Net(TeamId team) { return *Part(team, "Frame/Back").Find<Engine::Solid>(); }
    // Tells the halves apart by the name of each piece's grandparent, so it depends on how deep
    // the pieces lie in the pitch's tree.
    std::size_t CountWreckage(const char* half)
    {
        std::size_t count = 0;
        for (auto* piece : world.scenes.FindAll<TeamDamageElementPresenter>())
            count += piece->IsShown() && piece->GetObject().Parent()->Parent()->Name() == half;
        return count;
    }
    bool IsWaveSeen() { return world.scenes.FindAll<PitchShockWaveView>().at(0)->GetObject().FindChild("Half")->IsActive(); }
    // Compares the camera's place before and after a step of its own, so every call moves the
    // match on by one step.
    bool IsShaking()
    {
        auto before = Get<CameraFacade>().Eye().GetTransform().Position();
        Step();
        return before != Get<CameraFacade>().Eye().GetTransform().Position();
    }
};

TEST_F(GoalShowTest, NetsBulgeWhereTheBallHitsThem)
{
    // The peaks are given along the x axis of the world: a ball from x = 1.2 bulges the net at
    // 0.75, one from -0.9 at -0.5.
    struct {
        Vector3 from, force;
        TeamId team;
        float peak, height;
    } shots[] = {{{1.2f, 0, 11}, {0, 0, 14}, TeamId::TeamB, 0.75f, 2.4f},
                 {{-0.9f, 0, 11}, {0, 0, 14}, TeamId::TeamB, -0.5f, 2.4f},
                 {{0, 0, -11.8f}, {0, 0, -7}, TeamId::TeamA, 0, 1.6f}};
    for (auto& [from, force, team, peak, height] : shots) {
        auto& ball = balls.CreateBall(from);
        ball.Kick({.KickForce = force});
        Step(12);
        auto& net = Net(team);
        // A net may be turned so that its own x axis points the other way in the world. The sign
        // of this difference turns its peak into the world's direction, and one table serves both
        // goals.
        auto right = net.GetTransform().ToWorld({1, 0, 0}).x - net.GetTransform().ToWorld({0, 0, 0}).x;
        EXPECT_NEAR(net.peak * (right > 0 ? 1 : -1), peak, 1e-3f) << from.x;
        EXPECT_NEAR(net.size.y, height, 1e-3f) << from.x;
        // The scale along y tells how far the net bulges: above 0.1 it has been hit, below 0.02 it
        // hangs still. The other goal's net must not react.
        EXPECT_GT(net.GetTransform().LocalScale().y, 0.1f);
        EXPECT_LT(Net(team == TeamId::TeamA ? TeamId::TeamB : TeamId::TeamA).GetTransform().LocalScale().y, 0.02f);
        balls.DestroyBall(ball);
        Step(60);
        EXPECT_LT(net.GetTransform().LocalScale().y, 0.02f) << "the net must hang still again";
    }
}

TEST_F(GoalShowTest, PlaysItsEffectsInOrder)
{
    auto& ball = balls.CreateBall({0, 0, 12.5f});
    int bursts = 0;
    ball.OnGoalEffect().Subscribe([&](const GoalData&) { ++bursts; });
    Step();
    effects.PlayGoalEffects(GoalOf(TeamId::TeamA), true);
    // After 15 steps nothing may have happened, and after 25 the burst, the wave and the wreckage
    // must all be there.
    Step(15);
    EXPECT_EQ(bursts, 0);
    EXPECT_FALSE(IsWaveSeen());
    Step(10);
    EXPECT_EQ(bursts, 1);
    EXPECT_TRUE(IsWaveSeen());
    EXPECT_TRUE(IsShaking());
    EXPECT_EQ(CountWreckage("Theirs"), 2);
    EXPECT_EQ(CountWreckage("Ours"), 0);
    Step(30);
    // The default colour means an untinted post. The post is still tinted 56 steps after the goal,
    // one of them run by IsShaking, and plain again after 90 more.
    EXPECT_NE(Part(TeamId::TeamB, "Frame/LeftPost").Find<Engine::Solid>()->color, Engine::Color());
    EXPECT_FALSE(Part(TeamId::TeamB, "GoalEffect/Fire").IsActive());
    Step(90);
    EXPECT_EQ(Part(TeamId::TeamB, "Frame/LeftPost").Find<Engine::Solid>()->color, Engine::Color());
    EXPECT_FALSE(IsWaveSeen());

    for (auto [team, isSeen] : {std::pair(TeamId::TeamB, false), {TeamId::TeamA, true}}) {
        auto goal = GoalOf(team, ShotType::Super);
        // Without dealt damage these goals add no wreckage, so the two pieces of the first goal
        // are still the whole count after the loop.
        goal.Damage.DealtDamage = 0;
        effects.PlayGoalEffects(goal, true);
        Step(40);
        EXPECT_EQ(Part(goal.DamageTeam, "GoalEffect/Fire").IsActive(), isSeen) << "only our team's super shots get fireworks";
    }
    EXPECT_EQ(CountWreckage("Theirs") + CountWreckage("Ours"), 2) << "no damage, no wreckage";
    // Two pieces for each of eight goals would make 16, but the count must stop at 12. The 30
    // steps between goals let the wreckage appear before the next goal drops what is pending.
    for (int goals = 0; goals < 8; ++goals) {
        effects.PlayGoalEffects(GoalOf(TeamId::TeamB), true);
        Step(30);
    }
    EXPECT_EQ(CountWreckage("Ours"), 12) << "no more pieces than the pitch has";
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(GoalShowTest, DropsPendingEffectsAtTheNextGoalOrMatch)
{
    effects.PlayGoalEffects(GoalOf(TeamId::TeamA), true);
    Step(10);
    // Ten steps are too few for the first goal's effects to begin, so the second goal must replace
    // them and only its own wreckage appears.
    effects.PlayGoalEffects(GoalOf(TeamId::TeamB), true);
    Step(60);
    EXPECT_EQ(CountWreckage("Theirs"), 0);
    EXPECT_EQ(CountWreckage("Ours"), 2);

    effects.PlayGoalEffects(GoalOf(TeamId::TeamA), true);
    Step(10);
    // Another match has to drop the goal that is still pending and also clear the two pieces that
    // already lie in our half.
    match.OnEnterToIngame.Fire();
    Step(60);
    EXPECT_EQ(CountWreckage("Theirs") + CountWreckage("Ours"), 0) << "another match has begun";
}

TEST_F(GoalShowTest, KnocksOutAGoalAndItsTeamUntilTheNextMatch)
{
    AddTeams();
    auto goal = GoalOf(TeamId::TeamB);
    goal.IsKo = true;
    effects.PlayGoalEffects(goal, true);
    Step(50);
    EXPECT_FALSE(Part(TeamId::TeamA, "Frame/Crossbar").IsActive());
    EXPECT_TRUE(Part(TeamId::TeamA, "Frame/DestroyedCrossbar").IsActive());
    // The whole team that took the goal falls, and nobody of the scoring team does.
    for (auto& team : Get<MatchTeams>())
        for (auto* member : team.members) EXPECT_EQ(member->Model().IsFallen.Value(), team.data.ID == TeamId::TeamA);

    // Set before the event, so that the next match already begins with another wreckage template.
    match.pitchDamageEffects = "Arenas/Wreckage/arena_4";
    match.OnEnterToIngame.Fire();
    Step();
    EXPECT_TRUE(Part(TeamId::TeamA, "Frame/Crossbar").IsActive());
    EXPECT_FALSE(Part(TeamId::TeamA, "Frame/DestroyedCrossbar").IsActive());
    EXPECT_EQ(CountWreckage("Ours"), 0);
    EXPECT_FALSE(IsWaveSeen());
    EXPECT_THAT(complaints, IsEmpty());
}

// At any moment, another match may begin or the scene may end, even if the ball is destroyed before it can burst, or time stands still.
TEST_F(GoalShowTest, MayEndAtAnyMoment)
{
    auto goal = GoalOf(TeamId::TeamA, ShotType::Super);
    goal.IsKo = true;
    // The rounds stop the effects at 0, 5, 10 and so on up to 75 steps, which covers the time
    // before, during and after the delayed parts.
    for (int frames = 0; frames < 80; frames += 5) {
        auto& ball = balls.CreateBall({0, 0, 12.5f});
        effects.PlayGoalEffects(goal, true);
        pitch.Exit().Show();
        pitch.Exit().ShowCharacterExit();
        // The ball goes before its burst is due, so the delayed effect must cope with a ball that
        // no longer exists.
        balls.DestroyBall(ball);
        // Time stands still in the rounds with 5, 15, 25 and so on, and runs normally in those
        // with a multiple of ten.
        world.clock.SetScale(frames % 10 ? 0 : 1);
        Step(frames);
        match.OnEnterToIngame.Fire();
        Step();
    }
    world.clock.SetScale(1);
    for (int frames : {0, 10, 22, 26, 40, 60}) {
        // Each round ends by loading the scene anew, so the container must be asked again; the
        // members of the fixture still refer to the first scene.
        auto& container = world.scenes.Find("Samples/Match/Pitch")->GetContainer();
        container.Resolve<IngameGoalEffectsFacade>().PlayGoalEffects(goal, true);
        container.Resolve<PitchView>().Exit().Show();
        Step(frames);
        Finish(world.scenes.Unload("Samples/Match/Pitch"));
        // These steps run without the scene, so anything delayed that outlived it would act now
        // and leave a complaint.
        Step(90);
        Finish(world.scenes.Load("Samples/Match/Pitch"));
    }
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(GoalShowTest, PointsToWhereAShotWouldGo)
{
    // Looks the dots up on each call, because their number changes with the hero's place.
    auto dots = [this] { return world.scenes.FindAll<IngameGoalTargetingMarkDotView>(); };
    auto& hero = Add(TeamId::TeamA, HeroPosition, Vector3(0, 0, 4));
    auto& target = *Get<IngameGoalsFacade>().GetGoalForTeam(TeamId::TeamB).Targets().front();
    target.RegisterInterested(hero);
    Step();
    EXPECT_THAT(dots(), IsEmpty()) << "the hero has no ball";
    hero.TakeControlOverBall(balls.CreateBall({0, 0, 4}));
    Step();
    // The dots lie 0.8 apart, from z = 11.2 back to 5.6, which makes eight. A ninth at 4.8 would
    // be less than 1 m from the hero at 4.
    ASSERT_EQ(dots().size(), 8) << "from the goal to 1 m before the hero";
    EXPECT_NEAR(dots()[0]->GetTransform().Position().z, 11.2f, 0.1f);
    EXPECT_NEAR(dots()[7]->GetTransform().Position().z, 5.6f, 0.1f);
    // From 10.6 even the first dot at 11.2 is nearer than 1 m, so none is left.
    hero.SetPose({{0, 0, 10.6f}, {0, 0, 1}});
    Step();
    EXPECT_THAT(dots(), IsEmpty()) << "the hero is right in front of the goal";
    hero.SetPose({{5.5f, 0, 11.5f}, {0, 0, 1}});
    Step();
    ASSERT_FALSE(dots().empty());
    EXPECT_EQ(dots()[0]->GetObject().FindBelow<Engine::SpriteRenderer>()->color.a, 0.25f) << "the hero cannot score from there";
}

TEST_F(GoalShowTest, MarksWallPassesAndPressing)
{
    match.skills["wall_pass"] = std::make_shared<Talents::AbilitySettings>();
    auto& hero = Add(TeamId::TeamA, HeroPosition, Vector3(3.2f, 0, -3));
    auto& mate = Add(TeamId::TeamA, {CharacterRole::Midfielder, CharacterSide::Right}, Vector3(3.2f, 0, 0.5f));
    auto& rival = Add(TeamId::TeamB, HeroPosition, Vector3(0.5f, 0, -8));
    // Takes the first body for the hero's, so the hero must be the first figure added.
    auto isSeen = [&](const char* part) { return world.scenes.FindAll<CharacterBody>().at(0)->GetObject().FindChild(part)->IsActive(); };
    // Forces the facing again in each step and gives only a tiny input along it, so that the hero
    // aims but hardly leaves his place.
    auto aim = [&] {
        for (int i = 0; i < 20; ++i) {
            hero.ForceFacingDirection(Normalized({2.3f, 0, 1.7f}));
            hero.InputController().SetDirection(hero.FacingDirection() * 0.01f);
            Step();
        }
    };
    aim();
    EXPECT_FALSE(isSeen("Marks/WallPassMarker/Marker"));
    hero.TakeControlOverBall(balls.CreateBall(hero.Position()));
    aim();
    ASSERT_TRUE(isSeen("Marks/WallPassMarker/Marker"));
    auto& marker = world.scenes.FindAll<WallPassTargetView>().at(0)->GetObject().FindChild("Marker")->GetTransform();
    // From (3.2, -3) the aim (2.3, 1.7) meets x = 5.5 at z = -1.3. Thrown back from there, the
    // ball is at x = 3.2 again at z = 0.4, close to the mate at 0.5. The marker faces back into
    // the pitch.
    EXPECT_NEAR(marker.Position().x, 5.5f, 0.01f);
    EXPECT_NEAR(marker.Forward().x, -1, 0.01f);
    // With nobody to receive the ball there is no wall pass to mark, although the hero still aims
    // in the same way.
    mate.SetEnable(false);
    aim();
    EXPECT_FALSE(isSeen("Marks/WallPassMarker/Marker"));

    hero.SetSelected(true);
    rival.TakeControlOverBall(*balls.TryGetMainBall());
    // An invincible rival keeps the ball while he is pressed; otherwise the pressing could win it
    // before the marker is checked.
    rival.SetInvincibility(10, "test");
    Step(40);
    EXPECT_FALSE(isSeen("Marks/PressingMarker/Cone"));
    // Now both stand face to face, 0.9 m apart, and the cone must appear within two steps.
    rival.SetPose({{0.5f, 0, -8}, {-1, 0, 0}});
    hero.SetPose({{-0.4f, 0, -8}, {1, 0, 0}});
    Step(2);
    EXPECT_TRUE(isSeen("Marks/PressingMarker/Cone"));
    hero.TakeControlOverBall(*balls.TryGetMainBall());
    Step();
    EXPECT_FALSE(isSeen("Marks/PressingMarker/Cone"));
    EXPECT_THAT(complaints, IsEmpty());
}

}  // namespace
