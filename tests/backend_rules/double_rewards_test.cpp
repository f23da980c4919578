/*
 * Grants a bundle straight through the rules, then doubles it by its id through the named call,
 * and doubles the doubled bundle in turn.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick;
using namespace Tarnwick::BackendModel::DoubleRewards;
using namespace Tarnwick::BackendModel::Rewards;

namespace {

TEST_F(RulesTest, RewardsAreDoubled)
{
    StartNewPlayer();
    auto given = std::make_shared<AllRewardsData>();
    auto player = Document();
    rules.rewards.ProvideRewards(player, {{RewardId::CurrencySc, 100}, {RewardId::SeasonPoints, 4}, {RewardId::LootBoxCommon, 1}}, given,
                                 true);
    // Read after the first grant, so the checks below see what doubling adds: 100 for the first
    // call, then another 200 for the bundle that shows 200, which makes 300.
    auto money = Amount("SoftCurrency");

    auto twice = Call<DoubleRewardsResponse>("DoubleRewards", DoubleRewardsParameters(given->RewardId));
    ASSERT_FALSE(twice.IsError);
    auto& shown = *twice.Data->DoubledRewards;
    ASSERT_EQ(shown.PlainRewards.size(), 2);
    EXPECT_EQ(shown.PlainRewards[0].Amount, 200);
    // Season points are not doubled; the 4 already given stay as they are.
    EXPECT_EQ(shown.PlainRewards[1].Amount, 4);
    ASSERT_EQ(shown.LootBoxes.size(), 2);
    EXPECT_EQ(shown.LootBoxes[0], given->LootBoxes[0]);
    EXPECT_EQ(Amount("SoftCurrency"), money + 100);
    EXPECT_EQ(Amount("SeasonPoints"), 4);
    EXPECT_EQ(State().LootBoxesUserData->OpenBoxesCount, 2);

    EXPECT_FALSE(Call("DoubleRewards", DoubleRewardsParameters(shown.RewardId)).IsError);
    EXPECT_EQ(Amount("SoftCurrency"), money + 300);
    EXPECT_EQ(Call("DoubleRewards", DoubleRewardsParameters(Engine::Guid::New())).ErrorCode, 500);
}

}  // namespace
