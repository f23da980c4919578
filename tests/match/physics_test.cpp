/*
 * Checks the flat physics of the pitch: figures that are moved and slide, balls that fly and
 * rebound, sensors that report what they feel, and rays. Bodies and sensors register with a Ground
 * when they are made. FigureBody::Move takes effect at once, while balls travel, sensors report
 * and overlapping figures part in Ground::Step. Many tests compare with distances worked out by
 * hand from the radius of a figure, 0.28 m, and of a ball, 0.14 m. Long random runs look for
 * places where a body might slip through a wall.
 */
#include "engine/values/random.h"
#include "match/pitch/pitch_walls.h"

#include <gtest/gtest.h>

#include <memory>

namespace Tarnwick::Pellaro::Ingame::Physics {
namespace {

constexpr float step = 1 / 60.0f;

class PhysicsTest : public testing::Test {
protected:
    void Steps(int count)
    {
        while (count--) ground.Step(step);
    }
    // The small addition gives a draw of exactly (0, 0) a length, as normalising it would yield no
    // number.
    Vector2 AnyDirection() { return glm::normalize(Vector2(chance.Between(-1, 1), chance.Between(-1, 1) + 1e-3f)); }
    // Tells whether a disc with its centre at this point fits in, with 1 mm of tolerance. The
    // first area is the strip from net to net between the posts, the second the field itself. For
    // a figure at (1.6, 11.8) both say no, as 1.6 > 1.521 and 11.8 > 11.721, but it is hypot(0.2,
    // 0.2) = 0.283 m from the post and so just fits round it.
    static bool IsInField(Vector2 point, float radius)
    {
        bool isInGoal = std::abs(point.x) < 1.8f + 1e-3f - radius && std::abs(point.y) < 12.7f + 1e-3f - radius;
        return isInGoal || (std::abs(point.x) < 6 + 1e-3f - radius && std::abs(point.y) < 12 + 1e-3f - radius) ||
               // round the edge of a goal's wall
               (std::abs(point.y) < 12.7f && std::abs(point.x) < 1.8f &&
                std::hypot(1.8f - std::abs(point.x), std::abs(point.y) - 12) > radius - 1e-3f);
    }

