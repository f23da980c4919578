/*
 * Works out the ranking of a league at a given moment. Users are entered with their stored points,
 * then bots with calculated ones, and each entry is inserted at its sorted place, so the list is
 * ordered at every step. Leagues with a duration take bot points from a progression curve, while
 * those with a negative duration derive them from the average of the users.
 */
#include "backend_rules/leagues/league_standing.h"

#include "data/records/general/random_helper.h"
#include "toolkit/math/floats.h"

#include <algorithm>
#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::League {

using BackendModel::League::LeagueInstanceBotData;
using BackendModel::League::LeagueInstanceParticipantData;

namespace {
// Items with equal keys stay in the order of their insertion.
template <class Order, class Item, class Key> void InsertSorted(std::vector<Item>& items, Item item, Key Item::* key)
{
    // The upper bound lies behind equal keys. As users are added before bots, this is what ranks
    // them higher on a tie.
    auto place = std::ranges::upper_bound(items, item.*key, Order(), key);
    items.insert(place, std::move(item));
}

void AddEntry(std::vector<LeagueEntryData>& entries, std::string id, const LeagueInstanceParticipantData& participant, int points)
{
    LeagueEntryData entry{std::move(id), points, participant.Nick, participant.AvatarIndex, participant.Level};
    InsertSorted<std::greater<>>(entries, std::move(entry), &LeagueEntryData::Points);
}

int CalculateBotResult(const RuleTables& tables, const LeagueInstanceBotData& bot, int maxPoints, float progress)
{
    auto& curve = tables.leaguesBots.Value().at(static_cast<std::size_t>(bot.BotIndex)).Progression;
    // Progress picks the nearest point of the curve: with 11 points, 0.5 gives index 5. A value of
    // 0.4 there and 50 as maximum make 20 points.
    auto position = RoundToInt(static_cast<float>(curve.size() - 1) * progress);
    return RoundToInt(curve.at(static_cast<std::size_t>(position)) * static_cast<float>(maxPoints));
}

int GetAveragePoints(const LeagueData& league)
{
    int sum = 0;
    for (auto& user : league.UsersInLeague) sum += user.Points;
    return league.UsersInLeague.empty() ? 0 : sum / static_cast<int>(league.UsersInLeague.size());
}

int CalculateBotResultForInfinityLeague(int average, int place)
{
    // The spread grows with the place, so later bots can fall further behind. Average 20 and place
    // 4 give 10 + 1 = 11, and so a result from 9 up to just below the average. The draw is made
    // anew at each call.
    int spread = RoundToInt(static_cast<float>(average) * 0.5f + static_cast<float>(place) * 0.25f);
    return std::max(0, average + BackendModel::RandomHelper::Range(-spread, 0));
}

void AddBotsOfLeagueWithoutEnd(std::vector<LeagueEntryData>& entries, const LeagueData& league)
{
    std::vector<LeagueInstanceBotData> bots;
    // Sorting by BotIndex gives each bot a place that does not depend on its position in the
    // stored list.
    for (auto& bot : league.BotsInLeague) InsertSorted<std::less<>>(bots, bot, &LeagueInstanceBotData::BotIndex);
    int average = GetAveragePoints(league), place = 0;
    for (auto& bot : bots) AddEntry(entries, "bot", bot, CalculateBotResultForInfinityLeague(average, place++));
}
}  // namespace

const LeagueBalancingData& GetLeagueBalancing(const RuleTables& tables, std::string_view leagueId)
{
    auto& leagues = tables.leagues.Value();
    auto found = std::ranges::find(leagues, leagueId, &LeagueBalancingData::Id);
    if (found == leagues.end()) throw std::out_of_range("there is no league " + std::string(leagueId));
    return *found;
}

Ticks CalculateLeagueEnd(const LeagueBalancingData& balancing, Ticks start)
{
    // A duration of 0 has no end here either, but only a negative one is reported as -1 by
    // GetLeagueLeftTicks.
    return balancing.DurationHours < 1 ? Engine::endOfTime : start + balancing.DurationHours * Engine::ticksPerHour;
}

Ticks GetLeagueLeftTicks(const LeagueBalancingData& balancing, Ticks start, Ticks now)
{
    return balancing.DurationHours < 0 ? -1 : CalculateLeagueEnd(balancing, start) - now;
}

float GetLeagueNormalizedProgress(const LeagueBalancingData& balancing, Ticks start, Ticks now)
{
    auto duration = CalculateLeagueEnd(balancing, start) - start;
    // The clamp covers a clock that is before the start and a league that is already over. Six
    // hours into a league of 24 give 0.25.
    return std::clamp(static_cast<float>(static_cast<double>(now - start) / static_cast<double>(duration)), 0.f, 1.f);
}

std::vector<LeagueEntryData> GetEntriesFromLeague(const RuleTables& tables, const LeagueData& league, Ticks now)
{
    auto& balancing = GetLeagueBalancing(tables, league.LeagueId);
    std::vector<LeagueEntryData> entries;
    for (auto& user : league.UsersInLeague) AddEntry(entries, user.UserId, user, user.Points);
    if (balancing.DurationHours < 0) {
        AddBotsOfLeagueWithoutEnd(entries, league);
    } else {
        auto progress = GetLeagueNormalizedProgress(balancing, league.StartTimeStamp, now);
        for (auto& bot : league.BotsInLeague)
            AddEntry(entries, "bot", bot, CalculateBotResult(tables, bot, balancing.BotsMaxPoints, progress));
    }
    return entries;
}

int CalculateUserPlaceInLeague(const std::vector<LeagueEntryData>& entries, std::string_view userId)
{
    // For an id that is not in the list, the result is the number of entries, one past the last
    // place.
    return static_cast<int>(std::ranges::find(entries, userId, &LeagueEntryData::Id) - entries.begin());
}

}  // namespace Tarnwick::Pellaro::BackendLogic::League
