/*
 * Builds a league's table as one flat list. LeagueList first makes an item for each player, then
 * AddRewards and AddPromotion insert their rows between them. That order matters, because
 * AddRewards finds its positions by counting players and its own rows, and a promotion line
 * already in the list would shift them.
 */
#include "screens/league/league_list.h"

#include "framework/log/log.h"

#include <algorithm>
#include <cmath>

namespace Tarnwick::Pellaro::UI {

using namespace BackendModel::League;

namespace {

// The reward for first place is shown with the conditions, above the table.
void AddRewards(std::vector<LeagueListItem>& items, const std::vector<LeagueTiersResultData>& tiers)
{
    // Counts the places below the first that earlier tiers cover. If tier 1 has a range of 2, its
    // row goes to index 0 + 1 = 1 and tier 2's to 2 + 2 = 4: P1 R1 P2 P3 R2 P4 P5.
    int place = 0;
    for (int tier = 1; tier < std::ssize(tiers); ++tier) {
        int index = place + tier;
        // Stops when fewer than two rows would follow the reward row; this also covers an empty
        // table.
        if (index >= std::ssize(items) - 1) return;
        auto& rewards = tiers[static_cast<std::size_t>(tier)];
        items.insert(items.begin() + index, &rewards);
        // A negative range counts as 0, so the next index still moves down.
        place += std::max(0, rewards.PlayersRange);
    }
}

void AddPromotion(std::vector<LeagueListItem>& items, int promoted)
{
    if (promoted >= std::ssize(items) - 1) return;
    // Searches by placement, since reward rows have shifted the indices. The line lands right
    // below that player, above a reward row that was there.
    auto last = std::ranges::find_if(items, [&](const LeagueListItem& item) {
        auto* player = std::get_if<LeaguePlayerItem>(&item);
        return player && player->Placement == promoted;
    });
    if (last == items.end()) return Halvene::Log::Error("There should be player for the index.");
    items.insert(last + 1, LeaguePromotionItem());
}

}  // namespace

std::vector<LeagueListItem> LeagueList(const LeagueBalancingData& league, const std::vector<LeagueEntryData>& entries)
{
    // Rounds down: 0.25 of 30 players is 7.5, so places 1 to 7 are promoted.
    int promoted = static_cast<int>(std::floor(league.PromotedPlayersCountNormalized * static_cast<float>(league.MaxPlayers)));
    std::vector<LeagueListItem> items;
    // Places come from the position alone, so the entries must already be ranked.
    for (int place = 1; auto& entry : entries) {
        items.push_back(LeaguePlayerItem{&entry, place, place <= promoted});
        ++place;
    }
    AddRewards(items, league.TimeFinishRewards);
    AddPromotion(items, promoted);
    return items;
}

}  // namespace Tarnwick::Pellaro::UI
