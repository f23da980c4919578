// What was given to the player and why, as reported to analytics.
#pragma once
#include "engine/description/names.h"

#include <string>

namespace Tarnwick::Pellaro::Rewards {

enum class AccrualType { None = 0, Earned = 82091, Bought = 91111 };
ENUMERATORS(AccrualType, None, Earned, Bought)

// Where rewards come from.
namespace RewardSources {
inline constexpr char MatchEnd[] = "match_end";
inline constexpr char Shop[] = "shop";
inline constexpr char LevelUp[] = "level_up";
inline constexpr char LeagueSummary[] = "league_summary";
inline constexpr char Quest[] = "Quest";
}  // namespace RewardSources

struct ProvidedRewardData {
    int Amount = 0;
    std::string ItemId;  // in the inventory
    std::string Source;
    Rewards::AccrualType AccrualType{};
};

}  // namespace Tarnwick::Pellaro::Rewards
