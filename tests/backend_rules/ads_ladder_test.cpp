/*
 * Tests a ladder of rewards that are claimed in sequence, with a cooldown between claims and a
 * fresh start after a day. The tests move now by hand, which lets them check each limit to the
 * tick.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Backend::Shared::AdsLadder;

namespace {

struct AdsLadderTest : RulesTest {
    AdsLadderTest() { StartNewPlayer(); }
    AdsLadderUserData& Ladder() { return *State().AdsLadderUserData; }
    auto Claim(int index) { return Call<AdsLadderClaimResponse>("AdsLadderClaim", AdsLadderClaimParameters(index)); }
};

TEST_F(AdsLadderTest, IsClimbedStepByStep)
{
    for (int index = 0; index < 11; ++index) {
        auto answer = Claim(index);
        ASSERT_FALSE(answer.IsError) << *answer.Message;
        // One tick short of 180 seconds is refused, and the next pass claims at exactly 180. In
        // the last pass step 11 does not exist, yet the cooldown is what gets reported, so that
        // check comes first.
        now += 180 * second - 1;
        EXPECT_EQ(Claim(index + 1).Message, "trying to claim reward before cooldown is done");
        ++now;
    }
    EXPECT_EQ(Claim(11).Message, "tried to claim wrong reward (11)");
    EXPECT_EQ(Claim(12).Message, "trying to claim rewards in wrong order! LastClaimedIndex: 10 IndexToClaim: 12");
    EXPECT_EQ(Amount("HardCurrency"), 10 + 20 + 35);
    EXPECT_EQ(State().LootBoxesUserData->OpenBoxesCount, 1);

    // With alternative rewards the ladder ends at step 6 instead of 10, so step 7 is refused even
    // after the cooldown.
    Ladder().LastClaimedIndex = 5;
    State().PlayerUserData->IsAdsLadderAlternativeRewards = true;
    EXPECT_FALSE(Claim(6).IsError);
    now += 180 * second;
    EXPECT_EQ(Claim(7).Message, "tried to claim wrong reward (7)");
}

TEST_F(AdsLadderTest, BeginsAnewAfterADay)
{
    auto start = now;
    Claim(0);
    // Exactly one day is still too early; the reset needs one tick more.
    now = start + day;
    Call("AdsLadderRefresh", AdsLadderRefreshParameters());
    EXPECT_EQ(Ladder().LastClaimedIndex, 0);
    ++now;
    Call("AdsLadderRefresh", AdsLadderRefreshParameters());
    EXPECT_EQ(Ladder().LastClaimedIndex, -1);
    EXPECT_EQ(Ladder().NextRefreshTicks, now + day);

    Claim(0);
    now -= 30 * day;  // the device's clock was ahead
    EXPECT_FALSE(Claim(1).IsError);
    // The old deadline now lies 31 days ahead, and the refresh pulls it back to one day.
    Call("AdsLadderRefresh", AdsLadderRefreshParameters());
    EXPECT_EQ(Ladder().NextRefreshTicks, now + day);
}

}  // namespace
