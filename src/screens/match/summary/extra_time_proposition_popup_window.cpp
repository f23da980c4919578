/*
 * Sells extra time for a price or a video and hands the result to whoever asked. The buttons, a
 * back request and the end of the countdown lead to Answer, but while earning_ runs, further input
 * is ignored. The countdown starts when the window is fully shown and stops for good once a video
 * or a payment begins.
 */
#include "screens/match/summary/extra_time_proposition_popup_window.h"

#include <cmath>

namespace Tarnwick::Pellaro::UI {

using Engine::Task;

namespace {
constexpr auto placementId = "rv_extra_time";
}

void ExtraTimePropositionPopupWindow::Inject(UiFacade& ui, Ingame::IngameMatchFacade& match, Ads::IRewardedVideos& videos)
{
    ui_ = &ui;
    match_ = &match;
    videos_ = &videos;
}

void ExtraTimePropositionPopupWindow::Initialize()
{
    _videoButton->OnClicked().Join({this, &ExtraTimePropositionPopupWindow::PlayVideo});
    _hcButton->OnClicked().Join({this, &ExtraTimePropositionPopupWindow::Pay});
    _refuseButton->clicked.Join({this, &ExtraTimePropositionPopupWindow::Refuse});
}

// When extra time is free, no video is offered.
void ExtraTimePropositionPopupWindow::OnWillShow()
{
    auto price = match_->GetExtraTimePrice();
    _hcButton->SetupPrice(price);
    _videoButton->SetActive(price.Amount != 0);
    _infoText->SetText("+{0}s", match_->ExtraTimeDuration());
    leftWaitDuration_ = _waitForResponseDuration;
    // Shows the full time already while the window opens, though the countdown starts only in
    // OnShown.
    ShowTimeLeft();
    ShowWhetherThereIsAVideo();
}

void ExtraTimePropositionPopupWindow::OnWillHide()
{
    isTimerRunning_ = false;
    earning_.End();
}

void ExtraTimePropositionPopupWindow::OnUpdate()
{
    ShowWhetherThereIsAVideo();
    if (!isTimerRunning_) return;
    // Unscaled, so that the countdown also runs while the time scale is 0.
    leftWaitDuration_ -= Engine::Clock::Current().UnscaledDelta();
    ShowTimeLeft();
    if (leftWaitDuration_ <= 0) Refuse();
}

// Rounds up, so 0 appears only when time is up: 9.2 seconds show as 10, and 0.3 as 1. The image
// follows without steps, with 2.5 of 10 seconds filling a quarter. The full duration must be above
// 0, since it is the divisor.
void ExtraTimePropositionPopupWindow::ShowTimeLeft()
{
    float left = std::max(leftWaitDuration_, 0.0f);
    _countdownText->SetTextDirectly(std::to_string(static_cast<int>(std::ceil(left))));
    _countdownImage->SetFillAmount(left / _waitForResponseDuration);
}

// Checked repeatedly, since a video may still be loading.
void ExtraTimePropositionPopupWindow::ShowWhetherThereIsAVideo()
{
    _videoButton->SetInteractable(videos_->IsRewardedVideoAvailable(placementId));
}

void ExtraTimePropositionPopupWindow::Refuse()
{
    if (!earning_.IsRunning()) Answer(false);
}

void ExtraTimePropositionPopupWindow::PlayVideo()
{
    if (!earning_.IsRunning()) earning_.Start(this, &ExtraTimePropositionPopupWindow::EarnWithVideo);
}

void ExtraTimePropositionPopupWindow::Pay()
{
    if (!earning_.IsRunning()) earning_.Start(this, &ExtraTimePropositionPopupWindow::BuyForPrice);
}

Task<> ExtraTimePropositionPopupWindow::EarnWithVideo()
{
    isTimerRunning_ = false;
    // The video's outcome is final: false closes the window just as a refusal does.
    Answer(co_await videos_->TryPlayRewardedVideoAsync(placementId, false));
}

Task<> ExtraTimePropositionPopupWindow::BuyForPrice()
{
    isTimerRunning_ = false;
    // Unlike a video, a failed payment leaves the window open. The player can then try again or
    // refuse, with no countdown running.
    if (co_await match_->ConsumeExtraTimePriceAsync()) Answer(true);
    else ui_->ShowTooltipText("Server error, try again...");
}

void ExtraTimePropositionPopupWindow::Answer(bool isGranted)
{
    Hide().Forget();
    // The result arrives while the window may still be closing, so a caller that needs it gone
    // must wait for that separately.
    question_.Tcs.Complete(isGranted);
}

}  // namespace Tarnwick::Pellaro::UI
