// What certain won matches give in addition to the reward for the player's level.
#pragma once
#include "data/records/match/match_balancing.h"

#include <optional>
#include <vector>

namespace Tarnwick::Pellaro::BackendLogic {
struct RuleTables;
}
namespace Tarnwick::Pellaro::BackendLogic::Match {

class MatchExtraRewardsService {
public:
    using Rewards = std::vector<BackendModel::Rewards::RewardData>;

    explicit MatchExtraRewardsService(const RuleTables& tables) : tables_(tables) {}

    // `multiplier` is that of the player's level.
    void InsertExtraRewardsIfNeeded(int wonMatchCount, BackendModel::MatchResult result, float multiplier, Rewards& rewards) const;

private:
    struct ExtraRewards {
        const Rewards& main;
        const Rewards& multiplied;
    };
    std::optional<ExtraRewards> TryGetExtraRewards(int wonMatchCount) const;

    const RuleTables& tables_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Match
