#include "match/pitch/physics/ground.h"

#include <gtest/gtest.h>

#include <memory>

namespace Tarnwick::Pellaro::Ingame::Physics {
namespace {

constexpr float step = 1 / 60.0f;

// A closed pitch of 12 x 24 m.
class PhysicsTest : public testing::Test {
protected:
    Ground ground;
    Obstacle left{ground, Layer::Walls, {1, 26}, {{-6.5f, 0}}};
    Obstacle right{ground, Layer::Walls, {1, 26}, {{6.5f, 0}}};
    Obstacle top{ground, Layer::Walls, {14, 1}, {{0, 12.5f}}};
    Obstacle bottom{ground, Layer::Walls, {14, 1}, {{0, -12.5f}}};
};

TEST_F(PhysicsTest, FigureSlidesAlongAWallAndStopsAtAnotherFigure)
{
    FigureBody figure(ground, 0.28f, {{5.6f, 0}});
    auto came = figure.Move({1, 1});
    EXPECT_NEAR(came.x, 0.12f, 1e-4f);
    EXPECT_NEAR(came.y, 1, 1e-4f);

    FigureBody other(ground, 0.28f, {{5.72f, 2}});
    figure.Move({0, 1});
    EXPECT_NEAR(figure.Position().y, 2 - 0.56f, 1e-3f);
    EXPECT_EQ(other.Position(), Vector2(5.72f, 2));
}

TEST_F(PhysicsTest, BallReboundsAtTheAngleAtWhichItCame)
{
    BallBody ball(ground, {.drag = 0}, {5, 0});
    int bounces = 0;
    ball.OnBounce.Join([&](const Bounce& bounce) { bounces += &bounce.obstacle == &right; });
    ball.Kick({10, 10});
    for (int i = 0; i < 12; ++i) ground.Step(step);
    EXPECT_EQ(bounces, 1);
    EXPECT_NEAR(ball.Velocity().x, -ball.Velocity().y, 1e-4f);
    EXPECT_LT(ball.Velocity().y, 10);
}

}  // namespace
}  // namespace Tarnwick::Pellaro::Ingame::Physics
