// How many perks and skills the hero has: they are bought in the order of their tables.
#pragma once
#include "engine/description/fields.h"

#include <cstdint>
#include <optional>

namespace Tarnwick::BackendModel::Talents {

struct TalentsUserData {
    std::int16_t LastUnlockedPerkIndex = -1;  // -1: none
    std::int16_t LastUnlockedSkillIndex = -1;

    std::optional<TalentsUserData> CreateDiff(const TalentsUserData& previous) const;
    bool operator==(const TalentsUserData&) const = default;
    FIELDS(TalentsUserData, LastUnlockedPerkIndex, LastUnlockedSkillIndex)
};

}  // namespace Tarnwick::BackendModel::Talents
