/*
 * Looks up a recent bundle by its id, gives its contents to the player again and answers with a
 * bundle that shows old and new together. The player receives only the second half here; the
 * doubled amounts are for display. The combined bundle is then recorded among the player's last
 * rewards too.
 */
#include "backend_rules/double_rewards/double_rewards_service.h"

#include "backend_rules/backend_rules.h"
#include "backend_rules/calls/logged_failure.h"
#include "data/records/general/collection_extensions.h"
#include "data/records/general/math_helper.h"

namespace Tarnwick::Pellaro::BackendLogic::DoubleRewards {

using namespace BackendModel::DoubleRewards;
using BackendModel::Rewards::AllRewardsData;

DoubleRewardsService::DoubleRewardsService(BackendRules& rules) : rules_(rules)
{
    rules.functions.Add(DoubleRewardsConstants::DoubleRewardsMethodName, this, &DoubleRewardsService::HandleDoubleRewards);
}

BackendResponse<DoubleRewardsResponse> DoubleRewardsService::HandleDoubleRewards(const DoubleRewardsParameters& parameters)
{
    auto doubled = std::make_shared<AllRewardsData>();
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        auto id = parameters.RewardsToDoubleId;
        auto* given = BackendModel::SequenceExtensions::SafeSingleOrDefault(userData->RewardsUserData->LastRewards,
                                                                            [&](auto& bundle) { return bundle && bundle->RewardId == id; });
        if (!given) return LogAndFail("There is no rewards with id = " + id.ToText(), 500);
        ProvideAgain(userData, **given, doubled);
        // Comes after ProvideAgain, which still reads the old bundle from this same list.
        BackendModel::Rewards::RewardsHelper::AddToRewardsList(*userData->RewardsUserData, doubled);
        return BackendResponse<>::Ok();
    });
    return {answer, DoubleRewardsResponse{doubled}};
}

void DoubleRewardsService::ProvideAgain(UserDataResource& userData, const AllRewardsData& given,
                                        const std::shared_ptr<AllRewardsData>& doubled)
{
    auto& shown = doubled->PlainRewards;
    for (auto& reward : given.PlainRewards) {
        if (DoubleRewardsHelper::IsRewardIgnoredToDouble(reward.RewardId)) {
            // Shown once with its original amount and not given again.
            shown.push_back(reward);
            continue;
        }
        // Remembers where the new entries begin, as one reward may add several. An index stays
        // valid when the vector grows, which an iterator would not.
        auto next = shown.size();
        rules_.rewards.ProvideReward(userData, reward, doubled, false);
        // If 50 coins were given before, the player gets 50 more and the entry reads 100.
        for (; next < shown.size(); ++next) shown[next].Amount = BackendModel::MathHelper::Add(shown[next].Amount, shown[next].Amount);
    }
    // A box is not doubled by amount: the old one is shown as it was, next to a newly opened one
    // of the same type.
    for (auto& box : given.LootBoxes) {
        doubled->LootBoxes.push_back(box);
        doubled->LootBoxes.push_back(rules_.lootBoxes.OpenLootBox(userData, box.LootBoxType, false));
    }
}

}  // namespace Tarnwick::Pellaro::BackendLogic::DoubleRewards
