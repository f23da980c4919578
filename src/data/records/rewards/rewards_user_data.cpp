#include "data/records/rewards/rewards_user_data.h"

namespace Tarnwick::BackendModel::Rewards::RewardsHelper {

void AddToRewardsList(RewardsUserData& rewardsData, std::shared_ptr<AllRewardsData> newReward)
{
    constexpr std::size_t rewardsOnList = 5;
    auto& list = rewardsData.LastRewards;
    list.push_back(std::move(newReward));
    if (list.size() > rewardsOnList) list.erase(list.begin());
}

}  // namespace Tarnwick::BackendModel::Rewards::RewardsHelper
