#include "engine/canvas/canvas.h"
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/renderer.h"
#include "engine/look/look.h"
#include "engine/objects/scene.h"
#include "engine/window/window.h"
#include "engine/words.h"
#include "engine/world.h"
#include "meta/outfits/photo.h"
#include "meta/words.h"

#include <benchmark/benchmark.h>

#include <chrono>

using namespace Engine;
using Tarnwick::Pellaro::Outfits::Photo;

namespace {

// A screen of players that have no photos yet. Measures the longest of its frames, in which the game stutters.
void SixtyNewPhotos(benchmark::State& state)
{
    World world;
    Window window("benchmark", {621, 1242}, Window::Kind::Offscreen);
    AddEngineWords();
    Tarnwick::Pellaro::AddMetaWords();
    ReadLook();
    Renderer renderer;
    float width = 100;
    for (auto _ : state) {
        Scene scene("Benchmark");
        auto& canvas = scene.Add("canvas");
        canvas.Add<Canvas>();
        for (int i = 0; i < 60; ++i) {
            auto& photo = canvas.AddChild("photo").Add<Photo>();
            photo.GetRect().SetAnchors({0, 0}, {0, 0});
            photo.GetRect().SetSize({++width, 150});  // a new size for each, so that none is reused
            photo.Take("Regular", {"kit_home", "ch_05"});
        }
        std::chrono::duration<double> longest{0};
        for (int frame = 0; frame < 60; ++frame) {
            auto begin = std::chrono::steady_clock::now();
            world.Step();
            renderer.Draw();
            benchmark::DoNotOptimize(RenderTarget::ReadWindow(1, 1));  // waits until it is drawn
            longest = std::max(longest, std::chrono::duration<double>(std::chrono::steady_clock::now() - begin));
        }
        state.SetIterationTime(longest.count());
    }
}
BENCHMARK(SixtyNewPhotos)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(3);

}  // namespace
