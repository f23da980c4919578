/*
 * Compares two ways to five hundred objects: loading a template from YAML and copying one that is
 * already loaded, both on the same generated file in a temporary folder.
 */
#include "engine/files/files.h"
#include "engine/files/folders.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/templates/vocabulary.h"
#include "engine/world.h"

#include <benchmark/benchmark.h>
#include <fmt/format.h>

namespace TemplatesBenchmark {

using namespace Engine;

// The fields differ in kind, so that reading and copying deal with text, a number, a vector and a
// reference to another object.
struct Label : Component {
    std::string text;
    float size = 0;
    Vector3 offset{0};
    Handle<Label> next;
    FIELDS(Label, text, size, offset, next)
};

struct FiveHundredObjects {
    FiveHundredObjects()
    {
        // The file names Label, so the vocabulary has to know it before a template is read.
        Vocabulary::Known().Add<Label>();
        std::string text = "object: List\nchildren:\n";
        for (int i = 0; i < 499; ++i)
            text += fmt::format("  - object: Item{0}\n    position: [{0}, 0, 0]\n"
                                "    Label: {{ text: Number {0}, size: 12.5, offset: [0, 1, 0], next: ../Item0 }}\n",
                                i);
        WriteFile(folder.path / "List.yaml", text);
    }
    TemporaryFolder folder;
    // Declared after the folder, whose path it takes, and so destroyed before it.
    World world{std::make_unique<ManualTime>(), {folder.path, folder.path, folder.path}};
};

void LoadingATemplateOfFiveHundredObjects(benchmark::State& state)
{
    FiveHundredObjects file;
    for (auto _ : state) {
        Templates templates;
        benchmark::DoNotOptimize(&templates.Get("List"));
    }
}
BENCHMARK(LoadingATemplateOfFiveHundredObjects)->Unit(benchmark::kMillisecond);

void CopyingATemplateOfFiveHundredObjects(benchmark::State& state)
{
    FiveHundredObjects file;
    auto& original = file.world.templates.Get("List");
    for (auto _ : state) {
        auto& copy = Instantiate(original);
        state.PauseTiming();
        // Copies are removed off the clock, or they would pile up in the world from pass to pass.
        copy.Destroy();
        file.world.Step();
        state.ResumeTiming();
    }
}
BENCHMARK(CopyingATemplateOfFiveHundredObjects)->Unit(benchmark::kMillisecond);

}  // namespace TemplatesBenchmark
