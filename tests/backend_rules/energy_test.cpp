/*
 * Moves the test clock and starts the player again to see spent energy come back, then checks
 * refills that pass the maximum.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick;
using testing::ElementsAre;

namespace {

using EnergyTest = RulesTest;

TEST_F(EnergyTest, StartsFullAndComesBackWithTime)
{
    StartNewPlayer();
    EXPECT_EQ(Amount("Energy"), 30);

    auto player = Document();
    rules.energy.ConsumeEnergyItem(player, 5);
    now += 1000 * second;
    StartNewPlayer();
    EXPECT_EQ(Amount("Energy"), 27);
    auto& data = State().EnergyUserData->EnergyData;
    // At 360 seconds a point, 1000 seconds restore two points and 280 seconds of the third, so 80
    // are left.
    EXPECT_EQ(data.TicksLeftForNextRestore, 80 * second);

    rules.energy.ConsumeEnergyItem(player, 100);
    EXPECT_EQ(Amount("Energy"), 0);
}

TEST_F(EnergyTest, RefillsGoAboveTheMaximum)
{
    StartNewPlayer();
    auto start = now;
    for (; now < start + 4; ++now) ASSERT_FALSE(Call("EnergyHandleRefill").IsError);
    EXPECT_EQ(Amount("Energy"), 50);
    // Three times are kept: the fourth refill pushes out the one made at start.
    EXPECT_THAT(State().EnergyUserData->EnergyData.LastRvRefillTimeSpans, ElementsAre(start + 1, start + 2, start + 3));

    now += 3600 * second;
    StartNewPlayer();
    EXPECT_EQ(Amount("Energy"), 50);
}

}  // namespace
