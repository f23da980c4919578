/*
 * Times the engine's basic work: updating components, ending them, running routines and flows, and
 * resolving objects from a container. Most benchmarks start something in a world and call Step,
 * which lets a frame pass. Those with an argument run at 1,000 and 10,000, so that the two times
 * show how the cost grows.
 */
#include "engine/container/container.h"
#include "engine/flows/completion.h"
#include "engine/flows/waits.h"
#include "engine/objects/scene.h"
#include "engine/routines/routines.h"
#include "engine/scenes/scenes.h"
#include "engine/world.h"

#include <benchmark/benchmark.h>

using namespace Engine;

namespace {

struct Idle : Component {};
struct Ticking : Component {
    int ticks = 0;
    void OnUpdate() override { ++ticks; }
};

void FrameWithTenThousandIdleAndAThousandTicking(benchmark::State& state)
{
    World world;
    Scene scene("Benchmark");
    for (int i = 0; i < 10'000; ++i) scene.Add("idle").Add<Idle>();
    for (int i = 0; i < 1'000; ++i) scene.Add("ticking").Add<Ticking>();
    for (auto _ : state) world.Step();
}
BENCHMARK(FrameWithTenThousandIdleAndAThousandTicking)->Unit(benchmark::kMicrosecond);

// The following should take time proportional to the number, not to its square.
void ComponentsThatEndOneByOne(benchmark::State& state)
{
    World world;
    Scene scene("Benchmark");
    for (auto _ : state) {
        std::vector<Object*> objects;
        for (int i = 0; i < state.range(0); ++i) objects.push_back(&scene.Add("ticking"));
        for (auto* object : objects) object->Add<Ticking>();
        // All objects exist before the first is destroyed, so a search through the remaining ones
        // at each end would show up as quadratic time.
        for (auto* object : objects) object->Destroy();
        world.Step();
    }
}
// Ten times the objects should take about ten times as long, not a hundred times.
BENCHMARK(ComponentsThatEndOneByOne)->Arg(1'000)->Arg(10'000)->Unit(benchmark::kMillisecond);

struct Walking : Component {
    // Never returns by itself, so it can end only along with its component.
    Routine Walk()
    {
        while (true) co_await NextFrame{};
    }
    void OnEnabled() override { Routines::Current().StartOn(*this, Walk()); }
};
void RoutinesThatEndWithTheirComponents(benchmark::State& state)
{
    World world;
    Scene scene("Benchmark");
    for (auto _ : state) {
        auto& parent = scene.Add("parent");
        for (int i = 0; i < state.range(0); ++i) parent.AddChild("walking").Add<Walking>();
        // Lets a frame pass with the routines waiting, before their parent is destroyed with all
        // of them.
        world.Step();
        parent.Destroy();
        world.Step();
    }
}
BENCHMARK(RoutinesThatEndWithTheirComponents)->Arg(1'000)->Arg(10'000)->Unit(benchmark::kMillisecond);

struct Patient : TaskOwner {
    Task<> Wait(CancellationToken token) { co_await Delay(1e9, std::move(token)); }
};
void WaitsThatShareAToken(benchmark::State& state)
{
    World world;
    // Outlives each round's owner, whose waits are still pending when it ends. Whatever they left
    // behind with the token would pile up from round to round.
    CancellationSource source;
    for (auto _ : state) {
        Patient patient;
        for (int i = 0; i < state.range(0); ++i) patient.Wait(source.Token()).Forget();
    }
}
BENCHMARK(WaitsThatShareAToken)->Arg(1'000)->Arg(10'000)->Unit(benchmark::kMillisecond);

struct WaitingOwner : TaskOwner {
    int done = 0;
    Task<> Wait()
    {
        co_await NextFrame{};
        ++done;
    }
};
void AHundredThousandFlowsThatWaitOneFrame(benchmark::State& state)
{
    World world;
    WaitingOwner owner;
    for (auto _ : state) {
        for (int i = 0; i < 100'000; ++i) owner.Wait().Forget();
        world.Step();
    }
}
BENCHMARK(AHundredThousandFlowsThatWaitOneFrame)->Unit(benchmark::kMillisecond);

// Each part needs the one before it, so asking for Part<29> leads through Part<28> and so on to
// Part<0>, which needs nothing: 30 objects in one chain.
template <int I> struct Part {
    explicit Part(Part<I - 1>&) {}
};
template <> struct Part<0> {};
template <int I> void BindPart(Container& container) { container.Bind<Part<I>>(); }

void ResolvingAModuleOfThirtyObjects(benchmark::State& state)
{
    for (auto _ : state) {
        // A new container each round, so that no object is reused from the last one.
        Container container;
        [&]<int... I>(std::integer_sequence<int, I...>) { (BindPart<I>(container), ...); }(std::make_integer_sequence<int, 30>());
        benchmark::DoNotOptimize(&container.Resolve<Part<29>>());
    }
}
BENCHMARK(ResolvingAModuleOfThirtyObjects)->Unit(benchmark::kMicrosecond);

}  // namespace
