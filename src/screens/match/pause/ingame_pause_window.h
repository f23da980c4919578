/*
 * Fills in what the pause leaves open for a running match: giving up is always possible, and once
 * confirmed it ends the match for team B, the player's opponent.
 */
#pragma once
#include "match/flow/ingame_match_facade.h"
#include "screens/match/pause/pause_window.h"

namespace Tarnwick::Pellaro::UI {

// Giving up the match means losing it.
class IngamePauseWindow final : public PauseWindow {
public:
    void Inject(UiFacade& ui, Ingame::IngameMatchFacade& match)
    {
        // This method hides the one of the base, so it must pass the facade on, or ui_ would stay
        // null.
        PauseWindow::Inject(ui);
        match_ = &match;
    }

private:
    bool IsGiveUpInteractable() const override { return true; }
    void HandleUnableToGiveUp() override { ui_->ShowTooltipText("You can't give up now."); }
    std::string GetGiveUpBodyMessage() const override { return "Match will end with a walkover."; }
    void EndIngame() override { match_->ForceMatchOver(TeamId::TeamB); }

    Ingame::IngameMatchFacade* match_ = nullptr;

public:
    FIELDS_OF(PauseWindow, IngamePauseWindow)
};

}  // namespace Tarnwick::Pellaro::UI
