// The balancing table of the seasons and their rewards.
#pragma once
#include "data/records/general/balancing_data.h"
#include "data/records/general/date_time_ticks.h"
#include "data/records/rewards/reward_data.h"

namespace Tarnwick::BackendModel::SeasonPass {

enum class SeasonPassRewardType { None = 0, Free = 92145, Premium = 41241 };
ENUMERATORS(SeasonPassRewardType, None, Free, Premium)

struct SeasonPassRewardData {
    int RequiredPoints = 0;
    SeasonPassRewardType RewardType{};
    std::optional<Rewards::RewardData> Reward;
    FIELDS(SeasonPassRewardData, RequiredPoints, RewardType, Reward)
};

struct SeasonPassBalancingData : BalancingData {
    std::string SeasonId;
    std::string SeasonName;
    std::optional<DateTimeTicks> StartDateTime;
    int DurationDays = 0;
    std::vector<SeasonPassRewardData> RewardsData;
    FIELDS(SeasonPassBalancingData, SeasonId, SeasonName, StartDateTime, DurationDays, RewardsData)
};

}  // namespace Tarnwick::BackendModel::SeasonPass
