/*
 * Checks that the bodies, marks, effects and sounds of figures follow what the simulation does to
 * them. The fixture adds a hero, a rival and the rival's keeper; tests then stun, lock, select or
 * shoot, advance frames and read animator states, child objects and visible effects.
 * FigureSoundsTest adds audio and listens to the console for sound names, while
 * SuperShotStagesTest runs a super shot that stops the clock and interrupts it in several ways.
 * Several checks hinge on timing, with 60 steps to a second.
 */
#include "engine/animation/animation.h"
#include "engine/time/clock.h"
#include "match/character/goalkeeper/ingame_goalie_character_facade.h"
#include "match/kicks/super_shot/super_shots_facade.h"
#include "match/show/figures/character_bodies.h"
#include "match/show/figures/effects/super_shot_charge_view.h"
#include "meta/game/general_constants.h"
#include "tests/support/match_show_test.h"
#include "toolkit/audio/audio_facade.h"
#include "toolkit/math/vectors.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

struct FigureEffectsTest : MatchShowTest {
    // The figures below are initialised before this body runs, so these steps already give them
    // time to get their bodies in the scene.
    FigureEffectsTest() { Step(2); }
    CharacterBody& BodyOf(Figure& figure)
    {
        for (auto* body : world.scenes.FindAll<CharacterBody>())
            if (body->Character() == &figure) return *body;
        throw std::runtime_error("this figure has no body");
    }
    // The model is read-only to callers, but some tests must set its observable flags directly,
    // without playing the situation that would cause them.
    IngameCharacterModel& ModelOf(Figure& figure) { return const_cast<IngameCharacterModel&>(figure.Model()); }
    std::string StateOf(Figure& figure) { return BodyOf(figure).Presenter()->Animator().State(); }
    bool IsSeen(Figure& figure, const char* part) { return BodyOf(figure).GetObject().FindChild(part)->IsActive(); }
    // Looks through the whole scene by name, so it cannot tell whose effect it is.
    bool IsShown(const char* effect)
    {
        return std::ranges::any_of(world.scenes.FindAll<Tarnwick::VfxEffect>(),
                                   [=](auto* shown) { return shown->IsShown() && shown->GetObject().Name() == effect; });
    }
    void Shoot(Figure& figure)
    {
        // The ball must be held and the direction set before the action fires, since the action is
        // what uses them.
        figure.TakeControlOverBall(Get<BallsFacade>().CreateBall(figure.Position()));
        figure.ForceDefineKickDirection({0, 0, 1});
        figure.InputController().FireAction();
    }

    Figure& hero = Add(TeamId::TeamA, HeroPosition, Vector3(0, 0, 8));
    Figure& rival = Add(TeamId::TeamB, HeroPosition, Vector3(3, 0, 0));
    Figure& keeper = Add(TeamId::TeamB, {CharacterRole::Goalkeeper, CharacterSide::Center});
};

