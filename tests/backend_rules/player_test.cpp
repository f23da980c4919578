/*
 * Turns experience into levels, claims the waiting levels and sets a nick, all by calling rules by
 * name against a store in memory. GiveExperience() and Claim() go through Call(), so the checks of
 * the base class follow each of them. Some tests first edit State() directly to reach a situation;
 * Call() then takes the edited state as the one to compare with.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick::BackendModel::Player;
using Tarnwick::BackendModel::Rewards::Debug_ProvideRewardsParameters;
using Tarnwick::BackendModel::Rewards::RewardId;
using testing::ElementsAre;

namespace {

struct PlayerRulesTest : RulesTest {
    void GiveExperience(int amount) { Call("Debug_ProvideReward", Debug_ProvideRewardsParameters({{RewardId::Exp, amount}})); }
    BackendResponse<ClaimLevelUpRewardsResponse> Claim(int level)
    {
        return Call<ClaimLevelUpRewardsResponse>("PlayerClaimLevelUpRewards", ClaimLevelUpRewardsParameters(level));
    }
};

TEST_F(PlayerRulesTest, ExperienceRaisesLevels)
{
    StartNewPlayer();
    auto& player = *State().PlayerUserData;
    GiveExperience(64);
    EXPECT_EQ(player.Level, 0);
    GiveExperience(76);  // 65 for the first level, 70 for the second
    EXPECT_EQ(player.Level, 2);
    EXPECT_EQ(Amount("PlayerExp"), 5);
    EXPECT_THAT(*player.PendingLevelsToReward, ElementsAre(1, 2));

    // The 5 PlayerExp left over stay in the inventory. 2 * 8325 must pay for two more levels
    // although there is no list of pending levels to add them to.
    player = {.Level = 50, .PendingLevelsToReward = std::nullopt};  // as a damaged save has it
    GiveExperience(2 * 8325);
    EXPECT_EQ(player.Level, 52);
}

TEST_F(PlayerRulesTest, EachLevelIsClaimedOnce)
{
    StartNewPlayer();
    State().PlayerUserData->PendingLevelsToReward = {1, 2};
    auto answer = Claim(1);
    ASSERT_TRUE(answer.Data);
    EXPECT_EQ(answer.Data->ProvidedAllRewards->PlainRewards.size(), 3);
    // A new player starts with 50, so the level brings 20.
    EXPECT_EQ(Amount("SoftCurrency"), 70);
    EXPECT_EQ(Amount("HardCurrency"), 15);
    EXPECT_EQ(Amount("SkillTokens"), 1);
    EXPECT_THAT(*State().PlayerUserData->PendingLevelsToReward, ElementsAre(2));

    auto again = Claim(1);
    EXPECT_EQ(again.Message, "There is no level: 1 to claim");
    EXPECT_EQ(again.ErrorCode, 2);
    EXPECT_EQ(Amount("SoftCurrency"), 70);
}

TEST_F(PlayerRulesTest, NickAndIconAreKept)
{
    StartNewPlayer();
    EXPECT_EQ(State().PlayerUserData->LoginTicks, now);
    auto answer = Call("PlayerSetNickAndIcon", PlayerSetNickAndIconParameters("Żółw", 3));
    EXPECT_FALSE(answer.IsError);
    // This answer carries no diff, so CheckState() has no reported changes to compare.
    EXPECT_FALSE(answer.UserDataDiff);
    store.Restart();
    EXPECT_EQ(State().PlayerUserData->Nick, "Żółw");
    EXPECT_EQ(State().PlayerUserData->IconIndex, 3);
}

}  // namespace
