#pragma once
#include "backend/backend_facade.h"
#include "data/records/league/league_messages.h"

namespace Tarnwick::Pellaro::League {

using BackendModel::League::RefreshLeagueStatusResponse;

// Has the rules bring the player's league up to date. They end it when it is over, and put him into the next one.
inline Engine::Task<Backend::BackendResponse<RefreshLeagueStatusResponse>> RefreshLeague(Backend::BackendFacade& backend)
{
    return backend.CallMethod<RefreshLeagueStatusResponse>(BackendModel::League::LeagueConstants::RefreshLeagueStatusMethodName,
                                                           BackendModel::League::RefreshLeagueStatusParameters(),
                                                           Backend::BackendCallLockUiType::None);
}

}  // namespace Tarnwick::Pellaro::League
