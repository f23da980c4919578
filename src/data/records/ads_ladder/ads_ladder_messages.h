// Backend functions of the ladder of rewarded videos.
#pragma once
#include "data/records/general/request_parameters.h"
#include "data/records/rewards/all_rewards_data.h"

namespace Tarnwick::Backend::Shared::AdsLadder {

namespace AdsLadderConstants {
inline constexpr char AdsLadderClaimMethodName[] = "AdsLadderClaim";
inline constexpr char AdsLadderRefreshMethodName[] = "AdsLadderRefresh";
}  // namespace AdsLadderConstants

struct AdsLadderClaimParameters : Tarnwick::BackendModel::RequestParameters {
    int RewardIndex = 0;

    explicit AdsLadderClaimParameters(int rewardIndex = 0) : RewardIndex(rewardIndex) {}
    FIELDS_OF(Tarnwick::BackendModel::RequestParameters, AdsLadderClaimParameters, RewardIndex)
};
struct AdsLadderClaimResponse {
    std::shared_ptr<Tarnwick::BackendModel::Rewards::AllRewardsData> RewardsData;
    FIELDS(AdsLadderClaimResponse, RewardsData)
};

struct AdsLadderRefreshParameters : Tarnwick::BackendModel::RequestParameters {
    FIELDS_OF(Tarnwick::BackendModel::RequestParameters, AdsLadderRefreshParameters)
};
struct AdsLadderRefreshResponse {
    FIELDS(AdsLadderRefreshResponse)
};

}  // namespace Tarnwick::Backend::Shared::AdsLadder
