/*
 * Enters a match from the menu with the typed opponent and arena, after setting up a new
 * tournament for it.
 */
#pragma once
#include "debug/pages/debug_page.h"
#include "match/flow/entry/ingame_entry_facade.h"
#include "meta/game/states.h"
#include "meta/tournament/tournament_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Starts a match against a chosen opponent.
class DebugOptions_IngameEntry final : public DebugOptionGameStateBase {
public:
    DebugOptions_IngameEntry() : DebugOptionGameStateBase("IngameEntry", In<Game::MenuState>())
    {
        Value("BotId", botId_);
        Value("ArenaId", arenaId_);
        Button("StartWithBot", this, &DebugOptions_IngameEntry::StartWithBot);
    }

private:
    void StartWithBot()
    {
        auto* cups = Resolve<Tournament::TournamentFacade>();
        auto* entry = Resolve<IngameEntry::IngameEntryFacade>();
        // Entry is checked before the tournament is set up, so a refused start leaves the
        // tournament as it was.
        if (!cups || !entry || !entry->CanEnterIngame()) return;
        cups->SetupNewTournamentToStart();
        // The index is asked for only after the setup, so that it belongs to the new tournament.
        entry->DebugEnterIngame(botId_, arenaId_, cups->GetCurrentTournamentIndex(false));
    }

    std::string botId_ = "Dif_12";
    std::string arenaId_ = "arena_0";
};

}  // namespace Tarnwick::Pellaro::DebugOptions
