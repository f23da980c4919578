/*
 * Declares a page with one button, which shows a fixed example result in the summary window
 * without calling the backend.
 */
#pragma once
#include "data/records/league/league_messages.h"
#include "debug/pages/player/player_page.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Shows how a league ends.
class DebugOptions_League final : public PlayerPage {
public:
    DebugOptions_League();

private:
    Engine::Task<> ShowLeagueResult();

    const BackendModel::League::LeagueResultData result_;
};

}  // namespace Tarnwick::Pellaro::DebugOptions
