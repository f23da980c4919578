// The outfits that the player owns.
#pragma once
#include "engine/description/fields.h"

#include <optional>
#include <string>
#include <vector>

namespace Tarnwick::BackendModel::VanityItems {

struct VanityItemData {
    std::string Id;
    bool Equipped = false;
    FIELDS(VanityItemData, Id, Equipped)
};

struct VanityItemsUserData {
    std::vector<VanityItemData> ItemsData;

    // The result has the type of the full data but may hold only some of the items, so it must not
    // be taken for the whole list.
    std::optional<VanityItemsUserData> CreateDiff(const VanityItemsUserData& previous) const;
    FIELDS(VanityItemsUserData, ItemsData)
};

}  // namespace Tarnwick::BackendModel::VanityItems
