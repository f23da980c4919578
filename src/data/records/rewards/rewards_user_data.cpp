#include "data/records/rewards/rewards_user_data.h"

#include <algorithm>

namespace Tarnwick::BackendModel::Rewards::RewardsHelper {

void AddToRewardsList(RewardsUserData& rewardsData, std::shared_ptr<AllRewardsData> newReward)
{
    constexpr std::size_t rewardsOnList = 5;
    auto& list = rewardsData.LastRewards;
    std::erase(list, nullptr);  // a damaged save may hold some
    auto listed = std::ranges::find(list, newReward->RewardId, [](auto& reward) { return reward->RewardId; });
    if (listed != list.end()) {  // it has grown since
        *listed = std::move(newReward);
        return;
    }
    list.push_back(std::move(newReward));
    if (list.size() > rewardsOnList) list.erase(list.begin());
}

}  // namespace Tarnwick::BackendModel::Rewards::RewardsHelper
