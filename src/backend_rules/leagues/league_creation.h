// Creates leagues of the player and bots, whose names look like those of players.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "backend_rules/tables/rule_tables.h"

namespace Tarnwick::Pellaro::BackendLogic::League {

BackendModel::League::LeagueInstanceUserData CreateParticipant(const UserDataResource& userData);
BackendModel::League::LeagueData CreateLeague(const RuleTables& tables, const UserDataResource& userData, Engine::Ticks now);

std::string GetLeagueIdAt(const RuleTables& tables, int index);  // the last one if `index` is too high
// Repairs league data: a new player has no league, a save may have lost it, and other versions may have had other leagues and bots.
void KeepToTables(const RuleTables& tables, BackendModel::League::LeagueUserData& player);

}  // namespace Tarnwick::Pellaro::BackendLogic::League
