/*
 * Feeds one team's panel. Setup writes the player's face and name and then calls Refresh for the
 * numbers, which also runs alone when the maximum health changes or a boost is added.
 */
#include "screens/match/hud/match_player_panel_controller.h"

namespace Tarnwick::Pellaro::UI {

void MatchPlayerPanelController::OnStarted()
{
    teams_->GetTeam(_teamId).TeamInitData().Subscribe({this, &MatchPlayerPanelController::Setup}, withCall);
    // These two need no immediate call, since Setup ends with a Refresh.
    state_->GetTeamHealth(_teamId).MaxHealth().Subscribe({this, &MatchPlayerPanelController::Refresh});
    boosts_->OnNewBoostAdded().Subscribe({this, &MatchPlayerPanelController::Refresh});
}

void MatchPlayerPanelController::Setup()
{
    auto data = teams_->GetTeam(_teamId).TeamInitData().Value();
    // The immediate call can come before the team has its data. The panel then waits for the next
    // change of TeamInitData.
    if (!data) return;
    auto& player = data->PlayerData;
    GetObject().Get<MatchPlayerPanelView>().SetupUser(data_->GetPlayerIcon(player.IconIndex()), player.Nick());
    Refresh();
}

void MatchPlayerPanelController::Refresh()
{
    int health = state_->GetTeamHealth(_teamId).MaxHealth().Value();
    bool isBoosted = boosts_->FindBoost(_teamId, Ingame::BoostType::DamageBonusTierOne) != nullptr;
    GetObject().Get<MatchPlayerPanelView>().SetHealthAndDamage(health, teams_->GetTeam(_teamId).GetTeamDamage(), isBoosted);
}

}  // namespace Tarnwick::Pellaro::UI
