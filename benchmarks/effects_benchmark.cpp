/*
 * Times the effects of a window, first while it is shown and hidden again, then in frames where no
 * transition is started. Both run on a clock that Step moves by hand, so the number of frames in a
 * transition does not depend on the machine's speed.
 */
#include "engine/canvas/canvas.h"
#include "engine/canvas/canvas_group.h"
#include "engine/objects/scene.h"
#include "engine/world.h"
#include "presentation/effects/effect_group.h"
#include "presentation/effects/effectors/alpha_effector.h"
#include "presentation/effects/effectors/transform_effectors.h"

#include <benchmark/benchmark.h>

using namespace Halvene::Effects;

namespace {

struct Window {
    // Every tenth of its 200 parts fades and slides.
    explicit Window(ControlMode mode)
    {
        root.Add<Engine::Canvas>();
        auto data = std::make_shared<EffectData>();
        data->effectorData = {std::make_shared<AlphaEffectorData>(), std::make_shared<SlideEffectorData>()};
        data->behaviour.emplace_back();
        for (int i = 0; i < 200; ++i) {
            // Added inactive, so that an effect has its data and mode before its part becomes
            // active.
            auto& part = root.AddInactiveChild("part");
            part.Add<Engine::CanvasGroup>();
            if (i % 10 == 0) {
                auto& effect = part.Add<Effect>();
                // All 20 effects share one data object.
                effect.data = data;
                effect.controlMode = mode;
            }
            part.SetActive(true);
        }
        Step();
    }
    void Step()
    {
        time.seconds += 1.0 / 60;
        world.Step();
    }
    // The order of these three matters: the reference is taken before the pointer moves into the
    // world, which then keeps the clock alive.
    std::unique_ptr<Engine::ManualTime> ownTime = std::make_unique<Engine::ManualTime>();
    Engine::ManualTime& time = *ownTime;
    Engine::World world{std::move(ownTime)};
    Engine::Scene scene{"Benchmark"};
    Engine::Object& root = scene.Add("window");
    EffectGroup effects{root.Add<Engine::Component>()};
};

void AWindowOf200PartsComesAndGoes(benchmark::State& state)
{
    Window window(ControlMode::Transition);
    for (auto _ : state) {
        // Showing ends when the flag turns true and hiding when it turns false, so each round
        // leaves the window hidden, ready for the next.
        bool isOver = false;
        window.effects.PlayShowTransition([&] { isOver = true; });
        while (!isOver) window.Step();
        window.effects.PlayHideTransition([&] { isOver = false; });
        while (isOver) window.Step();
    }
}
BENCHMARK(AWindowOf200PartsComesAndGoes)->Unit(benchmark::kMicrosecond);

void AFrameOfRestingEffects(benchmark::State& state)
{
    Window window(ControlMode::Independent);
    for (auto _ : state) window.Step();
}
BENCHMARK(AFrameOfRestingEffects);

}  // namespace
