// The balancing table of the outfits.
#pragma once
#include "data/records/characters/rarity_type.h"
#include "data/records/general/balancing_data.h"

#include <string>

namespace Tarnwick::BackendModel::VanityItems {

struct VanityItemBalancingData : BalancingData {
    std::string Id;
    // The braces value-initialise the rarity, so a row created without one never holds an
    // indeterminate value.
    Pellaro::RarityType RarityType{};
    // Both flags start as false, so a row has to turn them on explicitly.
    bool EquippedOnStart = false;
    bool UnlockedOnStart = false;
    FIELDS(VanityItemBalancingData, Id, RarityType, EquippedOnStart, UnlockedOnStart)
};

}  // namespace Tarnwick::BackendModel::VanityItems
