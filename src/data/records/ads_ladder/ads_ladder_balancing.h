// The settings of the ladder of rewarded videos; one record.
#pragma once
#include "data/records/general/balancing_data.h"
#include "data/records/rewards/reward_data.h"

namespace Tarnwick::Backend::Shared::AdsLadder {

struct AdsLadderSettingsData : Tarnwick::BackendModel::BalancingData {
    int RefreshInHours = 0;
    int CooldownInSeconds = 0;
    std::vector<Tarnwick::BackendModel::Rewards::RewardData> Rewards;
    std::vector<Tarnwick::BackendModel::Rewards::RewardData> AlternativeRewards;
    FIELDS(AdsLadderSettingsData, RefreshInHours, CooldownInSeconds, Rewards, AlternativeRewards)
};

}  // namespace Tarnwick::Backend::Shared::AdsLadder
