// The processor time that canvases take, without the driver. All drawing in a frame should fit into two milliseconds.
#include "engine/canvas/canvas_scaler.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/graphics/image.h"
#include "engine/canvas/graphics/text.h"
#include "engine/objects/scene.h"
#include "engine/world.h"

#include <benchmark/benchmark.h>
#include <fmt/format.h>

using namespace Engine;

namespace {

// A canvas with 2,000 images and 200 labels, arranged and composed once by the constructor, so
// that the timed loops begin with a canvas that has been through its first pass.
struct FullScreen {
    FullScreen()
    {
        root.Add<Canvas>();
        root.Add<CanvasScaler>();
        auto ball = Sprite::Find("⚽");
        for (int i = 0; i < 2000; ++i) {
            auto& image = root.AddChild("image").Add<Image>();
            // Odd images get the ball and even ones no sprite, so neighbours in the row differ.
            if (i % 2) image.SetSprite(ball);
            images.push_back(&image);
            image.GetRect().SetSize({40, 40});
            // Fifty to a row, 20 apart though each is 40 wide, so they overlap. Image 51 is at x =
            // 1 * 20 - 500 = -480 and y = 1 * 50 - 1000 = -950.
            image.GetRect().SetAnchoredPosition({i % 50 * 20 - 500, i / 50 * 50 - 1000});
        }
        for (int i = 0; i < 200; ++i) {
            texts.push_back(&root.AddChild("text").Add<Text>());
            texts.back()->SetText(fmt::format("Player {}", i));
        }
        Draw();
    }
    void Draw()
    {
        world.canvases.Arrange();
        root.Find<Canvas>()->Compose();
    }
    // Declared before the scene, so that it is there first and ends last.
    World world;
    Scene scene{"Benchmark"};
    Object& root = scene.Add("canvas");
    std::vector<Image*> images;
    std::vector<Text*> texts;
};

void CanvasThatDoesNotChange(benchmark::State& state)
{
    FullScreen screen;
    for (auto _ : state) screen.Draw();
}
BENCHMARK(CanvasThatDoesNotChange)->Unit(benchmark::kMicrosecond);

void CanvasOf2000MovingSpritesAnd200Labels(benchmark::State& state)
{
    FullScreen screen;
    for (auto _ : state) {
        for (auto* image : screen.images) image->GetRect().MoveBy({0.01f, 0});
        screen.Draw();
    }
}
BENCHMARK(CanvasOf2000MovingSpritesAnd200Labels)->Unit(benchmark::kMicrosecond);

void TwentyLabelsThatCount(benchmark::State& state)
{
    FullScreen screen;
    int count = 0;
    for (auto _ : state) {
        // The count runs on across frames, so no text repeats: the first frame writes 1 to 20, the
        // second 21 to 40.
        for (int i = 0; i < 20; ++i) screen.texts[static_cast<std::size_t>(i)]->SetText(fmt::format("{}", ++count));
        screen.Draw();
    }
}
BENCHMARK(TwentyLabelsThatCount)->Unit(benchmark::kMicrosecond);

}  // namespace
