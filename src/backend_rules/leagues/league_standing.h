// The progress and the standings of a league. Bots have no stored points: theirs follow from the time that has passed.
#pragma once
#include "backend_rules/tables/rule_tables.h"
#include "data/records/league/league_messages.h"
#include "data/records/league/league_user_data.h"

namespace Tarnwick::Pellaro::BackendLogic::League {

using BackendModel::League::LeagueBalancingData;
using BackendModel::League::LeagueData;
using BackendModel::League::LeagueEntryData;
using Engine::Ticks;

const LeagueBalancingData& GetLeagueBalancing(const RuleTables& tables, std::string_view leagueId);  // std::out_of_range if unknown

Ticks CalculateLeagueEnd(const LeagueBalancingData& balancing, Ticks start);
Ticks GetLeagueLeftTicks(const LeagueBalancingData& balancing, Ticks start, Ticks now);           // -1: the league has no end
float GetLeagueNormalizedProgress(const LeagueBalancingData& balancing, Ticks start, Ticks now);  // 0 to 1

// First place first. Users rank above bots with the same points.
std::vector<LeagueEntryData> GetEntriesFromLeague(const RuleTables& tables, const LeagueData& league, Ticks now);
int CalculateUserPlaceInLeague(const std::vector<LeagueEntryData>& entries, std::string_view userId);  // 0: first

}  // namespace Tarnwick::Pellaro::BackendLogic::League
