/*
 * Adds the extra rewards of a won match to a list that the caller has begun. The number of wins
 * selects a row, first among the fixed counts and then among the repeating ones; its main rewards
 * are added unchanged and the others scaled by the multiplier.
 */
#include "backend_rules/match/match_extra_rewards_service.h"

#include "backend_rules/tables/rule_tables.h"

#include <algorithm>
#include <cmath>

namespace Tarnwick::Pellaro::BackendLogic::Match {

using namespace BackendModel::Match;

void MatchExtraRewardsService::InsertExtraRewardsIfNeeded(int wonMatchCount, BackendModel::MatchResult result, float multiplier,
                                                          Rewards& rewards) const
{
    if (result != BackendModel::MatchResult::Win) return;
    auto extra = TryGetExtraRewards(wonMatchCount);
    if (!extra) return;
    rewards.insert(rewards.end(), extra->main.begin(), extra->main.end());
    // Each reward is copied, because extra refers to the table's own lists, which must keep their
    // amounts.
    for (auto reward : extra->multiplied) {
        // Rounds to the nearest whole number: 5 * 1.5 = 7.5 gives 8.
        reward.Amount = static_cast<int>(std::lrint(static_cast<float>(reward.Amount) * multiplier));
        rewards.push_back(std::move(reward));
    }
}

std::optional<MatchExtraRewardsService::ExtraRewards> MatchExtraRewardsService::TryGetExtraRewards(int wonMatchCount) const
{
    auto& fixed = tables_.matchFixedExtraRewards.Value();
    auto exact = std::ranges::find(fixed, wonMatchCount, &MatchFixedExtraRewardsBalancingData::WonMatchCount);
    if (exact != fixed.end()) return ExtraRewards{exact->MainRewards, exact->MultipliedRewards};

    const MatchExtraRewardsBalancingData* longest = nullptr;
    // With rows for 5 and 10, win 20 takes only the row for 10, and win 15 the row for 5.
    for (auto& row : tables_.matchExtraRewards.Value())
        if (wonMatchCount % row.WonMatchesCount == 0 && (!longest || row.WonMatchesCount > longest->WonMatchesCount)) longest = &row;
    if (!longest) return std::nullopt;
    return ExtraRewards{longest->MainRewards, longest->MultipliedRewards};
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Match
