/*
 * Declares a page for use during a match, whose single button reports the remaining rounds as won.
 */
#pragma once
#include "debug/pages/player/player_page.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Wins the current cup.
class DebugOptions_Tournament final : public PlayerPage {
public:
    DebugOptions_Tournament() : PlayerPage("Tournament", In<Game::MatchGameState>())
    {
        Button("WinCurrentTournament", this, &DebugOptions_Tournament::WinCurrentTournament);
    }

private:
    Engine::Task<> WinCurrentTournament();
};

}  // namespace Tarnwick::Pellaro::DebugOptions
