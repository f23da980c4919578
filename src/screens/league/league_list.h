// The rows of a league's table, from top to bottom: its players and, among them, the rewards (each above the places that win them) and the
// line below those who are promoted.
#pragma once
#include "data/records/league/league_balancing.h"
#include "data/records/league/league_messages.h"

#include <variant>

namespace Tarnwick::Pellaro::UI {

struct LeaguePlayerItem {
    const BackendModel::League::LeagueEntryData* Entry = nullptr;
    int Placement = 0;  // from 1
    bool IsPromoted = false;
};
struct LeaguePromotionItem {};
using LeagueRewardsItem = const BackendModel::League::LeagueTiersResultData*;
using LeagueListItem = std::variant<LeaguePlayerItem, LeagueRewardsItem, LeaguePromotionItem>;

// First place first. The items point into both parameters.
std::vector<LeagueListItem> LeagueList(const BackendModel::League::LeagueBalancingData& league,
                                       const std::vector<BackendModel::League::LeagueEntryData>& entries);

}  // namespace Tarnwick::Pellaro::UI
