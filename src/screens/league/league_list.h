// What stands in the table of a league, from the top: its players, the rewards of the places below them, and the line that parts those who
// go up from the others.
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

// First place first; the items point into both.
std::vector<LeagueListItem> LeagueList(const BackendModel::League::LeagueBalancingData& league,
                                       const std::vector<BackendModel::League::LeagueEntryData>& entries);

}  // namespace Tarnwick::Pellaro::UI
