/*
 * Passes a team's health and the current leader on to the view. Setup shows the state without
 * effects, and later changes go through Refresh and RefreshMax.
 */
#include "screens/match/hud/team_health_controller.h"

namespace Tarnwick::Pellaro::UI {

void TeamHealthController::OnEnabled()
{
    auto& health = state_->GetTeamHealth(_teamId);
    // Without an immediate call, because Refresh would play a hit or healing for health that was
    // there already. Setup below brings the first values.
    health.CurrentHealth().Subscribe({shown_, this, &TeamHealthController::Refresh});
    health.MaxHealth().Subscribe({shown_, this, &TeamHealthController::RefreshMax});
    state_->OnHealthCreated().Subscribe({shown_, this, &TeamHealthController::Setup}, withCall);
    state_->CurrentlyWinningTeam().Subscribe({shown_, this, &TeamHealthController::RefreshWinning}, withCall);
}

void TeamHealthController::Setup()
{
    auto& health = state_->GetTeamHealth(_teamId);
    View().Setup(health.CurrentHealth().Value(), health.MaxHealth().Value());
    View().SetBoosted(IsBoosted());
}

void TeamHealthController::RefreshMax(const int& maximum)
{
    View().RefreshMax(state_->GetTeamHealth(_teamId).CurrentHealth().Value(), maximum);
    // Boosts have no subscription here, so their sign is checked again with each new maximum.
    View().SetBoosted(IsBoosted());
}

}  // namespace Tarnwick::Pellaro::UI
