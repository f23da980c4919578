// New leagues: the player and bots whose names look like players'.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "backend_rules/tables/rule_tables.h"

namespace Tarnwick::Pellaro::BackendLogic::League {

BackendModel::League::LeagueInstanceUserData CreateParticipant(const UserDataResource& userData);
BackendModel::League::LeagueData CreateLeague(const RuleTables& tables, const UserDataResource& userData, Engine::Ticks now);

std::string GetLeagueIdAt(const RuleTables& tables, int index);  // the last one also for those beyond it
// A new player has no league yet, a save may have lost his, and another version of the game may have had other leagues and bots.
void KeepToTables(const RuleTables& tables, BackendModel::League::LeagueUserData& player);

}  // namespace Tarnwick::Pellaro::BackendLogic::League
