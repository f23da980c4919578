/*
 * Keeps the clock, the round and the extra time sign current. The clock is read anew on each
 * update, while the other two follow subscriptions that start with an immediate call.
 */
#include "screens/match/hud/match_hud_window.h"

#include "screens/match/pause/pause_window.h"

#include <cmath>

namespace Tarnwick::Pellaro::UI {

void MatchHudWindow::OnWillShow()
{
    state_->IsExtraTimeStarted().Subscribe({shown_, this, &MatchHudWindow::RefreshExtraTimeIndicator}, withCall);
    match_->OnEnterToIngame.Subscribe({shown_, this, &MatchHudWindow::RefreshRoundsIndicator}, withCall);
}

void MatchHudWindow::OnUpdate()
{
    // Rounds up, so 0.2 seconds still show as 1. With 0 as the first argument, max also replaces
    // the -0 that ceil makes of -0.5, which would print as "-0".
    float seconds = std::max(0.0f, std::ceil(state_->DurationLeftInPart().Value()));
    _timerText->SetTextDirectly(fmt::format("{:.0f}", seconds));
}

void MatchHudWindow::RefreshRoundsIndicator()
{
    _roundsText->SetText("<color=go>Round:</color> {0}/{1}", match_->roundIndex + 1, tournament_->CountRounds());
}

// While time stands still, as during a super shot, there is nothing to pause.
void MatchHudWindow::HandlePauseClick()
{
    if (state_->IsGameInProgress().Value() && Engine::Clock::Current().Scale() > 0) ui_->ShowWindow<PauseWindow>();
}

}  // namespace Tarnwick::Pellaro::UI
