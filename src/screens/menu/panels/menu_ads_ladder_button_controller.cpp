/*
 * Shows the button once the ladder is unlocked and picks its look from three facts: a due restart,
 * an available reward and a running cooldown. Show recomputes everything whenever one of the two
 * observed values changes.
 */
#include "screens/menu/panels/menu_ads_ladder_button_controller.h"

#include "screens/ads_ladder/ads_ladder_window.h"

namespace Tarnwick::Pellaro::UI {

void MenuAdsLadderButtonController::OnEnabled()
{
    bool isUnlocked = ladder_->IsUnlocked();
    _button->GetObject().SetActive(isUnlocked);
    // A locked button also gives up its place in the layout, so no gap remains.
    GetObject().Get<Engine::LayoutElement>().SetIgnoresLayout(!isUnlocked);
    if (!isUnlocked) return;
    ladder_->IsWaitingForClaimCooldown().Subscribe({shown_, this, &MenuAdsLadderButtonController::Show});
    ladder_->IsRefreshNeeded().Subscribe({shown_, this, &MenuAdsLadderButtonController::Show});
    Show();
}

void MenuAdsLadderButtonController::Open() { ui_->ShowWindow<AdsLadderWindow>(); }

// A ladder that will restart when it is opened has a reward to give, whatever the player was waiting for.
void MenuAdsLadderButtonController::Show()
{
    bool beginsAnew = ladder_->IsRefreshNeeded().Value(), hasReward = ladder_->HasAnyRewardToClaim();
    // With a reward and a cooldown, the timer shows; if a restart is due as well, the button is
    // ready instead. With neither restart nor reward, it has the waiting background but no timer.
    bool isWaiting = !beginsAnew && hasReward && ladder_->IsWaitingForClaimCooldown().Value();
    bool isReady = beginsAnew || (hasReward && !isWaiting);
    _button->GetObject().Get<Engine::Image>().SetSprite(isReady ? _readyBg : _waitingBg);
    _indicatorView->SetInstant(isReady);
    _effectReady->SetActive(isReady);
    _readyText->SetActive(!isWaiting);
    _timerView->GetObject().SetActive(isWaiting);
    _timerView->SetupLeftTicks(ladder_->GetLeftTicksForClaimCooldown());
}

}  // namespace Tarnwick::Pellaro::UI
