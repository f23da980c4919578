/*
 * Compares reward bundles by content, so that two grants with equal rewards match despite
 * different identifiers.
 */
#include "data/records/rewards/all_rewards_data.h"

namespace Tarnwick::BackendModel::Rewards {

bool AllRewardsData::operator==(const AllRewardsData& other) const
{
    return PlainRewards == other.PlainRewards && LootBoxes == other.LootBoxes;
}

bool HaveSameRewards(const std::shared_ptr<AllRewardsData>& one, const std::shared_ptr<AllRewardsData>& other)
{
    // Equal pointers cover two nulls; a single null gives false without being dereferenced.
    return one == other || (one && other && *one == *other);
}

}  // namespace Tarnwick::BackendModel::Rewards
