/*
 * Builds a zigzag of reward rungs from the ladder's data, keeps their look in step with it, and
 * runs claims and refreshes. Showing the window builds the rungs, scrolls to the current reward
 * and then subscribes to the ladder. A tap on a rung or on the claim button goes through Press,
 * which either explains a refusal or starts Claim. The rungs come from two pools and go back
 * before a rebuild and once the window is hidden.
 */
#include "screens/ads_ladder/ads_ladder_window.h"

#include "toolkit/canvas/scrolling.h"

namespace Tarnwick::Pellaro::UI {

// Pairs alternate between First.x and its mirror image, and the height grows with the index. With
// First (100, 50), InPair 80 and BetweenPairs 120, index 3 is the second rung of pair 1: side -1,
// height 200 + 80, so its place is (-100, 330).
Engine::Vector2 LadderPlace(const LadderSteps& steps, int index)
{
    int pair = index / 2;
    float side = pair % 2 == 0 ? 1 : -1;
    float height = static_cast<float>(pair) * (steps.InPair + steps.BetweenPairs) + static_cast<float>(index % 2) * steps.InPair;
    return {side * steps.First.x, steps.First.y + height};
}

void AdsLadderWindow::Inject(UiFacade& ui, AdsLadder::AdsLadderFacade& ladder, Rewards::RewardsFacade& rewards, ViewPoolFacade& pools)
{
    ui_ = &ui;
    ladder_ = &ladder;
    rewards_ = &rewards;
    usual_.emplace(pools, *_rungTemplate, *_rewardsHolder);
    last_.emplace(pools, *_lastRungTemplate, *_rewardsHolder);
}

void AdsLadderWindow::Initialize()
{
    _closeButton->OnClicked().Join({this, &AdsLadderWindow::Hide});
    _bgButton->clicked.Join({this, &AdsLadderWindow::Hide});
    _claimButton->OnClicked().Join({this, &AdsLadderWindow::PressClaim});
    // A disabled button goes the same way, so that a tap during the cooldown gets its tooltip from
    // Press.
    _claimButton->OnNotInteractableClicked().Join({this, &AdsLadderWindow::PressClaim});
}

void AdsLadderWindow::OnWillShow()
{
    Build();
    if (ladder_->WasSeenThisSession()) CenterOnCurrent();
    else ClimbToCurrent();
    ladder_->MarkSeenThisSession();
    // Needs no first call, since Build has just run ShowState. The refresh below does, so that one
    // already due starts at once.
    ladder_->IsWaitingForClaimCooldown().Subscribe({shown_, this, &AdsLadderWindow::ShowState});
    ladder_->IsRefreshNeeded().Subscribe({shown_, this, &AdsLadderWindow::FollowRefresh}, withCall);
}

void AdsLadderWindow::OnWillHide()
{
    shown_.End();
    climb_.Kill();
    // A killed climb may not reach its completion callback, which would have given the taps back.
    SetTakesTaps(true);
}

void AdsLadderWindow::Build()
{
    // The old rungs go back first; otherwise a refresh would add the new ones after them.
    GiveBack();
    int count = static_cast<int>(ladder_->GetRewardsList().size());
    for (int index = 0; index < count; ++index) rungs_.push_back(AddRung(index, index == count - 1));
    // An empty ladder uses index 0 here instead of -1.
    auto top = LadderPlace(_steps, std::max(0, count - 1));
    _lastRewardBgRect->SetAnchoredPosition(top);
    _scroll->Content()->SetSize(Engine::Axis::Vertical, top.y + _contentTopOffset);
    _refreshTimer->SetupLeftTicks(std::max<Engine::Ticks>(0, ladder_->GetLeftTicksToNextRefresh()));
    ShowState();
}

AdsLadderRewardController& AdsLadderWindow::AddRung(int index, bool isLast)
{
    auto& rung = (isLast ? last_ : usual_)->Spawn(SiblingPlace::Last);
    rung.Setup(ladder_->GetRewardsList()[static_cast<std::size_t>(index)]);
    rung.GetTransform().Rect()->SetAnchoredPosition(LadderPlace(_steps, index));
    rung.Clicked().Join({taps_, [this, index] { Press(index); }});
    return rung;
}

void AdsLadderWindow::GiveBack()
{
    taps_.End();
    rungs_.clear();
    usual_->Reset();
    last_->Reset();
}

std::size_t AdsLadderWindow::Current() const
{
    // Counts claimed rewards from the first one up. The loop relies on IsRewardClaimed being false
    // for the index after the last.
    std::size_t index = 0;
    while (ladder_->IsRewardClaimed(static_cast<int>(index))) ++index;
    return index;
}

void AdsLadderWindow::ShowState()
{
    bool isWaiting = ladder_->IsWaitingForClaimCooldown().Value();
    // With five rungs and two claimed, Current is 2: rungs 0 and 1 are Claimed, 2 is Waiting or
    // Ready, 3 and 4 are Later.
    for (std::size_t index = 0, current = Current(); index < rungs_.size(); ++index) {
        auto next = isWaiting ? LadderStep::Waiting : LadderStep::Ready;
        rungs_[index]->Show(index < current ? LadderStep::Claimed : index > current ? LadderStep::Later : next);
    }
    bool hasMore = ladder_->HasAnyRewardToClaim();
    _allClaimedInfo->SetActive(!hasMore);
    _claimButton->SetActive(hasMore);
    _claimButton->SetInteractable(!isWaiting);
    _claimButtonContent->SetActive(!isWaiting);
    _cooldownTimer->GetObject().SetActive(isWaiting);
    _cooldownTimer->SetupLeftTicks(ladder_->GetLeftTicksForClaimCooldown());
}

void AdsLadderWindow::CenterOnCurrent()
{
    climb_.Kill();
    SetTakesTaps(true);
    // With nothing left to claim, Current lies past the last rung and at() would throw.
    if (ladder_->HasAnyRewardToClaim()) SetScrollToMiddle(*_scroll, *rungs_.at(Current())->GetTransform().Rect());
    else ScrollToTop(*_scroll);
}

void AdsLadderWindow::ClimbToCurrent()
{
    // Scrolls to the target just to read its position, then jumps to the top, where the tween
    // starts at 1.
    CenterOnCurrent();
    if (!ladder_->HasAnyRewardToClaim()) return;
    float current = _scroll->NormalizedPosition().y;
    ScrollToTop(*_scroll);
    SetTakesTaps(false);
    climb_ = Engine::TweenValue(*this, 1, current, _scrollDuration, [this](float y) { _scroll->SetNormalizedPosition({0, y}); });
    climb_.After(_scrollDelay).With(Engine::Easing::InOutSine).OnComplete([this] { SetTakesTaps(true); });
}

void AdsLadderWindow::SetTakesTaps(bool takesTaps)
{
    _panel->SetInteractable(takesTaps);
    _scroll->SetEnabled(takesTaps);
}

void AdsLadderWindow::Press(int index)
{
    // While a claim runs, further taps are dropped without a tooltip.
    if (claiming_.IsRunning()) return;
    if (ladder_->IsRewardClaimed(index)) ui_->ShowTooltipText("Reward already claimed");
    else if (!ladder_->IsRewardCurrentlyToClaim(index)) ui_->ShowTooltipText("Claim previous reward first");
    else if (ladder_->IsWaitingForClaimCooldown().Value()) ui_->ShowTooltipText("Wait for cooldown to end");
    else claiming_.Start(this, &AdsLadderWindow::Claim, index);
}

Engine::Task<> AdsLadderWindow::Claim(int index)
{
    auto given = co_await ladder_->TryClaimRewardAsync(index);
    if (!given) co_return ui_->ShowTooltipText("Failed to claim, try again...");
    co_await rewards_->ProvideRewardsWithView(*given, "AdsLadder", Rewards::AccrualType::Earned);
    if (!IsVisible()) co_return;  // it is rebuilt when it shows again
    ShowState();
    CenterOnCurrent();
}

void AdsLadderWindow::FollowRefresh()
{
    if (ladder_->IsRefreshNeeded().Value() && !refreshing_.IsRunning()) refreshing_.Start(this, &AdsLadderWindow::Refresh);
}

Engine::Task<> AdsLadderWindow::Refresh()
{
    if (!co_await ladder_->RefreshAsync()) {
        Halvene::Log::Error("Something went wrong with refreshing ads ladder. Closing window");
        co_return Hide().Forget();
    }
    // The window may have been hidden during the wait; its next show builds it anyway.
    if (IsHidden()) co_return;
    Build();
    CenterOnCurrent();
}

}  // namespace Tarnwick::Pellaro::UI
