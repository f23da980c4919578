/*
 * Reduces two item lists to the entries that ChangedEntries reports, matched by Id and compared by
 * Equipped alone.
 */
#include "data/records/vanity_items/vanity_items_user_data.h"

#include "data/records/player_state/changed_entries.h"

namespace Tarnwick::BackendModel::VanityItems {

std::optional<VanityItemsUserData> VanityItemsUserData::CreateDiff(const VanityItemsUserData& previous) const
{
    auto changed = ChangedEntries(previous.ItemsData, ItemsData, &VanityItemData::Id,
                                  [](auto& before, auto& now) { return before.Equipped != now.Equipped; });
    // Without changed entries the caller gets nullopt, not a record with an empty list.
    if (changed.empty()) return std::nullopt;
    return VanityItemsUserData{std::move(changed)};
}

}  // namespace Tarnwick::BackendModel::VanityItems