    PitchSettings settings;  // 12 x 24 m, goals of 3.6 m whose nets hang 0.7 m behind the line
    Ground ground;
    // Must stay below the ground and the settings, since members are built in the order in which
    // they are declared.
    PitchWalls walls{ground, settings};
    Engine::Random chance{7};
};

// A point that moves in tiny steps meets the shape at the same place.
TEST_F(PhysicsTest, FirstTouchIsTheSameAsInSmallSteps)
{
    for (int i = 0; i < 1000; ++i) {
        // Each measure is 0 now and then, so that discs, rounded lines and boxes with sharp
        // corners all occur.
        Shape shape{{chance.Below(0, 3) ? chance.Between(0, 2) : 0, chance.Below(0, 3) ? chance.Between(0, 2) : 0},
                    chance.Below(0, 3) ? chance.Between(0.1f, 1) : 0};
        // Without a radius the shape could be a mere line or point, and the small steps would jump
        // over it without ever finding a distance of 0.
        if (shape.radius == 0) shape.halfSize += 0.05f;
        Place place{{chance.Between(-1, 1), chance.Between(-1, 1)}, AnyDirection()};
        Vector2 from{chance.Between(-4, 4), chance.Between(-4, 4)}, move = AnyDirection() * chance.Between(0, 6);
        // Only starts outside the shape are compared.
        if (DistanceTo(shape, place, from).length <= 0) continue;

        constexpr float parts = 1000;
        // Counts thousandths of the way, and ends at 1001 if nothing was met.
        float felt = 0;
        while (felt <= parts && DistanceTo(shape, place, from + move * (felt / parts)).length > 0) ++felt;
        auto touch = FirstTouch(shape, place, from, move);
        if (felt <= parts) {
            ASSERT_TRUE(touch) << i;
            // The small steps notice the shape up to one part late: a touch at 0.4203 is felt at
            // 0.421.
            EXPECT_NEAR(touch->share, felt / parts, 1.5f / parts) << i;
            // The normal has to point against the movement, or at most across it.
            EXPECT_LT(glm::dot(touch->normal, move), 1e-4f) << i;
        } else if (touch) {  // it may just graze the shape between two steps
            EXPECT_NEAR(DistanceTo(shape, place, from + move * touch->share).length, 0, 1e-3f) << i;
        }
    }
}

TEST_F(PhysicsTest, FigureSlidesAlongAWallAndStopsAtAnotherFigure)
{
    // The wall is at x = 6, so the centre can get to 5.72. Of the step to the right 0.12 m remain,
    // while the part along the wall is kept whole.
    FigureBody figure(ground, 0.28f, {{5.6f, 0}});
    auto came = figure.Move({1, 1});
    EXPECT_NEAR(came.x, 0.12f, 1e-4f);
    EXPECT_NEAR(came.y, 1, 1e-4f);

    FigureBody other(ground, 0.28f, {{5.72f, 2}});
    // The other one stands straight ahead and the wall is on the right, so the figure stops one
    // diameter, 0.56 m, before it and must not push it.
    figure.Move({0, 1});
    EXPECT_NEAR(figure.Position().y, 2 - 0.56f, 1e-3f);
    EXPECT_EQ(other.Position(), Vector2(5.72f, 2));

    FigureBody third(ground, 0.28f, {{2, 0}});
    FigureBody besides(ground, 0.28f, {{2.2f, 1}});
    EXPECT_GT(third.Move({0, 2}).y, 1.5f) << "a figure runs round another that is not right in its way";
}

TEST_F(PhysicsTest, RunningFiguresStayInTheFieldAndNeverOverlap)
{
    std::vector<std::unique_ptr<FigureBody>> figures;
    // Two rows of five: i = 7 gives x = 7 % 5 - 2 = 0 and y = 7 / 5 * 4 - 2 = 2, in whole numbers.
    for (int i = 0; i < 10; ++i) figures.push_back(std::make_unique<FigureBody>(ground, 0.28f, Place{{i % 5 - 2.0f, i / 5 * 4 - 2.0f}}));
    // The first of each row may enter the goals, since its layers leave out what holds the others
    // back in front of them.
    for (int keeper : {0, 5}) figures[keeper]->SetStoppedBy(Layer::Walls | Layer::Nets | Layer::Figures);

    std::vector<Vector2> aims(10);
    for (int i = 0; i < 60 * 60 * 2; ++i) {
        for (int one = 0; one < 10; ++one) {
            // Mostly all towards the same place, to be in each other's way.
            if (i % 90 == 0) aims[one] = chance.Below(0, 4) ? aims[0] : Vector2(chance.Between(-7, 7), chance.Between(-14, 14));
            // Many aims lie outside the field, up to 7 and 14 m from the centre, which makes the
            // figures press against walls and corners.
            Vector2 towards = aims[one] - figures[one]->Position();
            if (glm::length(towards) < 0.1f) continue;
            // Usually a fast run of 4.8 m a second, but about one move in 200 is a leap of 1.5 m.
            // That is more than the width of a figure and could carry it through another one if
            // only its end were checked.
            figures[one]->Move(glm::normalize(towards) * (chance.Below(0, 200) ? 0.08f : 1.5f));
        }
        // Checked before the ground's step, so Move alone has to keep the figures apart and
        // inside.
        for (int one = 0; one < 10; ++one) {
            ASSERT_TRUE(IsInField(figures[one]->Position(), 0.28f))
                << i << ": " << figures[one]->Position().x << ", " << figures[one]->Position().y;
            // The others must also keep out of the area in front of a goal, which begins 1 m
            // before the line.
            if (one % 5) ASSERT_FALSE(std::abs(figures[one]->Position().x) < 0.9f && std::abs(figures[one]->Position().y) > 11 - 0.279f);
            for (int other = 0; other < one; ++other)
                ASSERT_GT(glm::distance(figures[one]->Position(), figures[other]->Position()), 0.56f - 1e-3f) << i;
        }
        ground.Step(step);
    }
}

TEST_F(PhysicsTest, FiguresThatMayPassEachOtherPartWhenTheyNoLongerMay)
{
    FigureBody fallen(ground, 0.28f, {{5.72f, 0}}), runner(ground, 0.28f, {{4, 0}}), onTop(ground, 0.28f, {{5.72f, 0}});
    fallen.SetPassing(true);
    // The runner passes the fallen one but meets the figure that stands on the same spot: 1.72 m
    // away, less one diameter.
    EXPECT_NEAR(runner.Move({5, 0}).x, 1.72f - 0.56f, 1e-3f) << "other figures must still stop the runner";
    onTop.SetActive(false);
    runner.Move({5, 0});
    EXPECT_NEAR(runner.Position().x, 5.72f, 1e-3f);

    // Now all three are at one place beside the wall, with no direction that tells them how to
    // part.
    fallen.SetPassing(false);
    onTop.SetActive(true);
    Steps(1);
    EXPECT_LT(glm::distance(fallen.Position(), runner.Position()), 0.2f) << "they do not jump";
    Steps(60);
    for (auto [one, other] : {std::pair{&fallen, &runner}, {&fallen, &onTop}, {&runner, &onTop}}) {
        EXPECT_GT(glm::distance(one->Position(), other->Position()), 0.56f - 1e-3f);
        EXPECT_TRUE(IsInField(one->Position(), 0.28f));
    }
}

TEST_F(PhysicsTest, CrowdComesOutOfACornerInWhichAllStandAtOnePlace)
{
    std::vector<std::unique_ptr<FigureBody>> crowd;
    for (int i = 0; i < 5; ++i) crowd.push_back(std::make_unique<FigureBody>(ground, 0.28f, Place{{-5.72f, 11.72f}}));
    for (int i = 0; i < 120; ++i) {
        // Pushes each figure further into the corner before every step, so the ground has to part
        // them against their own movement. That is why the distance asked for below is a little
        // less than the full 0.56 m.
        for (auto& figure : crowd) figure->Move({-0.05f, 0.06f});
        Steps(1);
    }
    for (auto& one : crowd)
        for (auto& other : crowd)
            if (one != other) EXPECT_GT(glm::distance(one->Position(), other->Position()), 0.5f) << "all still push inwards";
}

TEST_F(PhysicsTest, BallReboundsAtTheAngleAtWhichItCame)
{
    BallBody ball(ground, {.drag = 0}, {5, 0});
    std::vector<float> speeds;
    ball.OnBounce.Join([&](const Bounce& bounce) {
        // The point lies on the wall, not at the ball's centre, which is 0.14 m nearer to the
        // middle at that time.
        EXPECT_NEAR(bounce.point.x, 6, 1e-4f);
        speeds.push_back(bounce.speed);
    });
    ball.Kick({10, 10});
    Steps(12);
    ASSERT_EQ(speeds.size(), 1);
    EXPECT_NEAR(speeds[0], 14.142f, 1e-3f);
    EXPECT_NEAR(ball.Velocity().x, -ball.Velocity().y, 1e-4f);
    // The loss is reckoned from the part of the speed across the wall, here 10 down to 7.5, which
    // leaves 12.5 in all. The direction is mirrored all the same, so the ball leaves at 45 degrees
    // with about (-8.84, 8.84).
    EXPECT_NEAR(glm::length(ball.Velocity()), std::hypot(10, 7.5f), 1e-3f);
}

TEST_F(PhysicsTest, BallWithoutBouncinessStopsAtAPost)
{
    constexpr Vector2 post{1.8f, 12};
    BallBody ball(ground, {.bounciness = 0}, {0, 0});
    // Comes from 1 m away at angles from straight along the field to nearly along the goal line.
    // Four steps at 20 m a second are enough for 1.33 m, so only the post can stop the ball.
    for (float angle = 0; angle < 1.5f; angle += 0.01f) {
        Vector2 way{std::sin(angle), std::cos(angle)};
        ball.SetPosition(post - way);
        ball.Kick(way * 20.0f);
        Steps(4);
        ASSERT_NEAR(glm::distance(ball.Position(), post), 0.14f, 1e-3f) << angle;
    }
}

TEST_F(PhysicsTest, BallRollsAsFarAsItsDragSays)
{
    BallBody ball(ground, {.drag = 1}, {0, -10});
    ball.Kick({0, 9});
    Steps(60);
    // Each step takes a sixtieth of the speed away, so after 60 steps about 3.28 of 9 are left.
    EXPECT_NEAR(ball.Velocity().y, 9 * std::pow(1 - step, 60), 1e-3f);
    Steps(60 * 10);
    // The drag acts before the ball moves, so the way adds up to 9 * 59 / 60 = 8.85 m, and the
    // ball comes to rest near y = -1.15.
    EXPECT_NEAR(ball.Position().y, -10 + 9 * (1 - step), 0.01f);
}

TEST_F(PhysicsTest, NoBallIsFastEnoughToLeaveTheField)
{
    // A wall without any depth, which a ball can only be stopped by if its whole way is examined.
    Obstacle thin(ground, Layer::Walls, {0.5f, 0}, {{0, 3}});
    BallBody ball(ground, {.drag = 0, .bounciness = 1}, {0, 0});
    for (int i = 0; i < 60 * 60 * 5; ++i) {
        // Takes turns between 20 and 400 m a second. The latter is 6.7 m in one step, more than
        // half the width of the field.
        if (i % 40 == 0) ball.Kick(AnyDirection() * (i % 80 ? 20.0f : 400.0f));
        if (i % 100 == 50) {  // carried by a figure that turns round beside a wall
            ball.Hold();
            ball.Carry(ball.Position() + AnyDirection() * 0.65f);
        }
        ground.Step(step);
        ASSERT_TRUE(IsInField(ball.Position(), 0.14f)) << i << ": " << ball.Position().x << ", " << ball.Position().y;
    }
}

// Writes down what a sensor reports.
struct Diary {
    // The listeners keep a pointer to this diary, so it must not be moved or copied, nor end while
    // the sensor still reports.
    explicit Diary(Sensor& sensor, std::string name = "")
    {
        sensor.OnEnter.Join([this, name](Body&) { text += name + "in "; });
        sensor.OnStay.Join([this, name](Body&) { text += name + "there "; });
        sensor.OnExit.Join([this, name](Body&) { text += name + "out "; });
    }
    // Hands out the text and empties it, so that each check sees only what came since the one
    // before.
    std::string Take() { return std::exchange(text, ""); }
    std::string text;
};

TEST_F(PhysicsTest, SensorFeelsBodiesEnterStayAndLeave)
{
    FigureBody figure(ground, 0.28f, {{0, 0}, {1, 0}});
    // The offset is measured along the facing. Towards (1, 0) the disc's centre is at (0.2, 0),
    // 0.63 m from the ball and just within 0.5 + 0.14. Once the figure faces (0, 1) it is 0.85 m
    // away.
    Sensor feet(figure, Layer::Balls, Shape::Disc(0.5f), {0, 0.2f});
    Diary diary(feet);
    BallBody ball(ground, {}, {0.83f, 0});
    Steps(2);
    // The step in which a body enters reports that it stays as well.
    EXPECT_EQ(diary.Take(), "in there there ") << "a ball at rest is felt in every step";
    figure.SetFacing({0, 1});
    Steps(2);
    EXPECT_EQ(diary.Take(), "out ") << "it turns with its figure";

    figure.SetFacing({1, 0});
    Steps(1);
    ball.Hold();
    Steps(2);
    // The held ball is no longer felt, and no exit is reported for it. Once released it enters
    // anew.
    EXPECT_EQ(diary.Take(), "in there ");
    ball.Release();
    Steps(1);
    EXPECT_EQ(diary.Take(), "in there ");
    // Switching the figure off, like the sensor further down, forgets the contact without an exit.
    figure.SetActive(false);
    Steps(1);
    figure.SetActive(true);
    Steps(1);
    EXPECT_EQ(diary.Take(), "in there ");
    feet.SetActive(false);
    Steps(1);
    EXPECT_EQ(diary.Take(), "");
    feet.SetActive(true);
    // A ball that was stopped is not felt and takes no kick, though it lies within reach.
    ball.Stop();
    ball.Kick({1, 0});
    Steps(1);
    EXPECT_EQ(diary.Take(), "");
    EXPECT_EQ(ball.Velocity(), Vector2(0));
}

TEST_F(PhysicsTest, SensorFeelsOtherFiguresButNotItsOwn)
{
    FigureBody slider(ground, 0.28f), rival(ground, 0.28f, {{0, 2}});
    std::string left = "left winger";
    slider.SetOwner(left);
    // The foot's centre is 0.35 m from that of its own figure, less than 0.28 + 0.08, so it
    // overlaps its own body and has to leave it out.
    Sensor foot(slider, Layer::Figures, Shape::Disc(0.08f), {0, 0.35f});
    Diary diary(foot);
    Steps(1);
    EXPECT_EQ(diary.Take(), "");
    // Brings the foot to y = 1.75, beyond the near edge of the rival at 1.72, while the bodies
    // stay 0.04 m apart.
    slider.Move({0, 1.4f});
    Steps(1);
    EXPECT_EQ(diary.Take(), "in there ");
    rival.SetActive(false);
    Steps(1);
    EXPECT_EQ(diary.Take(), "");
    EXPECT_EQ(slider.Owner<std::string>(), &left);
    // Asking for an owner of another type yields null, not a pointer cast to the wrong type.
    EXPECT_EQ(slider.Owner<Ground>(), nullptr);
}

// The keeper's box lies in front of the goal's. A ball that is kicked, held or stopped there is not reported any further in this step.
TEST_F(PhysicsTest, FastBallIsFeltByEveryBoxUntilItIsTaken)
{
    Sensor save(ground, Layer::Balls, Shape::Box({4.8f, 0.73f}), {{0, 11.615f}});
    Sensor score(ground, Layer::Balls, Shape::Box({3.6f, 0.5f}), {{0, 12.4f}});
    Diary diary(save, "save ");
    Diary goals(score, "goal ");
    BallBody ball(ground, {}, {0, 10.5f});
    // The ball ends near y = 12.5, past the first box, which reaches from 11.25 to 11.98. It is
    // only felt there because sensors look at the whole way of a step.
    ball.Kick({0, 120});  // 2 m a step
    Steps(1);
    EXPECT_EQ(diary.Take(), "save in save there ");
    EXPECT_EQ(goals.Take(), "goal in goal there ");

    struct Way {
        const char* name;
        std::function<void(BallBody&)> act;
    };
    for (auto& way : {Way{"kicked", [](BallBody& b) { b.Kick({0, -5}); }}, Way{"held", [](BallBody& b) { b.Hold(); }},
                      Way{"stopped", [](BallBody& b) { b.Stop(); }}}) {
        BallBody shot(ground, {}, {0, 10.5f});
        Engine::Action<void(Body&)> act = [&](Body& body) {
            // The first ball is still on the ground, so the listener has to make sure that it acts
            // on the shot.
            if (&body == &shot) way.act(shot);
        };
        save.OnEnter.Join(act);
        // A stopped ball is not felt, so whatever the goal's diary holds afterwards came from the
        // shot.
        ball.Stop();
        shot.Kick({0, 120});
        Steps(1);
        // Must leave before the turn ends, since it refers to the shot and the way, which end with
        // it.
        save.OnEnter.Leave(act);
        EXPECT_EQ(goals.Take(), "") << way.name;
    }
}

// When two figures both reach the ball, neither team is always the first.
TEST_F(PhysicsTest, FiguresTakeTurnsInReachingTheBallFirst)
{
    FigureBody ours(ground, 0.28f, {{-0.3f, 0}}), theirs(ground, 0.28f, {{0.3f, 0}});
    Sensor ourFeet(ours, Layer::Balls, Shape::Disc(0.5f)), theirFeet(theirs, Layer::Balls, Shape::Disc(0.5f));
    std::string first;
    ourFeet.OnStay.Join([&](Body&) { first += "a"; });
    theirFeet.OnStay.Join([&](Body&) { first += "b"; });
    BallBody ball(ground, {}, {0, 0.3f});
    Steps(2);
    // Whoever comes first in one step comes second in the next.
    EXPECT_TRUE(first == "abba" || first == "baab") << first;
}

TEST_F(PhysicsTest, ListenersMayDestroyAndCreateBodies)
{
    auto figure = std::make_unique<FigureBody>(ground, 0.28f);
    auto first = std::make_unique<Sensor>(*figure, Layer::Balls, Shape::Disc(1));
    auto second = std::make_unique<Sensor>(*figure, Layer::Balls | Layer::Figures, Shape::Disc(1));
    auto rival = std::make_unique<FigureBody>(ground, 0.28f, Place{{0.6f, 0}});
    std::vector<std::unique_ptr<BallBody>> balls;
    balls.push_back(std::make_unique<BallBody>(ground, BallTraits{}, Vector2(0)));
    int told = 0;

    first->OnEnter.Join([&](Body&) {  // destroys the ball that it is told of, and creates another one
        ++told;
        balls.clear();
        balls.push_back(std::make_unique<BallBody>(ground, BallTraits{}, Vector2(0, 0.1f)));
    });
    first->OnStay.Join([&](Body&) { told += 100; });
    Steps(3);
    // One for each step. If the destroyed ball, or the new one in the same step, were still
    // reported as staying, 100 would be added.
    EXPECT_EQ(told, 3) << "each new ball is felt in the next step";

    // The sensor is destroyed from within its own event.
    first->OnEnter.Join([&](Body&) { first.reset(); });
    Steps(1);
    EXPECT_FALSE(first);
    second->OnStay.Join([&](Body& body) {  // destroys the figure that carries the sensor
        // The rival is within reach of this sensor too. So this also shows that nothing more is
        // reported once the figure is gone.
        EXPECT_EQ(&body, balls[0].get());
        figure.reset();
    });
    Steps(2);
    EXPECT_FALSE(figure);
    // The sensor is left without its figure, and must bear being called.
    second->SetActive(true);

    auto wall = std::make_unique<Obstacle>(ground, Layer::Walls, Vector2(2, 0.1f), Place{{0, 1}});
    balls[0]->OnBounce.Join([&](const Bounce&) {
        // Both partners of the bounce vanish while it is being reported.
        wall.reset();
        balls.clear();
    });
    balls[0]->Kick({0, 200});  // hits the wall, but never the end of the pitch behind it
    Steps(1);
    EXPECT_TRUE(balls.empty());
}

// Has no expectations: it passes if the calls, and the destructors at its end, get by without a
// ground.
TEST_F(PhysicsTest, BodiesMayOutliveTheGround)
{
    auto shortLived = std::make_unique<Ground>();
    FigureBody figure(*shortLived, 0.28f);
    Sensor feet(figure, Layer::Balls, Shape::Disc(1)), box(*shortLived, Layer::Balls, Shape::Box({1, 1}), {});
    Obstacle wall(*shortLived, Layer::Walls, {1, 1}, {});
    BallBody ball(*shortLived, {}, {0, 0});
    shortLived.reset();
    figure.Move({1, 0});
    figure.SetActive(false);
    ball.Hold();
    ball.Carry({1, 1});
}

TEST_F(PhysicsTest, RaysFindTheNearestBodyOfTheirLayers)
{
    FigureBody figure(ground, 0.28f, {{0, 0}}), other(ground, 0.28f, {{3, 0}});
    Sensor ignored(ground, Layer::Balls, Shape::Box({1, 1}), {{1, 0}});
    Obstacle slanted(ground, Layer::SafeZones, {4, 0}, {{0, 5}, glm::normalize(Vector2(1, 1))});

    // The direction is 2 long, but the distance still comes out in metres, not in multiples of it.
    auto wall = ground.Cast({0, 0}, {2, 0}, 10, Layer::Walls);
    ASSERT_TRUE(wall);
    EXPECT_EQ(wall->body.GetLayer(), Layer::Walls);
    EXPECT_NEAR(wall->distance, 6, 1e-5f);
    EXPECT_EQ(wall->normal, Vector2(-1, 0));

    auto body = ground.Cast({0, 0}, {1, 0}, 10, Layer::Walls | Layer::Figures);
    ASSERT_TRUE(body);
    EXPECT_EQ(&body->body, &other) << "a ray must not hit the body in which it begins";
    EXPECT_NEAR(body->point.x, 2.72f, 1e-5f);

    auto zone = ground.Cast({0, 0}, {0, 1}, 10, Layer::SafeZones);
    ASSERT_TRUE(zone);
    EXPECT_NEAR(zone->distance, 5, 1e-5f);
    // The zone is turned by 45 degrees and has no depth. Its normal is the one that faces the
    // ray's origin.
    EXPECT_NEAR(zone->normal.x, -std::sqrt(0.5f), 1e-5f);

    EXPECT_FALSE(ground.Cast({0, 0}, {1, 0}, 5.9f, Layer::Walls));
    // A ray without a direction hits nothing.
    EXPECT_FALSE(ground.Cast({0, 0}, {0, 0}, 5, Layer::Walls));
    walls.SetActive(false);
    EXPECT_FALSE(ground.Cast({0, 0}, {1, 0}, 10, Layer::Walls));
}

}  // namespace
}  // namespace Tarnwick::Pellaro::Ingame::Physics
