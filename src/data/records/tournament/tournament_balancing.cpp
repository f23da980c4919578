#include "data/records/tournament/tournament_balancing.h"

#include <algorithm>

namespace Tarnwick::BackendModel::Tournament {

const Rewards::RewardData* TournamentBalancingData::TryGetMainReward() const
{
    if (MatchesBalances.empty()) return nullptr;
    auto& rewards = MatchesBalances.back().WinRewards;
    auto found = std::ranges::find(rewards, Rewards::RewardId::VanityItem, &Rewards::RewardData::RewardId);
    return found == rewards.end() ? nullptr : &*found;
}

}  // namespace Tarnwick::BackendModel::Tournament
