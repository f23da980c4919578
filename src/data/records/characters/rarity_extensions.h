// The ladder of rarities. Values that are not on it, such as None, rank below the first.
#pragma once
#include "data/records/characters/rarity_type.h"

#include <algorithm>
#include <array>

namespace Tarnwick::Pellaro::RarityExtensions {

using enum RarityType;
inline constexpr std::array RaritiesOrder{Common,    Rare,      Epic,      Legendary, Legendary1, Legendary2, Platinum,
                                          Platinum1, Platinum2, Platinum3, Titanium,  Titanium1,  Titanium2,  Titanium3,
                                          Titanium4, Ultra,     Ultra1,    Ultra2,    Ultra3,     Ultra4,     Ultra5};

constexpr int PositionOf(RarityType rarity)  // -1: not on the ladder
{
    auto found = std::ranges::find(RaritiesOrder, rarity);
    return found == RaritiesOrder.end() ? -1 : static_cast<int>(found - RaritiesOrder.begin());
}
constexpr RarityType AtPosition(int position)  // the nearest one on the ladder
{
    return RaritiesOrder[std::clamp(position, 0, static_cast<int>(RaritiesOrder.size()) - 1)];
}

constexpr bool IsBetterThan(RarityType first, RarityType second) { return PositionOf(first) > PositionOf(second); }
constexpr bool IsBetterOrEqual(RarityType first, RarityType second) { return PositionOf(first) >= PositionOf(second); }
constexpr RarityType GetNextRarity(RarityType rarity) { return AtPosition(PositionOf(rarity) + 1); }  // the last one stays
constexpr bool IsHighest(RarityType rarity) { return GetNextRarity(rarity) == rarity; }
constexpr RarityType GetPrevRarity(RarityType rarity) { return AtPosition(PositionOf(rarity) - 1); }

}  // namespace Tarnwick::Pellaro::RarityExtensions
