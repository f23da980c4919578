#pragma once
#include "backend/backend_facade.h"
#include "data/records/league/league_messages.h"

namespace Tarnwick::Pellaro::League {

using BackendModel::League::RefreshLeagueStatusResponse;

// Has the backend rules update the player's league. If its time is up, they end it and put the player into the next one.
inline Engine::Task<Backend::BackendResponse<RefreshLeagueStatusResponse>> RefreshLeague(Backend::BackendFacade& backend)
{
    return backend.CallMethod<RefreshLeagueStatusResponse>(BackendModel::League::LeagueConstants::RefreshLeagueStatusMethodName,
                                                           BackendModel::League::RefreshLeagueStatusParameters(),
                                                           Backend::BackendCallLockUiType::None);
}

}  // namespace Tarnwick::Pellaro::League
