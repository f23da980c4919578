#pragma once
#include "debug/pages/debug_page.h"
#include "meta/game/states.h"
#include "meta/tournament/tournament_model.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Shows popups of the menu on demand.
class DebugOptions_MenuUi final : public DebugOptionGameStateBase {
public:
    DebugOptions_MenuUi() : DebugOptionGameStateBase("Menu UI", In<Game::MenuState>())
    {
        Button("TestFlyingRewards", this, &DebugOptions_MenuUi::TestFlyingRewards);
        Button("ShowTalentsUnlockWindow", this, &DebugOptions_MenuUi::ShowTalentsUnlockWindow);
    }

private:
    void TestFlyingRewards();
    void ShowTalentsUnlockWindow();

    Tournament::TournamentProvidedRewardsResult flying_;  // as if won in a cup
};

}  // namespace Tarnwick::Pellaro::DebugOptions
