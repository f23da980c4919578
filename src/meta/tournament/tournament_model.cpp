/*
 * Gathers match rewards into a list of results, which shrinks again as results are removed or
 * released, and into reward data that only grows here.
 */
#include "meta/tournament/tournament_model.h"

namespace Tarnwick::Pellaro::Tournament {

void TournamentProvidedRewardsResult::AddRewardsData(const std::vector<Rewards::RewardResult>& results,
                                                     const Rewards::AllRewardsData& rewards)
{
    results_.insert(results_.end(), results.begin(), results.end());
    rewards_.PlainRewards.insert(rewards_.PlainRewards.end(), rewards.PlainRewards.begin(), rewards.PlainRewards.end());
    rewards_.LootBoxes.insert(rewards_.LootBoxes.end(), rewards.LootBoxes.begin(), rewards.LootBoxes.end());
}

// Removes the first result with the same LockGuild and leaves rewards_ as it is; an unknown one
// changes nothing.
void TournamentProvidedRewardsResult::RemoveResult(const Rewards::RewardResult& result)
{
    auto found = std::ranges::find(results_, result.LockGuild, &Rewards::RewardResult::LockGuild);
    if (found != results_.end()) results_.erase(found);
}

void TournamentProvidedRewardsResult::ReleaseAll()
{
    // The list is emptied before the first unlock, so a call back into this object cannot disturb
    // the loop.
    for (auto& result : std::exchange(results_, {})) result.UnlockVisualQty(true);
}

}  // namespace Tarnwick::Pellaro::Tournament