TEST_F(FigureEffectsTest, MarkSelectedAndTargetedFigures)
{
    struct {
        bool isSelected, isTargeted;
        const char* marker;
    } cases[] = {{false, false, "Marks/IdleMarker"}, {false, true, "Marks/TargetedMarker"}, {true, false, "Marks/SelectedMarker"}};
    for (auto& [isSelected, isTargeted, marker] : cases) {
        for (auto* figure : {&hero, &rival}) {
            figure->SetSelected(isSelected);
            // Both figures get the same flags, so any difference in their marks comes from the
            // team: the rival shows only the selected marker, and that without a pointer.
            ModelOf(*figure).IsTargetedByOtherCharacter.SetValue(isTargeted);
        }
        Step();
        for (auto* other : {"Marks/IdleMarker", "Marks/TargetedMarker", "Marks/SelectedMarker"})
            EXPECT_EQ(IsSeen(hero, other), other == marker) << marker;
        EXPECT_EQ(IsSeen(hero, "Marks/Vigor"), isSelected);
        EXPECT_FALSE(IsSeen(rival, "Marks/IdleMarker") || IsSeen(rival, "Marks/TargetedMarker") || IsSeen(rival, "Marks/Vigor"));
        EXPECT_EQ(IsSeen(rival, "Marks/SelectedMarker"), isSelected);
    }
    EXPECT_TRUE(IsSeen(hero, "Marks/SelectedMarker/Pointer"));
    EXPECT_FALSE(IsSeen(rival, "Marks/SelectedMarker/Pointer"));
    // The last case left both figures selected, so the marks can vanish only because the part is
    // ending. The cast to a reference throws if the facade has another type.
    dynamic_cast<App::StandIns::IngameMatchFacade&>(Get<IIngameStateFacade>()).isPartEnding = true;
    Step();
    EXPECT_FALSE(IsSeen(hero, "Marks/SelectedMarker") || IsSeen(hero, "Marks/Vigor"));
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(FigureEffectsTest, ShowShotsAndSaves)
{
    Shoot(hero);
    // No step has passed since the shot was fired: the effects must appear at once, while the
    // animator gets two steps to change state.
    EXPECT_TRUE(IsShown("ShotBlast") && IsShown("Shot"));
    Step(2);
    EXPECT_EQ(StateOf(hero), "Shoot");
    keeper.Goalie().MakeKick(*hero.OwnedBall(), {0, 0, -5}, 0);
    Step(2);
    EXPECT_EQ(StateOf(keeper), "Catch");
    EXPECT_TRUE(IsShown("RivalSave"));
    // A second save while the first effect is still visible. The long wait then shows that neither
    // leaves an effect behind.
    keeper.Goalie().MakeKick(*hero.OwnedBall(), {0, 0, -5}, 0);
    Step(180);
    EXPECT_FALSE(IsShown("ShotBlast") || IsShown("Shot") || IsShown("RivalSave"));
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(FigureEffectsTest, ShowKeepersWithTheirHandsAtTheBallsTheySave)
{
    auto& goal = keeper.Goalie().MyGoal();
    keeper.SetPose({goal.Position() + goal.Forward() * 0.5f, goal.Forward()});
    Step(30);
    for (auto [move, side] : {std::pair(GoalieMove::SlideLeft, -1.0f), std::pair(GoalieMove::SlideRight, 1.0f)}) {
        // The place to reach lies 0.6 to the keeper's side. A hand that stayed at the keeper's
        // centre would be 0.6 away, so the limit below is met only by reaching towards that side.
        auto ball = keeper.Position() + Tarnwick::PerpendicularRight(goal.Forward()) * side * 0.6f;
        ShotData shot{{.KickCharacterId = hero.ActorId(), .KickTeamId = TeamId::TeamA}, goal.Position(), hero.Position()};
        shot.Ball = Get<BallsFacade>().CreateBall({0, 0, 0});
        shot.TargetId = goal.GetKickableTarget().TargetId();
        shot.IsSaveForced = true;
        Get<KickFacade>().Shoot(shot);
        keeper.Goalie().Show(move);
        Step(18);
        float nearest = 9;
        // Either hand may make the save. Heights are flattened to 0, so only the distance along
        // the ground counts.
        for (auto hand : {SkeletonSlotId::LeftHand, SkeletonSlotId::RightHand})
            nearest = std::min(
                nearest, glm::distance(Tarnwick::SetY(BodyOf(keeper).Presenter()->GetSlot(hand)->GetTransform().Position(), 0), ball));
        EXPECT_LT(nearest, 0.6f);
        auto body = BodyOf(keeper).Presenter()->GetTransform().Position();
        // The same move is asked for in mid-dive. A restart from the keeper's own place would make
        // the body jump by more than the 0.1 allowed for one frame.
        keeper.Goalie().Show(move);
        Step();
        EXPECT_LT(glm::distance(BodyOf(keeper).Presenter()->GetTransform().Position(), body), 0.1f)
            << "the keeper must dive again from where it lies";
        Step(60);
        EXPECT_EQ(BodyOf(keeper).Presenter()->GetTransform().Position(), keeper.Position())
            << "the body must be back at the keeper's place";
        // Leaves the pitch empty for the dive to the other side.
        Get<BallsFacade>().DestroyAllBalls();
    }
}

// A gesture for which the figure had no time must not follow when it is up again.
TEST_F(FigureEffectsTest, DropGesturesWhileTheFigureIsDown)
{
    rival.AddStun(CharacterStunData::TackleId, 0.5);
    Step(5);
    EXPECT_TRUE(IsShown("Hit"));
    // The lock lasts 6 steps and the stun 30, of which 5 have passed. The push is thus over while
    // the figure is still down, and a gesture kept for later would show up in the following steps.
    rival.AddMoveLock(PushMoveLockId, 0.1);
    for (int step = 0; step < 150; ++step) {
        // The state is read after each single step, because a short gesture could fall between two
        // wider checks.
        Step();
        EXPECT_NE(StateOf(rival), "Pushed");
    }
    ModelOf(rival).Tackle.IsTackling.SetValue(true);
    // The press begins during the tackle and stays on after it, so a delayed gesture would have
    // its chance once the tackle ends.
    ModelOf(rival).PressingModel.IsPerformingPress.SetValue(true);
    Step(30);
    ModelOf(rival).Tackle.IsTackling.SetValue(false);
    for (int step = 0; step < 120; ++step) {
        Step();
        EXPECT_NE(StateOf(rival), "Press");
    }
    rival.AddStun(CharacterStunData::FrozenId, 5);
    // The freeze lasts 300 steps, so 290 is shortly before the thaw. After 120 more, the effect
    // must be gone from the holder, not merely hidden.
    Step(290);
    EXPECT_TRUE(IsShown("Ice")) << "until the figure thaws";
    Step(120);
    EXPECT_FALSE(BodyOf(rival).Presenter()->EffectHolder().FindChild("Ice"));
    EXPECT_THAT(complaints, testing::IsEmpty());
}

// The simulation may turn a figure that lies on the ground.
TEST_F(FigureEffectsTest, KeepTheDirectionOfAFallenFigure)
{
    auto seen = [&] { return BodyOf(rival).Presenter()->GetTransform().Forward(); };
    auto before = seen();
    rival.AddStun(CharacterStunData::TackleId, 0.5);
    Step(2);
    // Two steps into a stun of 30. The check 20 steps later still finds the figure down with its
    // old direction, and the one after 60 more finds it up and turned.
    rival.ForceFacingDirection({1, 0, 0});
    Step(20);
    EXPECT_NEAR(glm::distance(seen(), before), 0, 1e-3f);
    Step(60);
    EXPECT_NEAR(glm::distance(seen(), Vector3(1, 0, 0)), 0, 1e-3f);
}

TEST_F(FigureEffectsTest, GetUpFasterWithABoost)
{
    // The comma makes the steps run before the animator is read, so the value is that of two
    // frames later.
    auto speed = [&] { return Step(2), BodyOf(rival).Presenter()->Animator().Get("RecoverySpeed"); };
    Get<IngameBoostsFacade>().AddBoost(TeamId::TeamB, BoostType::QuickRecovery);
    // The two stuns overlap, and the end of the short one must not yet raise the speed. It doubles
    // from 3 to 6 only after both have ended.
    rival.AddStun(CharacterStunData::FrozenId, 0.1);
    rival.AddStun(CharacterStunData::TackleId, 0.5);
    EXPECT_EQ(speed(), 3) << "the boost has no effect before the last stun ends";
    Step(60);
    EXPECT_EQ(speed(), 6);
}

struct FigureSoundsTest : FigureEffectsTest {
    FigureSoundsTest()
    {
        // A played sound is recognised by its name in a console line, so these tests depend on the
        // audio code writing one.
        Engine::Console::Listen([this](Engine::ConsoleLevel, std::string_view line) {
            for (auto* key : {"body_fall", "ball_control"})
                if (line.find(key) != line.npos) heard.emplace_back(key);
        });
    }
    struct : Tarnwick::ISoundSwitches {
        Tarnwick::IReadOnlyObservableProperty<bool>& IsMusicOn() const override { return on; }
        Tarnwick::IReadOnlyObservableProperty<bool>& IsSfxOn() const override { return on; }
        Tarnwick::ObservableProperty<bool> on{true};
    } switches;
    // Must stay below the switches: members are initialised in the order of declaration, and this
    // one takes a reference to them.
    Tarnwick::AudioFacade audio{field, switches, {std::make_shared<Tarnwick::AudioSettings>(), true}};
    std::vector<std::string> heard;
};

TEST_F(FigureSoundsTest, PlayForFallsAndSpoiltPasses)
{
    using testing::ElementsAre;
    rival.AddStun(CharacterStunData::FrozenId, 0.1);
    rival.AddStun(CharacterStunData::TackleId, 0.5);
    // Both stuns sound at once, without a step. The exchange empties the list, so the next check
    // hears only what comes later.
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("body_fall", "body_fall"));
    Step(60);
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("body_fall")) << "the figure falls when the ice has gone";
    rival.AddMoveLock(IngameConstants::KickOutMoveLockName, 0.1);
    EXPECT_THAT(heard, ElementsAre("ball_control"));
}

