// The cost of showing and hiding a window, without the effects of its template.
#include "engine/canvas/canvases.h"
#include "engine/canvas/graphics/image.h"
#include "engine/world.h"
#include "framework/core/core.h"
#include "framework/update_host/update_host_service.h"
#include "presentation/ui/hierarchy/transform_hierarchy.h"
#include "presentation/ui/modal_window.h"

#include <benchmark/benchmark.h>

using namespace Halvene;

namespace {

// A world with a started framework and one window of 200 images in a hierarchy. The members depend
// on each other in the order of their declaration, which is also the order in which they are
// created.
struct OneWindow {
    OneWindow()
    {
        ServiceClasses services;
        services.Add<UpdateHostService, IUpdateHostService>();
        framework.emplace(services);
        // Starting may take frames, which nobody but this loop provides.
        for (auto started = Core::Initialize(); !started.IsCompleted();) Step();
        for (int i = 0; i < 200; ++i) window.GetObject().AddChild("part").Add<Engine::Image>();
        hierarchy.AddWindow(window);
    }
    // The hierarchy lets go of the window while both still exist.
    ~OneWindow() { hierarchy.RemoveAll(); }
    void Step()
    {
        time.seconds += 1.0 / 60;
        world.Step();
        // No display draws here, so the canvases are composed by hand to count that work in.
        for (auto* canvas : canvases) canvas->Compose();
    }

    std::unique_ptr<Engine::ManualTime> ownTime = std::make_unique<Engine::ManualTime>();
    // Taken before the pointer moves into the world; the object itself stays where it is, so the
    // reference remains valid.
    Engine::ManualTime& time = *ownTime;
    Engine::World world{std::move(ownTime)};
    std::optional<CoreInitializer> framework;
    UI::UIConfigNode settings;
    Engine::Object& root = world.scenes.Lasting().Add("UI");
    UI::TransformHierarchy hierarchy{root, nullptr, settings};
    // Searched after the hierarchy is built, so that canvases it adds below the root are found.
    std::vector<Engine::Canvas*> canvases = root.FindAllBelow<Engine::Canvas>();
    UI::Window& window = world.scenes.Lasting().AddInactive("window").Add<UI::ModalWindow>();
};

void AWindowOf200ObjectsShowsAndHides(benchmark::State& state)
{
    OneWindow one;
    for (auto _ : state) {
        for (auto shown = one.window.Show(); !shown.IsCompleted();) one.Step();
        for (auto hidden = one.window.Hide(); !hidden.IsCompleted();) one.Step();
    }
}
BENCHMARK(AWindowOf200ObjectsShowsAndHides)->Unit(benchmark::kMicrosecond);

void AFrameWithoutWindows(benchmark::State& state)
{
    OneWindow one;
    for (auto _ : state) one.Step();
}
BENCHMARK(AFrameWithoutWindows);

void AFrameWithAVisibleWindow(benchmark::State& state)
{
    OneWindow one;
    one.window.ShowWithoutTransition().Forget();
    one.Step();
    for (auto _ : state) one.Step();
}
BENCHMARK(AFrameWithAVisibleWindow);

}  // namespace
