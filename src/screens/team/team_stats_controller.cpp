/*
 * Shows the team's health and damage and, when they change, the difference from what is on
 * display. SetupStats moves lastHp_ and lastDamage_ together with the numbers, so a difference is
 * counted from what the player sees.
 */
#include "screens/team/team_stats_controller.h"

#include "engine/flows/waits.h"

namespace Tarnwick::Pellaro::UI {

float TeamStatView::ShowChange(int change)
{
    if (change == 0) return 0;
    _changeAmountText->SetTextDirectly(fmt::format("{:+}", change));
    auto& clips = GetObject().Get<Engine::Animation>();
    auto* clip = change > 0 ? "Gain" : "Loss";
    clips.Restart(clip);
    return clips.Length(clip) / 2;
}

void TeamStatsController::Follow(Engine::Subscriptions& shown)
{
    // A change left from the last showing must not set the numbers later.
    change_.End();
    SetupStats();
    team_->OnSlotsContentChanged().Subscribe({shown, this, &TeamStatsController::RefreshStats});
    characters_->OnCharacterUpgraded().Subscribe({shown, this, &TeamStatsController::RefreshStats});
    characters_->OnItemsMerged().Subscribe({shown, this, &TeamStatsController::SetupStats});  // at once, since the merge window covers it
}

void TeamStatsController::SetupStats()
{
    lastHp_ = team_->GetTeamHp();
    lastDamage_ = team_->GetTeamDamage();
    _hpStatView->Setup(lastHp_);
    _damageStatView->Setup(lastDamage_);
}

Engine::Task<> TeamStatsController::ShowChange()
{
    // If 100 is shown and a run is cut short at 120, a following rise to 130 is counted as +30.
    _hpStatView->ShowChange(team_->GetTeamHp() - lastHp_);
    co_await Engine::Delay(_damageStatView->ShowChange(team_->GetTeamDamage() - lastDamage_));
    SetupStats();
}

}  // namespace Tarnwick::Pellaro::UI