struct SuperShotStagesTest : FigureEffectsTest {
    // What happens during the charge: nothing, a new match, the figure being disabled, or its body
    // being destroyed.
    enum class End { Shown, NewMatch, FigureLeaves, PictureGoes };
    void Begin()
    {
        // The skill is in place before the match is entered, and the progress is filled after
        // that, so the shot that follows becomes a super shot.
        match.skills["super_shot"] = std::make_shared<Talents::AbilitySettings>();
        match.OnEnterToIngame.Fire();
        hero.SetPose({{0, 0, 8}, {0, 0, 1}});
        hero.SetSelected(true);
        Get<SuperShotsFacade>().GetSuperShotFacadeForTeam(TeamId::TeamA).UpdateProgress(100);
        Get<KickFacade>().OnShot().Subscribe({heard, [this] { ++shots; }});
        Shoot(hero);
        Step(5);
    }
    int shots = 0;
    Engine::Subscriptions heard;
};

TEST_F(SuperShotStagesTest, EndEvenWhenTheyAreInterrupted)
{
    Begin();
    for (auto end : {End::Shown, End::NewMatch, End::FigureLeaves, End::PictureGoes}) {
        if (end != End::Shown) {
            shots = 0;
            // Begin subscribes again. Without this, a shot in a later round would be counted more
            // than once.
            heard.End();
            Begin();
        }
        SCOPED_TRACE(static_cast<int>(end));
        // The charge stops the match clock, so an interrupted one that failed to restore it would
        // leave the match frozen.
        EXPECT_EQ(Engine::Clock::Current().Scale(), 0);
        EXPECT_EQ(StateOf(hero), "Charge");
        auto charges = world.scenes.FindAll<SuperShotChargeView>();
        // An assertion rather than an expectation, as the next check reads the first element.
        ASSERT_EQ(charges.size(), 1);
        EXPECT_GT(charges[0]->GetObject().FindChild("Shade")->GetTransform().Position().y, 0) << "the grass would hide it";
        if (end == End::NewMatch) match.OnEnterToIngame.Fire();
        if (end == End::FigureLeaves) hero.SetEnable(false);
        if (end == End::PictureGoes) BodyOf(hero).GetObject().Destroy();
        Step(150);
        EXPECT_EQ(Engine::Clock::Current().Scale(), 1);
        // The comparison yields 1 or 0: a new match drops the shot, while losing the figure or its
        // picture must still let it happen exactly once.
        EXPECT_EQ(shots, end != End::NewMatch);
        EXPECT_TRUE(world.scenes.FindAll<SuperShotChargeView>().empty());
        hero.SetEnable(true);
        // The body no longer exists, and BodyOf would throw below. This case therefore has to stay
        // last in the list.
        if (end == End::PictureGoes) break;
        Step(2);
        // During the charge the animation has to run although the clock stands still. Left on,
        // this flag would make the figure ignore later changes of the clock's scale.
        EXPECT_FALSE(BodyOf(hero).Presenter()->GetObject().Find<Engine::Animation>()->unscaled);
        Get<BallsFacade>().DestroyAllBalls();
    }
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
