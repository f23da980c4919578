// One reward, as tables and responses contain it. What the parameters mean depends on the kind; see typed_rewards.h.
#pragma once
#include "data/records/rewards/reward_id.h"

#include <optional>
#include <string>
#include <vector>

namespace Tarnwick::BackendModel::Rewards {

struct RewardData {
    Rewards::RewardId RewardId{};
    int Amount = 0;
    std::optional<std::string> Parameter1;
    std::optional<std::string> Parameter2;

    bool operator==(const RewardData&) const = default;
    FIELDS(RewardData, RewardId, Amount, Parameter1, Parameter2)
};

}  // namespace Tarnwick::BackendModel::Rewards
