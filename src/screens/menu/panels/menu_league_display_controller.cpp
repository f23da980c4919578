/*
 * Shows the player's standing in the current league, the final result of one that has ended, or a
 * locked panel when there is none. Both observables lead to Follow, which chooses between an
 * animated change and a plain redraw. Either way Show reads the facade afresh, and Write fills in
 * the texts.
 */
#include "screens/menu/panels/menu_league_display_controller.h"

#include "screens/league/league_window.h"
#include "toolkit/animation/clips.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

void MenuLeagueDisplayController::OnEnabled()
{
    leagues_->CurrentLeagueStatus().Subscribe({shown_, this, &MenuLeagueDisplayController::Follow});
    leagues_->LeagueResult().Subscribe({shown_, this, &MenuLeagueDisplayController::Follow});
    // A place change shown earlier doesn't survive a return to the screen.
    _placeChange->GetObject().SetActive(false);
    Play(GetObject().Get<Engine::Animation>(), "Change", true);  // the clip may have been interrupted
    Show();
}

void MenuLeagueDisplayController::OnDisabled()
{
    shown_.End();
    changing_.End();
}

void MenuLeagueDisplayController::Open()
{
    if (leagues_->CurrentLeagueId().empty()) ui_->ShowTooltipText("Play more cups to unlock this.");
    else ui_->ShowWindow<LeagueWindow>();
}

void MenuLeagueDisplayController::Follow()
{
    // The animation is for a running league that is already on display; a newly joined league or a
    // final result is drawn directly.
    if (_root->IsActiveSelf() && !leagues_->LeagueResult().Value()) changing_.Start(this, &MenuLeagueDisplayController::ShowChange);
    else Show();
}

Engine::Task<> MenuLeagueDisplayController::ShowChange()
{
    Engine::Handle animation(GetObject().Get<Engine::Animation>());
    co_await Engine::PlayToEnd(animation, "BeforeChange");
    animation->Play("Change");
    // The values are replaced between the two clips, and read after the wait, so they are the
    // newest ones.
    Show();
}

void MenuLeagueDisplayController::Show()
{
    auto current = leagues_->CurrentLeagueId();
    _root->SetActive(!current.empty());
    _lockedRoot->SetActive(current.empty());
    if (current.empty()) return;
    // A league ID must come with a status, which is read here without a check.
    auto& status = *leagues_->CurrentLeagueStatus().Value();
    // A result has no time left: the 0 makes Write hide the timer.
    if (auto& result = leagues_->LeagueResult().Value()) Write(result->LeaguId.value_or(current), result->Place, result->Points, 0);
    else Write(current, status.CurrentPlace, status.CurrentPoints, leagues_->GetTicksLeft());
}

void MenuLeagueDisplayController::Write(const std::string& leagueId, int place, int points, Engine::Ticks left)
{
    _name->SetText(leagues_->GetLeagueData(leagueId).Name);
    _badge->SetSprite(leagues_->GetLeagueSetting(leagueId).BadgeForPlacement);
    _place->SetTextDirectly(LevelText(place));
    // Negative points appear as 0: -5 gives "0", 12 gives "12".
    _points->SetTextDirectly(std::to_string(std::max(0, points)));
    _timerHolder->SetActive(left > 0);
    _timer->SetupLeftTicks(left);
}

}  // namespace Tarnwick::Pellaro::UI
