/*
 * Checks the sequence helpers and the bounded list on short inputs, with empty, absent and
 * repeated values among them. The shuffle test alone runs in the world fixture, which seeds the
 * random numbers with a fixed value; the others need no world.
 */
#include "tests/support/world.h"
#include "toolkit/collections/limited_capacity_list.h"
#include "toolkit/collections/sequences.h"

using namespace Tarnwick;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Numbers = std::vector<int>;
using CollectionsTest = WorldTest;

TEST_F(CollectionsTest, ShuffleMakesEveryOrderEquallyOften)
{
    std::map<Numbers, int> orders;
    // Three numbers have six orders, so 6000 shuffles should give each about 1000 times. The
    // margin of 150 is about five standard deviations of 29.
    for (int i = 0; i < 6000; ++i) ++orders[Shuffle(Numbers{1, 2, 3})];
    EXPECT_EQ(orders.size(), 6);
    for (auto& [order, count] : orders) EXPECT_NEAR(count, 1000, 150) << Print(order);

    Engine::Random first(5), second(5);
    EXPECT_EQ(Shuffle(Numbers{1, 2, 3, 4, 5, 6}, first), Shuffle(Numbers{1, 2, 3, 4, 5, 6}, second));
    EXPECT_THAT(Shuffle(Numbers{}), IsEmpty());
    EXPECT_THROW(GetRandom(Numbers{}), std::out_of_range);
}

TEST(Sequences, SelectAndJoin)
{
    Numbers numbers = {1, 2, 3, 4};
    auto is = [](int wanted) { return [=](int number) { return number == wanted; }; };
    // The element that matches is skipped too, and without a match nothing is left.
    EXPECT_THAT(SkipUntil(numbers, is(2)), ElementsAre(3, 4));
    EXPECT_THAT(SkipUntil(numbers, is(9)), IsEmpty());
    EXPECT_THAT(SkipLast(numbers), ElementsAre(1, 2, 3));
    EXPECT_THAT(SkipLast(numbers, 9), IsEmpty());
    // The first element of each key stays: 1 for the odd numbers, 2 for the even ones.
    EXPECT_THAT(DistinctBy(numbers, [](int number) { return number % 2; }), ElementsAre(1, 2));
    EXPECT_EQ(Print(numbers), "1,2,3,4,");
    EXPECT_EQ(IndexOf(numbers, 3), 2);
    EXPECT_EQ(IndexOf(numbers, 7), -1);
    EXPECT_EQ(FirstOrDefault(numbers, is(9), 5), 5);
    EXPECT_TRUE(ScrambledEquals(Numbers{1, 2, 2}, Numbers{2, 1, 2}));
    // Same length and same distinct values, so only counting the repeats tells them apart.
    EXPECT_FALSE(ScrambledEquals(Numbers{1, 1, 2}, Numbers{1, 2, 2}));
}

TEST(Sequences, InsertWhereTheReferenceSays)
{
    std::string reference = "ABCDE";
    std::vector<char> list = {'A', 'E'}, order(reference.begin(), reference.end());
    // C and B go where the reference has them, between A and E, whatever order they come in. X is
    // not in the reference and goes to the end.
    InsertRelative(list, order, {'C', 'X', 'B'});
    EXPECT_THAT(list, ElementsAre('A', 'B', 'C', 'E', 'X'));
}

TEST(Sequences, SafeCastKeepsTheObjectsOfTheClass)
{
    struct Item {
        virtual ~Item() = default;
    };
    struct Card : Item {};
    std::vector<std::shared_ptr<Item>> items = {std::make_shared<Item>(), nullptr, std::make_shared<Card>()};
    // Both the null and the object of the base class are left out.
    EXPECT_THAT(SafeCast<Card>(items), ElementsAre(items[2].get()));
}

TEST(LimitedCapacityList, DropsTheOldest)
{
    LimitedCapacityList<int> list(3);
    for (int i = 1; i <= 4; ++i) list.Add(i);
    EXPECT_THAT(ToList(list), ElementsAre(2, 3, 4));
    EXPECT_THROW(list[3], std::out_of_range);
    EXPECT_THROW(LimitedCapacityList<int>(0), std::invalid_argument);
}

}  // namespace
