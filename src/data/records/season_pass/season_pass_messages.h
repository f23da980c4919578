// Backend functions of the season pass.
#pragma once
#include "data/records/general/request_parameters.h"
#include "data/records/rewards/all_rewards_data.h"

namespace Tarnwick::BackendModel::SeasonPass {

namespace SeasonPassConstants {
inline constexpr char RefreshSeasonPassMethodName[] = "SeasonPassRefresh";
inline constexpr char CollectRewardMethodName[] = "SeasonPassCollectReward";
inline constexpr char SetPremiumUserMethodName[] = "SeasonPassSetPremiumUser";
inline constexpr char FtueSeasonPassId[] = "seasonPass_0";                // a new player's first season
inline constexpr char PremiumRewardSourceKey[] = "seasson_pass_premium";  // both spelled as analytics knows them
inline constexpr char FreeRewardSourceKey[] = "seasson_pass_free";
}  // namespace SeasonPassConstants

struct SeasonPassCollectRewardParameters : RequestParameters {
    int RewardIndex = 0;

    explicit SeasonPassCollectRewardParameters(int rewardIndex = 0) : RewardIndex(rewardIndex) {}
    FIELDS_OF(RequestParameters, SeasonPassCollectRewardParameters, RewardIndex)
};
struct SeasonPassCollectRewardResponse {
    std::shared_ptr<Rewards::AllRewardsData> AllRewardsData;
    FIELDS(SeasonPassCollectRewardResponse, AllRewardsData)
};

}  // namespace Tarnwick::BackendModel::SeasonPass
