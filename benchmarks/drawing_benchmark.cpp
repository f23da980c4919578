/*
 * Times whole frames, a step of the world followed by drawing, in an offscreen window. One
 * benchmark loads a real scene and leaves the driver in place; the other fills a scene by hand and
 * replaces the most frequent driver calls with empty functions. Both create the world and the
 * window first, then add the words, read the look and make the renderer. Each draws once before
 * its loop, so that what happens only in a first drawing is not timed.
 */
#include "app/game.h"
#include "engine/animation/animation.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/graphics/text.h"
#include "engine/graphics/flat/sprites.h"
#include "engine/graphics/renderer.h"
#include "engine/look/look.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/window/window.h"
#include "engine/world.h"

#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

using namespace Engine;

namespace {

// While it exists, drawing calls do nothing, so that only the game's own work is measured.
class SilentDriver {
public:
    // The epoxy names are global function pointers, so replacing one affects callers throughout
    // the process until the destructor puts it back.
    SilentDriver()
    {
        Silence(epoxy_glBufferData, [](GLenum, GLsizeiptr, const void*, GLenum) {});
        Silence(epoxy_glDrawElements, [](GLenum, GLsizei, GLenum, const void*) {});
        Silence(epoxy_glDrawElementsInstanced, [](GLenum, GLsizei, GLenum, const void*, GLsizei) {});
        Silence(epoxy_glClear, [](GLbitfield) {});
        Silence(epoxy_glClearBufferfv, [](GLenum, GLint, const GLfloat*) {});
        Silence(epoxy_glTexSubImage2D, [](GLenum, GLint, GLint, GLint, GLsizei, GLsizei, GLenum, GLenum, const void*) {});
        Silence(epoxy_glUseProgram, [](GLuint) {});
        Silence(epoxy_glBindFramebuffer, [](GLenum, GLuint) {});
    }
    // A copy would restore the functions when it ended, while the first object should still keep
    // them silent.
    SilentDriver(const SilentDriver&) = delete;
    ~SilentDriver()
    {
        for (auto& restore : restores_) restore();
    }

private:
    // The identity type keeps the second parameter out of deduction. Function then comes from the
    // pointer alone, and the lambda, which captures nothing, converts to it.
    template <class Function> void Silence(Function& function, std::type_identity_t<Function> nothing)
    {
        // The original must be copied before the next line overwrites it. The reference stays
        // valid because it refers to a global.
        restores_.emplace_back([&function, original = function] { function = original; });
        function = nothing;
    }
    std::vector<std::function<void()>> restores_;
};

// Includes the driver's work, which is most of it without a graphics card.
void FrameOfTheSampler(benchmark::State& state)
{
    World world;
    Window window("benchmark", {621, 1242}, Window::Kind::Offscreen);
    App::AddWords();
    ReadLook();
    auto loading = world.scenes.Load("Sampler");
    while (loading.Progress() < 1) world.Step();
    // Checked apart from the progress, so that an absent scene gives an error instead of the time
    // of an empty frame.
    if (!world.scenes.IsLoaded("Sampler")) return state.SkipWithError("there is nothing to draw");
    Renderer renderer;
    renderer.Draw();
    for (auto _ : state) {
        world.Step();
        renderer.Draw();
        benchmark::DoNotOptimize(RenderTarget::ReadWindow(1, 1));  // waits until it is drawn
    }
}
// Counts the processor time of all threads in the process, so work that a driver does on threads
// of its own is included.
BENCHMARK(FrameOfTheSampler)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();

// 2,000 sprites and 12 figures that move, and 200 labels of which ten change.
void FrameWithSpritesLabelsAndFigures(benchmark::State& state)
{
    World world;
    Window window("benchmark", {621, 1242}, Window::Kind::Offscreen);
    App::AddWords();
    ReadLook();
    Renderer renderer;
    Scene scene("Benchmark");
    scene.Add("camera").Add<Camera>().GetTransform().SetPosition({0, 0, -20});
    std::vector<Object*> sprites;
    for (int i = 0; i < 2000; ++i) {
        sprites.push_back(&scene.Add("sprite"));
        sprites.back()->Add<SpriteRenderer>();
    }
    for (int i = 0; i < 12; ++i) {
        auto& figure = Instantiate(Templates::Current().Get("Figures/Figure"));
        figure.SetActive(true);
        figure.Find<Animation>()->Play("Run");
    }
    auto& canvas = scene.Add("canvas");
    canvas.Add<Canvas>();
    std::vector<Text*> labels;
    for (int i = 0; i < 200; ++i) {
        labels.push_back(&canvas.AddChild("label").Add<Text>());
        labels.back()->SetText("Harbour Cup");
    }
    auto draw = [&] {
        renderer.Draw();
        world.canvases.Draw();
    };
    // Must come before the silence, so that the first drawing still reaches the real driver. Since
    // the silence is declared after the renderer and the window, it also ends before them, and
    // their destructors find the real functions again.
    draw();
    SilentDriver silence;
    float time = 0;
    for (auto _ : state) {
        time += 0.01f;
        // Each sprite swings between -5 and 5, shifted by its index, at one of 50 depths; sprite
        // 120 is at depth 20.
        for (std::size_t i = 0; i < sprites.size(); ++i)
            sprites[i]->GetTransform().SetLocalPosition({std::sin(time + static_cast<float>(i)) * 5, 0, static_cast<float>(i % 50)});
        // The number rises by about one a frame, so these ten texts keep changing while the other
        // 190 stay.
        for (std::size_t i = 0; i < 10; ++i) labels[i]->SetText(std::to_string(static_cast<int>(time * 100) + static_cast<int>(i)));
        world.Step();
        draw();
    }
}
BENCHMARK(FrameWithSpritesLabelsAndFigures)->Unit(benchmark::kMicrosecond);

}  // namespace
