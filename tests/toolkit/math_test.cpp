/*
 * Checks the toolkit's helpers for numbers, vectors, ranges, colours, curves and enumerations
 * against values that can be worked out by hand. Results that involve rounding go through matchers
 * with a tolerance, the others through plain equality. Random helpers are drawn many times and
 * judged by their limits and frequencies, as a single draw proves little. Tests that need a
 * running world, for its complaints or for helpers that are given no random source, use the world
 * fixture.
 */
#include "tests/support/world.h"
#include "toolkit/colors/colors.h"
#include "toolkit/enums/enums.h"
#include "toolkit/math/bezier.h"
#include "toolkit/math/chance.h"
#include "toolkit/math/geometry.h"
#include "toolkit/math/line.h"
#include "toolkit/math/ranges.h"
#include "toolkit/math/spline_path.h"
#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

#include <cmath>

using namespace Tarnwick;
using testing::ElementsAre;
using testing::FloatEq;
using testing::FloatNear;

namespace {

// Compares each component on its own within 0.0001, because turns and normalising rarely give
// exact values.
auto IsNear(Vector2 v)
{
    return testing::AllOf(testing::Field(&Vector2::x, FloatNear(v.x, 1e-4f)), testing::Field(&Vector2::y, FloatNear(v.y, 1e-4f)));
}
auto IsNear(Vector3 v)
{
    return testing::AllOf(testing::Field(&Vector3::x, FloatNear(v.x, 1e-4f)), testing::Field(&Vector3::y, FloatNear(v.y, 1e-4f)),
                          testing::Field(&Vector3::z, FloatNear(v.z, 1e-4f)));
}

TEST(Floats, CompareRoundAndTurn)
{
    // The second number is the next float above 1, so one step of rounding still counts as equal.
    EXPECT_TRUE(Approximately(1, 1.0000001f));
    EXPECT_FALSE(Approximately(0, 0.001f));
    EXPECT_FALSE(ApproximatelyZero(1e-7f));
    // Halves go to the even neighbour: 2.5 down to 2, but 3.5 up to 4.
    EXPECT_EQ(RoundToInt(2.5f), 2);
    EXPECT_EQ(RoundToInt(3.5f), 4);
    // 12.5 percent is written as 12, not 13.
    EXPECT_EQ(ToPercentText(0.125f), "12%");
    EXPECT_THAT(ToFullDegree(-90), FloatNear(270, 0.001f));
    EXPECT_THAT(Map(5, 0, 10, 10, 20), FloatEq(15));
    // A value below the source range is held at its end; going on in a straight line would give 5.
    EXPECT_THAT(Map(-5, 0, 10, 10, 20), FloatEq(10));
}

TEST(Vectors, TurnAndPoint)
{
    // A positive angle turns clockwise, from up to right, against the usual mathematical sense.
    EXPECT_THAT(Rotate({0, 1}, 90), IsNear(Vector2(1, 0)));
    // Points from the second argument to the first, while DirectionTo points from the first to the
    // second.
    EXPECT_THAT(Direction({3, 0}, {1, 0}), IsNear(Vector2(1, 0)));
    EXPECT_THAT(DirectionTo({3, 0, 0}, {1, 0, 0}), IsNear(Vector3(-1, 0, 0)));
    // Equal points have no direction and give zero, where plain normalising would divide by zero.
    EXPECT_THAT(DirectionTo({3, 0, 0}, {3, 0, 0}), IsNear(Vector3(0)));
    EXPECT_THAT(PerpendicularRight({0, 0, 1}), IsNear(Vector3(1, 0, 0)));
    // A component divided by zero becomes 0 instead of infinity.
    EXPECT_THAT(Div({4, 4}, {2, 0}), IsNear(Vector2(2, 0)));
    EXPECT_THAT(Math::RotateDirectionForAngle({0, 0, 1}, 90, {0, 1, 0}), IsNear(Vector3(1, 0, 0)));
}

struct FieldCase {
    Vector3 target;
    float coneRadius;  // of the field, which faces +z and reaches 30 degrees to each side and 10 far
    bool isInside;
};
struct FieldOfActionTest : testing::TestWithParam<FieldCase> {};
TEST_P(FieldOfActionTest, HoldsTheTarget)
{
    auto [target, radius, isInside] = GetParam();
    // A radius of 0 in a case selects the function that takes no radius.
    bool isFound = radius > 0 ? Math::IsPositionInsideConeWithRadius({0, 0, 0}, target, {0, 0, 1}, radius, 30, 10)
                              : Math::IsPositionInsideCone({0, 0, 0}, target, {0, 0, 1}, 30, 10);
    EXPECT_EQ(isFound, isInside);
}
// The target at (5, 0, 5) is 45 degrees aside and so beyond the 30 allowed. At (1, 0, 0.5) it is
// about 63 degrees aside, outside the plain cone but inside once the radius is 2. The radius does
// not help a target 3 aside, nor one behind the origin, even at a distance of only 0.5.
INSTANTIATE_TEST_SUITE_P(Math, FieldOfActionTest,
                         testing::Values(FieldCase{{0, 0, 5}, 0, true}, FieldCase{{0, 0, 11}, 0, false}, FieldCase{{5, 0, 5}, 0, false},
                                         FieldCase{{0, 0, -1}, 0, false}, FieldCase{{1, 0, 0.5f}, 0, false},
                                         FieldCase{{1, 0, 0.5f}, 2, true}, FieldCase{{0.3f, 0, 0.1f}, 2, true},
                                         FieldCase{{3, 0, 0.5f}, 2, false}, FieldCase{{0, 0, -0.5f}, 2, false}));

TEST(Math, APointInsideATurnedRectangleIsInside)
{
    for (float angle = 0; angle < 360; angle += 7) {
        auto direction = Math::RotateDirectionForAngle({0, 0, 1}, angle, {0, 1, 0});
        auto side = PerpendicularRight(direction);
        // The origin is a corner: the rectangle reaches 3 along side and 8 along direction. The
        // points tried stay 0.1 away from the edges, so rounding at odd angles cannot decide the
        // result.
        Vector3 origin(31, 0, -17), extends(3, 0, 8);
        for (float x : {0.1f, 1.3f, 2.9f})
            for (float z : {0.1f, 3.7f, 7.9f})
                EXPECT_TRUE(Math::IsPointWithinRectangle(origin + side * x + direction * z, origin, extends, direction)) << angle;
        // Fails by its sideways distance alone, 3.1 against 3, as it lies just 1 forward.
        EXPECT_FALSE(Math::IsPointWithinRectangle(origin + side * 3.1f + direction, origin, extends, direction));
    }
}

TEST(Math, EstimatesHowLongAPushTakes)
{
    EXPECT_EQ(Math::TryGetEstimatedTimeToReachDistance(5, 1, 0), std::nullopt);
    EXPECT_EQ(Math::TryGetEstimatedTimeToReachDistance(0, 5, 0), 0);
    // The result is about 1 and not the 0.99 of a plain division; the tolerance is narrow enough
    // to tell them apart.
    EXPECT_THAT(Math::TryGetEstimatedTimeToReachDistance(9.9f, 10, 0).value(), FloatNear(1, 0.001f));
    EXPECT_EQ(Math::TryGetEstimatedTimeToReachDistance(9.9f, 10, 2), std::nullopt);  // it stops before
}

TEST(Ranges, HoldAndClamp)
{
    FloatRange range(2, 5);
    EXPECT_EQ(range.Clamp(7), 5);
    EXPECT_EQ(range.Clamp(1), 2);
    // A factor above 1 is held at the upper end; without that it would give 2 + 2 * 3 = 8.
    EXPECT_EQ(range.Evaluate(2), 5);
    EXPECT_EQ(range.ToString(), "[2 - 5]");
    EXPECT_TRUE(range.ContainsRange({3, 5}));
    // Both ends lie inside, but a reversed range is not accepted.
    EXPECT_FALSE(range.ContainsRange({5, 3}));
    EXPECT_TRUE(FloatRange(3, 4).IsInsideRange(range));
}

using RandomValuesTest = WorldTest;

TEST_F(RandomValuesTest, StayInTheirRange)
{
    int smaller = 0, successes = 0;
    for (int i = 0; i < 2000; ++i) {
        // The upper end is excluded, except that a range with equal ends returns that number, as
        // checked below.
        EXPECT_LT(IntRange(0, 2).GetRandom(), 2);
        float value = FloatRange(-3, 3).GetRandomGaussian();
        EXPECT_LE(std::abs(value), 3);
        smaller += std::abs(value) < 1;
        successes += RandomProbability(100, 30);
        EXPECT_FALSE(RandomProbability(100, 0));
        auto color = GetSaturatedRandom();
        EXPECT_GE(GetValue(color), 0.8f);
        // The smallest channel is at most a fifth of the largest, which means a saturation of at
        // least 0.8; the small addition allows for rounding.
        EXPECT_LE(std::min({color.r, color.g, color.b}), 0.2f * GetValue(color) + 1e-5f);
    }
    // About 68 percent of a normal distribution lies within one deviation, here 1, a third of the
    // way from the middle to an end. Both counts vary by a deviation of about 21, so a margin of
    // 100 hardly ever fails by chance.
    EXPECT_NEAR(smaller, 0.68 * 2000, 100);
    EXPECT_NEAR(successes, 600, 100);
    EXPECT_EQ(IntRange(3, 3).GetRandom(), 3);
}

enum class Rarity { None = 0, Common = 19713, Epic = 9890, Broken = -1 };
ENUMERATORS(Rarity, None, Common, Epic, Broken)
enum class Digit { A, B, C, D, E, F, G, H, I, J };
ENUMERATORS(Digit, A, B, C, D, E, F, G, H, I, J)

TEST_F(RandomValuesTest, OfEnumerations)
{
    // Sorted by value as if unsigned, not as declared: 0, 9890, 19713, and -1 last.
    EXPECT_THAT(EnumHelpers::GetValues<Rarity>(), ElementsAre(Rarity::None, Rarity::Epic, Rarity::Common, Rarity::Broken));
    EXPECT_THAT(EnumHelpers::FindUnusedIntValue<Rarity>(0), testing::AllOf(testing::Ge(1), testing::Le(9)));
    EXPECT_THAT(complaints, testing::IsEmpty());
    // Digit already uses all of 0 to 9, so the search reports a complaint, whereas Rarity leaves 1
    // to 9 free.
    EnumHelpers::FindUnusedIntValue<Digit>(1);
    EXPECT_EQ(complaints.size(), 1);
}

TEST(Colors, KeepTheirHueWhenTheyGetBrighter)
{
    // All channels are scaled by 0.4 / 0.2 = 2, which keeps the hue, and alpha becomes 1 whatever
    // it was.
    EXPECT_EQ(SetValue({0.2f, 0.1f, 0, 0.5f}, 0.4f), (Engine::Color{0.4f, 0.2f, 0, 1}));
    // Black has no proportions to scale and turns into grey.
    EXPECT_EQ(SetValue({0, 0, 0, 1}, 0.5f), (Engine::Color{0.5f, 0.5f, 0.5f, 1}));
    EXPECT_EQ(SetIntensity({0.2f, 0.1f, 0, 0.5f}, 1), (Engine::Color{0.4f, 0.2f, 0, 1}));
}

TEST(Curves, GoThroughTheirPoints)
{
    Spline2D open({{0, 0}, {4, 0}});
    EXPECT_THAT(open.Interpolate(0), IsNear(Vector2(0, 0)));
    EXPECT_THAT(open.Interpolate(1), IsNear(Vector2(4, 0)));
    EXPECT_THAT(open.Length(), FloatNear(4, 1e-4f));
    // A distance past the end of an open curve stays at the end, while a closed one goes round
    // again.
    EXPECT_EQ(open.DistanceToLinearT(9), 1);

    Spline2D closed({{0, 0}, {4, 0}, {0, 4}}, true);
    // Three points make three segments when closed, so a third of the way is the second point and
    // 1 is the first again.
    EXPECT_THAT(closed.Interpolate(1.0f / 3), IsNear(Vector2(4, 0)));
    EXPECT_THAT(closed.Interpolate(1), IsNear(Vector2(0, 0)));
    EXPECT_THAT(closed.InterpolateDistance(closed.Length() + closed.DistanceAtPoint(2)), IsNear(Vector2(0, 4)));

    Spline2D point({{1, 2}, {1, 2}}, true);
    // This curve has no length, and the position must still be the point and not the result of a
    // division by zero.
    EXPECT_THAT(point.InterpolateDistance(0), IsNear(Vector2(1, 2)));

    Math::SplinePath path({{0, 0}, {1, 0}, {4, 0}});
    // Half of the path's length of 4 is at x = 2; half of its points would be at x = 1.
    EXPECT_THAT(path.GetPositionOnPath(0.5f), testing::Field(&Vector2::x, FloatNear(2, 0.1f)));

    Math::Bezier line({0, 0, 0}, {0, 0, 2}, {0, 0, 4}, 8);
    EXPECT_THAT(line.GetPosition(0.25f), IsNear(Vector3(0, 0, 1)));
    EXPECT_THAT(line.ApproximatedLength(), FloatNear(4, 1e-4f));
}

TEST_F(RandomValuesTest, LinesCross)
{
    EXPECT_THAT(Math::Line::GetIntersectionPointForTwoLines({0, 0}, {2, 2}, {0, 2}, {2, 0}), IsNear(Vector2(1, 1)));
    // Parallel lines give an infinite point and a complaint, so a caller has to check for it.
    EXPECT_TRUE(std::isinf(Math::Line::GetIntersectionPointForTwoLines({0, 0}, {2, 2}, {0, 1}, {2, 3}).x));
    EXPECT_THAT(complaints, ElementsAre("Trying to get intersection point for parallel lines."));
    EXPECT_THAT(Math::Line::GetDistanceFromLineToPoint(Math::Line::GetLine({0, 0}, {1, 1}), {0, 2}), FloatNear(std::sqrt(2.0f), 1e-4f));
    std::vector<Vector2> points = {{3, 0}, {1, 5}};
    // The line is the y axis, from which the points are 3 and 1 away.
    EXPECT_EQ(Math::Line::GetPointClosestToLineInDirection(points, {{0, 0}, {0, 1}}), Vector2(1, 5));
}

TEST(Directions, AreTurnedAtRandomWithinAnAngle)
{
    // A fixed seed repeats the same draws in each run.
    Engine::Random random(1);
    float least = 180, most = -180;
    for (int i = 0; i < 200; ++i) {
        auto turned = RandomDirectionWithinAngle({0, 7, 3}, 120, random);
        float angle = glm::degrees(std::atan2(turned.x, turned.z));
        least = std::min(least, angle), most = std::max(most, angle);
        EXPECT_NEAR(glm::length(turned), 1, 1e-5f);
    }
    // The 120 degrees are the whole opening, 60 to each side. With 200 draws the outermost ones
    // come within 3 degrees of the limits.
    EXPECT_NEAR(least, -60, 3);
    EXPECT_NEAR(most, 60, 3);
    // Height is ignored, so a direction straight up has nothing left to turn.
    EXPECT_EQ(RandomDirectionWithinAngle({0, 1, 0}, 120, random), Vector3(0));
}

}  // namespace
