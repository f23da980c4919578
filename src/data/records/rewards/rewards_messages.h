// Backend functions of the rewards.
#pragma once
#include "data/records/general/request_parameters.h"
#include "data/records/rewards/all_rewards_data.h"

namespace Tarnwick::BackendModel::Rewards {

namespace RewardConstants {
inline constexpr char Debug_ProvideRewardMethodName[] = "Debug_ProvideReward";
}

struct Debug_ProvideRewardsParameters : RequestParameters {  // the function returns an AllRewardsData
    std::vector<RewardData> RewardsData;

    Debug_ProvideRewardsParameters() = default;
    explicit Debug_ProvideRewardsParameters(std::vector<RewardData> rewardsData) : RewardsData(std::move(rewardsData)) {}
    FIELDS_OF(RequestParameters, Debug_ProvideRewardsParameters, RewardsData)
};

}  // namespace Tarnwick::BackendModel::Rewards

namespace Tarnwick::BackendModel::DoubleRewards {

namespace DoubleRewardsConstants {
inline constexpr char DoubleRewardsMethodName[] = "DoubleRewards";
}

namespace DoubleRewardsHelper {
constexpr bool IsRewardIgnoredToDouble(Rewards::RewardId rewardId)
{
    return rewardId == Rewards::RewardId::LeaguePoints || rewardId == Rewards::RewardId::SeasonPoints;
}
}  // namespace DoubleRewardsHelper

struct DoubleRewardsParameters : RequestParameters {
    Engine::Guid RewardsToDoubleId;  // of a bundle among the player's last rewards

    explicit DoubleRewardsParameters(Engine::Guid rewardsToDoubleId = {}) : RewardsToDoubleId(rewardsToDoubleId) {}
    FIELDS_OF(RequestParameters, DoubleRewardsParameters, RewardsToDoubleId)
};
struct DoubleRewardsResponse {
    std::shared_ptr<Rewards::AllRewardsData> DoubledRewards;
    FIELDS(DoubleRewardsResponse, DoubledRewards)
};

}  // namespace Tarnwick::BackendModel::DoubleRewards
