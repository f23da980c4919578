#include "match/pitch/physics/ground.h"

#include <benchmark/benchmark.h>

#include <memory>

using namespace Tarnwick::Pellaro::Ingame::Physics;

namespace {

struct Player {
    explicit Player(Ground& ground, Vector2 position) : body(ground, 0.28f, {position}) {}

    FigureBody body;
    Sensor shotBounce{body, Layer::Balls, Shape::Disc(0.15f)};
    Sensor feet{body, Layer::Balls, Shape::Disc(0.58f), {0, 0.15f}};
    Sensor tackle{body, Layer::Figures, Shape::Disc(0.08f), {0, 0.35f}};
};

// Ten players run to and fro after a ball that bounces between the walls.
void OneStepOfAPitch(benchmark::State& state)
{
    Ground ground;
    std::vector<std::unique_ptr<Obstacle>> obstacles;
    auto add = [&](Layers layer, Vector2 position, Vector2 size) {
        obstacles.push_back(std::make_unique<Obstacle>(ground, layer, size, Place{position}));
    };
    for (float side : {-1.0f, 1.0f}) {
        add(Layer::Walls, {6.5f * side, 0}, {1, 26});
        add(Layer::Walls, {-4.15f, 12.5f * side}, {4.7f, 1});
        add(Layer::Walls, {4.15f, 12.5f * side}, {4.7f, 1});
        add(Layer::Walls, {0, 13.2f * side}, {3.6f, 1});
        add(Layer::SafeZones, {0, 11.5f * side}, {3.8f, 1});
    }
    Sensor save(ground, Layer::Balls, Shape::Box({4.8f, 0.73f}), {{0, 11.615f}});
    Sensor score(ground, Layer::Balls, Shape::Box({3.6f, 0.6f}), {{0, 12.45f}});
    std::vector<std::unique_ptr<Player>> players;
    for (int i = 0; i < 10; ++i) players.push_back(std::make_unique<Player>(ground, Vector2(float(i % 5) * 2 - 4, float(i / 5) * 4 - 2)));
    BallBody ball(ground, {.drag = 0, .bounciness = 1}, {0.3f, 0});
    ball.Kick({5, 9});
    int felt = 0;
    for (auto& player : players) player->feet.OnStay.Join([&](Body&) { ++felt; });

    for (auto _ : state) {
        for (auto& player : players) {  // each in a circle
            player->body.SetFacing(player->body.GetPlace().ToGround({0.02f, 1}) - player->body.Position());
            player->body.Move(player->body.Facing() * 0.06f);
        }
        ground.Step(1 / 60.0f);
    }
    benchmark::DoNotOptimize(felt);
}
BENCHMARK(OneStepOfAPitch);

}  // namespace
