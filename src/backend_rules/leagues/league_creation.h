// New leagues: the player and bots whose names look like players'.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "backend_rules/tables/rule_tables.h"

namespace Tarnwick::Pellaro::BackendLogic::League {

BackendModel::League::LeagueInstanceUserData CreateParticipant(const UserDataResource& userData);
BackendModel::League::LeagueData CreateLeague(const RuleTables& tables, const UserDataResource& userData, Engine::Ticks now);

}  // namespace Tarnwick::Pellaro::BackendLogic::League
