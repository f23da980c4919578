/*
 * Decides whether the match record has changed since an earlier state. Counters, names and flags
 * are compared exactly, rewards by content and the two level multipliers with a tolerance; any
 * difference returns the whole record.
 */
#include "data/records/match/match_user_data.h"

#include <cmath>
#include <tuple>

namespace Tarnwick::BackendModel::Match {

namespace {
// Ties references, so nothing is copied. A new member that is left out here and in CreateDiff
// would change without being reported.
auto ExactMembers(const MatchUserData& data)
{
    return std::tie(data.PlayedMatchesCount, data.WonMatchesCount, data.LastResult, data.SameResultStreak, data.CurrentAiIndex,
                    data.CurrentRarityBonus, data.CurrentAiContainerName, data.SameResultContinuousCount, data.ConsumedFreeExtraTime);
}
// 1.0 and 1.005 count as equal, 1.0 and 1.02 do not.
bool AreNear(float one, float other) { return std::abs(one - other) <= 0.01f; }
}  // namespace

std::optional<MatchUserData> MatchUserData::CreateDiff(const MatchUserData& previous) const
{
    if (ExactMembers(*this) == ExactMembers(previous) && Rewards::HaveSameRewards(ProvidedRewards, previous.ProvidedRewards) &&
        AreNear(CurrentLevelMul, previous.CurrentLevelMul) && AreNear(CurrentStreakLevelMul, previous.CurrentStreakLevelMul))
        return std::nullopt;
    return *this;
}

}  // namespace Tarnwick::BackendModel::Match
