/*
 * Steps a test world through showing, stopping and restarting one effect, and reads the result
 * mostly off a trail that the effect switches on and off. The fixture builds the effect inactive
 * and writes its particle systems and trail into private fields, so a test activates it before
 * showing. Waits run as flows of the fixture, which counts those that have ended. The last test
 * builds its effect from a template text instead.
 */
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/words.h"
#include "tests/support/module_test.h"
#include "toolkit/effects/vfx_effect.h"
#include "toolkit/words.h"

using namespace Tarnwick;
using namespace Engine;

namespace {

struct EffectsTest : ModuleTest, TaskOwner {
    EffectsTest()
    {
        std::vector<Handle<Particles>> systems;
        for (int count : {0, 5, 8}) {
            auto& system = effect->GetObject().AddChild("particles").Add<Particles>();
            system.rate = 0;
            // The first system gets no burst, and with a rate of 0 it emits nothing; the others
            // can burst 5 and 8.
            if (count > 0) system.bursts = {{10, 1, count}};
            systems.emplace_back(system);
        }
        SetField(*effect, "_particleSystems", systems);
        SetField(*effect, "_trails", std::vector<Handle<Trail>>{trail});
    }
    // Inactive, so that the effect does not start before its fields are set.
    Handle<VfxEffect> effect = scene.AddInactive("effect").Add<VfxEffect>();
    // Built from effect, so it must stay declared after it; both exist before the constructor's
    // body runs.
    Trail& trail = effect->GetObject().AddChild("trail").Add<Trail>();
    bool IsSeen() const { return trail.IsActive(); }
    Task<> Show(float seconds, CancellationToken token = {})  // as a flow of another object
    {
        co_await effect->ShowAsync(false, seconds, token);
        // Reached only when the wait returns without throwing, which the tests expect after a
        // newer show, a cancellation and the effect's destruction too.
        ++ended;
    }
    int ended = 0;
};

TEST_F(EffectsTest, LastAsLongAsTheyAreShown)
{
    effect->SetActive(true);
    EXPECT_FALSE(IsSeen());
    auto show = effect->ShowAsync();
    // On at 2.9 seconds and off at 3.1, so the sum of 0.1 steps need not hit the end exactly.
    Step(29, 0.1);
    EXPECT_TRUE(IsSeen());
    Step(2, 0.1);
    EXPECT_FALSE(IsSeen());
    EXPECT_TRUE(show.IsCompleted());
}

TEST_F(EffectsTest, ANewShowEndsTheOneBeforeAndNothingElse)
{
    effect->SetActive(true);
    Show(1).Forget();
    Step(5, 0.1);
    Show(1).Forget();
    // Now 1.3 seconds in: the first show's second has run out, but its end must not hide the newer
    // show, which is only 0.8 old.
    Step(8, 0.1);
    EXPECT_EQ(ended, 1);
    EXPECT_TRUE(IsSeen());
    Step(4, 0.1);
    EXPECT_EQ(ended, 2);
    EXPECT_FALSE(IsSeen());

    CancellationSource cancellation;
    Show(1, cancellation.Token()).Forget();
    EXPECT_TRUE(IsSeen());
    cancellation.Cancel();
    EXPECT_FALSE(IsSeen());
    // The token is already cancelled, so nothing appears even for a moment.
    Show(1, cancellation.Token()).Forget();
    EXPECT_FALSE(IsSeen());
    Step(2);
    EXPECT_EQ(ended, 4);

    Show(1).Forget();
    effect->GetObject().Destroy();
    Step(2);
    EXPECT_EQ(ended, 5);
}

TEST_F(EffectsTest, FadeWhenTheyOnlyStopToEmit)
{
    effect->SetActive(true);
    effect->Show();
    // The trail stays active without emitting, so what is already drawn can fade, while the effect
    // no longer counts as shown.
    effect->StopEmit();
    EXPECT_FALSE(effect->IsShown());
    EXPECT_TRUE(IsSeen());
    EXPECT_FALSE(trail.isEmitting);
    effect->Show();
    EXPECT_TRUE(trail.isEmitting);
}

TEST_F(EffectsTest, BurstAsTheFirstSystemSays)
{
    effect->SetActive(true);
    effect->TriggerBurst();
    std::vector<int> counts;
    for (auto* system : effect->GetObject().FindAllBelow<Particles>()) counts.push_back(system->Count());
    // The third system has a burst of 8 of its own, yet emits 5 like the one before it.
    EXPECT_THAT(counts, testing::ElementsAre(0, 5, 5));
}

TEST_F(EffectsTest, StandInTemplates)
{
    world.directories.assets = folder.path;
    AddEngineWords();
    AddToolkitWords();
    WriteFile(folder.path / "Splash.yaml", R"(
object: Splash
VfxEffect: { _playOnEnable: true, _particleSystems: [Drops], _objects: [Ring], _animation: ., _animationName: Grow }
Animation: { clips: { Grow: { length: 1 } } }
KeepIdentityRotation: {}
children:
  - object: Drops
    Particles: { bursts: [{ maxCount: 3 }] }
  - object: Ring
    AudioPlayOnEnable: { _soundName: splash }
)");
    auto& splash = Instantiate(world.templates.Get("Splash"));
    // Active at first, so that its being inactive after Stop is known to be the effect's doing.
    EXPECT_TRUE(splash.FindChild("Ring")->IsActiveSelf());
    splash.SetActive(true);
    EXPECT_TRUE(splash.Find<VfxEffect>()->IsShown());
    EXPECT_TRUE(splash.Find<Animation>()->IsPlaying("Grow"));
    splash.Find<VfxEffect>()->Stop();
    EXPECT_FALSE(splash.FindChild("Ring")->IsActiveSelf());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
