// The season that the player is in, and what they have collected of it.
#pragma once
#include "engine/description/fields.h"
#include "engine/time/clock.h"

#include <optional>
#include <string>
#include <vector>

namespace Tarnwick::BackendModel::SeasonPass {

struct SeasonPassBalancingData;

struct SeasonPassUserData {
    static constexpr Engine::Ticks NoChange = -1;  // in a diff

    std::optional<std::string> CurrentSeasonId;  // in a diff, absent: unchanged
    Engine::Ticks SeasonStartTicks = 0;
    Engine::Ticks JoinTicks = 0;
    std::vector<int> CollectedRewardsIndexes;  // in a diff, the new ones
    bool IsPremiumUser = false;

    SeasonPassUserData() = default;
    SeasonPassUserData(const SeasonPassBalancingData& season, Engine::Ticks startTicks, Engine::Ticks joinTicks);
    std::optional<SeasonPassUserData> CreateDiff(const SeasonPassUserData& previous) const;
    bool operator==(const SeasonPassUserData&) const = default;
    FIELDS(SeasonPassUserData, CurrentSeasonId, SeasonStartTicks, JoinTicks, CollectedRewardsIndexes, IsPremiumUser)
};

}  // namespace Tarnwick::BackendModel::SeasonPass
