/*
 * Exercises an amount with two sides, the real value and the shown one, where named locks keep
 * part of a change out of the shown side. The table cases run a list of steps on one Quantity that
 * starts at 10 and compare both sides after each step. Small factories build those steps, so a
 * case reads as a short script. The plain tests at the end cover unknown lock names, throwing
 * subscribers, generated lock names and draws by weight, and several of them read the complaints
 * gathered by the fixture.
 */
#include "tests/support/world.h"
#include "toolkit/quantities/quantity.h"
#include "toolkit/quantities/wages.h"

using namespace Tarnwick;
using testing::ElementsAre;

namespace {

struct QuantityCase {
    std::string name;
    std::vector<std::function<void(Quantity&)>> steps;  // applied to an amount of 10
    std::vector<std::pair<int, int>> amounts;           // real and shown after each
};
struct QuantityTest : WorldTest, testing::WithParamInterface<QuantityCase> {};

TEST_P(QuantityTest, ShowsTheAmountThatIsNotHeldBack)
{
    Quantity quantity;
    quantity.SetValue(10);
    std::vector<std::pair<int, int>> amounts;
    for (auto& step : GetParam().steps) {
        step(quantity);
        amounts.emplace_back(quantity.QtyValue(), quantity.VisualQty().Value());
    }
    EXPECT_EQ(amounts, GetParam().amounts);
    // A case has to release each lock it takes, or this last check fails even when all its amounts
    // match.
    EXPECT_FALSE(quantity.HasAnyLock());
}

auto Change(int delta)
{
    return [=](Quantity& on) { on.ChangeValue(delta); };
}
auto Set(int value)
{
    return [=](Quantity& on) { on.SetValue(value); };
}
// The lock is always named "a" here and "b" in HoldBack, so a case can keep one of each and must
// release them by these names.
auto ChangeHeld(int delta)
{
    return [=](Quantity& on) { on.ChangeValue(delta, "a"); };
}
auto HoldBack(int delta)
{
    return [=](Quantity& on) { on.DecreaseVisualValue(delta, "b"); };
}
auto Release(std::string name)
{
    return [=](Quantity& on) { on.RemoveLock(name); };
}
// The second argument is an amount, not a fraction: releasing 30 of a hold of 100 raises the shown
// value by 30.
auto ReleasePart(std::string name, int parts)
{
    return [=](Quantity& on) { on.RemoveLock(name, parts); };
}

// In ReleasedInParts the real amount is 10 + 90 = 100 and all of it is held, so 0 is shown. Three
// releases of 30 show 30, 60 and 90, and the fourth finds only 10 left and shows 100. In
// HoldsOnlyWhatWasSpent, spending 15 out of 10 takes just 10, so releasing "a" brings the shown
// value from 10 to 0 and not below.
INSTANTIATE_TEST_SUITE_P(
    Quantities, QuantityTest,
    testing::Values(
        QuantityCase{"HeldBack", {HoldBack(3), Change(2), Release("b")}, {{10, 7}, {12, 9}, {12, 12}}},
        QuantityCase{"HeldReward", {ChangeHeld(5), Release("a")}, {{15, 10}, {15, 15}}},
        QuantityCase{"HeldSpending", {ChangeHeld(-4), ReleasePart("a", 1)}, {{6, 10}, {6, 6}}},
        QuantityCase{"NeverBelowZero", {Change(-15), Change(4), Set(INT_MIN)}, {{0, 0}, {4, 4}, {0, 0}}},
        QuantityCase{"NeverBeyondTheLargest",
                     {Set(INT_MAX - 1), Change(5), Change(-5)},
                     {{INT_MAX - 1, INT_MAX - 1}, {INT_MAX, INT_MAX}, {INT_MAX - 5, INT_MAX - 5}}},
        QuantityCase{
            "HoldsOnlyWhatWasSpent", {ChangeHeld(-15), HoldBack(0), Release("b"), Release("a")}, {{0, 10}, {0, 10}, {0, 10}, {0, 0}}},
        QuantityCase{"ReleasedInParts",
                     {Change(90), HoldBack(100), ReleasePart("b", 30), ReleasePart("b", 30), ReleasePart("b", 30), ReleasePart("b", 30)},
                     {{100, 100}, {100, 0}, {100, 30}, {100, 60}, {100, 90}, {100, 100}}},
        QuantityCase{"TwoHolds", {ChangeHeld(5), HoldBack(2), Release("a"), Release("b")}, {{15, 10}, {15, 8}, {15, 13}, {15, 15}}}),
    [](const auto& tested) { return tested.param.name; });

using QuantitiesTest = WorldTest;

TEST_F(QuantitiesTest, AnUnknownNameChangesNothing)
{
    Quantity quantity;
    quantity.DecreaseVisualValue(1, "a");
    EXPECT_FALSE(quantity.TryRemoveLock("b"));
    // Trying an unknown name only returns false, while RemoveLock with the same name also
    // complains.
    EXPECT_THAT(complaints, testing::IsEmpty());
    quantity.RemoveLock("b");
    EXPECT_THAT(complaints, ElementsAre(testing::HasSubstr("There is no lock with Guid b. Returning")));
    // The name "a" is taken by the hold above, and the amount must still be 0 after the throw, so
    // a refused change leaves nothing half done.
    EXPECT_THROW(quantity.ChangeValue(5, "a"), std::invalid_argument);
    EXPECT_EQ(quantity.QtyValue(), 0);
    EXPECT_TRUE(quantity.TryRemoveLock("a"));
}

TEST_F(QuantitiesTest, SurviveFailingSubscribers)
{
    Quantity quantity;
    auto fail = [](int) { throw std::runtime_error("no counter"); };
    quantity.Qty().Subscribe(fail);
    quantity.VisualQty().Subscribe(fail);
    quantity.SetValue(5);
    EXPECT_EQ(quantity.VisualQty().Value(), 5);
    // The two throwing subscribers lead to two complaints in total; neither exception may leave
    // SetValue or stop the new value from being stored.
    EXPECT_THAT(complaints, testing::SizeIs(2));
}

TEST_F(QuantitiesTest, LocksHaveUniqueNames)
{
    auto name = Locks::GetUniqueLock("player_level_up");
    EXPECT_THAT(name, testing::MatchesRegex("player_level_up_[A-Za-z0-9]{8}"));
    EXPECT_NE(name, Locks::GetUniqueLock("player_level_up"));
}

TEST_F(QuantitiesTest, WagesAreDrawnByTheirWeight)
{
    Wages<char> wages({{'a', 0}, {'b', 1}, {'c', 0}, {'d', 3}});
    std::map<char, int> drawn;
    // Only drawn letters get a key in the map, so finding just 'b' and 'd' proves that a weight of
    // 0 was not picked. 'b' has 1 of 4 parts, hence about 1000 of 4000 draws.
    for (int i = 0; i < 4000; ++i) ++drawn[wages.GetRandomParameter()];
    EXPECT_THAT(drawn, ElementsAre(testing::Key('b'), testing::Key('d')));
    EXPECT_NEAR(drawn['b'], 1000, 150);

    EXPECT_EQ(Wages<char>({{'a', 0}, {'b', 0}}).GetRandomParameter(), 'b');
    EXPECT_EQ(Wages<char>().GetRandomWage(), nullptr);
    // One list without any weight, which falls back to its last entry, and one empty list, which
    // gives null, account for the two complaints.
    EXPECT_EQ(complaints.size(), 2);
}

}  // namespace
