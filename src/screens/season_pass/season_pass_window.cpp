/*
 * Shows the current season's rewards in pooled slots and lets the player collect them. Setup
 * redraws the window from the season facade: on show, on user data updates and after a collection.
 * A click goes from the slot through HandleClick to Collect, which waits for the request and for
 * the reward screens. While Collect runs, isCollecting_ holds back both Follow and further
 * collections, so Collect has to redraw the window itself.
 */
#include "screens/season_pass/season_pass_window.h"

#include "data/records/season_pass/season_pass_messages.h"
#include "engine/animation/tween.h"
#include "meta/economy/purchase_flow.h"
#include "screens/common/silent_lock.h"
#include "screens/season_pass/season_pass_new_season_window.h"

namespace Tarnwick::Pellaro::UI {

namespace SeasonPassConstants = BackendModel::SeasonPass::SeasonPassConstants;

void SeasonPassWindow::Inject(UiFacade& ui, SeasonPass::SeasonPassFacade& seasons, Rewards::RewardsFacade& rewards, ViewPoolFacade& pools)
{
    ui_ = &ui;
    seasons_ = &seasons;
    rewards_ = &rewards;
    // Dereferences the template and the container, so both handles must be filled before Inject is
    // called.
    slots_.emplace(pools, *_slotTemplate, *_rewardsContainer);
}

void SeasonPassWindow::ProcessBackRequest()
{
    if (!IsBackLocked) Hide().Forget();
}

void SeasonPassWindow::OnWillShow()
{
    seasons_->SetSeasonAsSeenByPlayer();
    // Tied to shown_, which OnWillHide ends, so Follow is called only while the window is shown.
    seasons_->OnUserDataUpdated().Subscribe({shown_, this, &SeasonPassWindow::Follow});
    Setup();
    ScrollToCurrentReward();
}

// Another season may have begun. While the player is collecting a reward, the update waits until that has been celebrated.
void SeasonPassWindow::Follow()
{
    if (isCollecting_) return;
    Setup();
    ScrollToCurrentReward();
}

void SeasonPassWindow::Setup()
{
    _timer->SetupLeftTicks(seasons_->GetTicksLeft());
    if (auto picture = seasons_->GetMainImageForCurrentSeason()) _mainImage->SetSprite(picture);
    int count = seasons_->GetCurrentSeasonRewardsCount();
    _mainReward->GetObject().SetActive(count > 0);
    // The last reward is asked for only if the season has rewards; otherwise its view stays
    // hidden.
    if (count > 0) _mainReward->Setup(seasons_->GetLastRewardData().Reward.value_or(Rewards::RewardData()), count);
    SetupRewards();
}

void SeasonPassWindow::SetupRewards()
{
    slots_->Reset();
    int count = seasons_->GetCurrentSeasonRewardsCount();
    _bigSlot->GetObject().SetActive(count > 0);
    // Runs backwards because each slot is added at the end: with 3 rewards, the children come in
    // the order 2, 1, 0.
    for (int index = count - 1; index >= 0; --index) {
        bool isNext = index == seasons_->GetIndexOfNextTargetReward();
        // The big slot isn't spawned like the others, so it is moved to the end when its turn
        // comes. Slots spawned later follow it.
        if (isNext) _bigSlot->GetObject().SetSiblingIndex(static_cast<int>(_rewardsContainer->Children().size()));
        SetupReward(isNext ? *_bigSlot : slots_->Spawn(SiblingPlace::Last), index);
    }
}

void SeasonPassWindow::SetupReward(SeasonPassRewardController& slot, int index)
{
    slot.Setup(index,
               {.Reward = seasons_->GetRewardDataAtIndex(index).Reward.value_or(Rewards::RewardData()),
                .HasEnoughPoints = seasons_->HasPointsForReward(index),
                .IsFree = seasons_->IsRewardFree(index),
                .IsClaimed = seasons_->DidCollectReward(index),
                .IsNextToUnlock = index == seasons_->GetIndexOfNextTargetReward()},
               {this, &SeasonPassWindow::HandleClick});
}

// Waits a moment, until the slots have been laid out.
void SeasonPassWindow::ScrollToCurrentReward()
{
    int target = seasons_->TryGetFirstCanBeCollectedRewardIndex().value_or(seasons_->GetIndexOfNextTargetReward());
    // With 11 rewards and target 5, this is 5 / 10 = 0.5. The max keeps a season with a single
    // reward from dividing by zero.
    float way = static_cast<float>(target) / static_cast<float>(std::max(1, seasons_->GetCurrentSeasonRewardsCount() - 1));
    Engine::CallAfter(*this, 0.05f, [this, way] { _scroll->SetNormalizedPosition({0, 1 - way}); }).Unscaled();
}

void SeasonPassWindow::HandleClick(SeasonPassRewardController& slot)
{
    if (seasons_->DidCollectReward(slot.Index())) return;
    if (!seasons_->HasPointsForReward(slot.Index())) return ui_->ShowTooltipText("Not enough points!");
    // Having enough points isn't sufficient: the facade may still refuse, and a second tap during
    // a collection does nothing.
    if (seasons_->CanCollectReward(slot.Index()) && !isCollecting_) Collect(slot).Forget();
}

// Takes a handle instead of a reference, because the slot may be gone by the time the waits are
// over.
Engine::Task<> SeasonPassWindow::Collect(Engine::Handle<SeasonPassRewardController> slot)
{
    // Sets the flag for the whole coroutine, including its early returns.
    Inventory::Ongoing collecting(isCollecting_);
    // The last reward of a new player's first season ends it before the call returns, so this is asked first.
    bool isLast = seasons_->GetCurrentSeasonClaimedRewardsCount() + 1 == seasons_->GetCurrentSeasonRewardsCount();
    bool wasFirstSeason = seasons_->IsCurrentSeasonFtue();
    // Kept to compare after the wait, when another season may be the current one. The source below
    // is also chosen now, while the slot's index still belongs to this season.
    auto season = seasons_->CurrentSeasonId();
    auto* source =
        seasons_->IsRewardFree(slot->Index()) ? SeasonPassConstants::FreeRewardSourceKey : SeasonPassConstants::PremiumRewardSourceKey;
    {
        // Held through the request, the reward screens and the claim clip, and released before the
        // window of a new season is opened.
        SilentLock lock(*ui_, "SeassonPassWindow");
        auto rewards = co_await seasons_->TryCollectRewardAsync(slot->Index());
        if (!rewards) {
            ui_->ShowTooltipText("Internal server error");
            if (IsVisible() && seasons_->CurrentSeasonId() != season) {  // `Follow` has ignored the new one
                Setup();
                ScrollToCurrentReward();
            }
            co_return;
        }
        co_await rewards_->ProvideRewardsWithView(*rewards, source, Rewards::AccrualType::Earned);
        // Either wait may have outlasted the window or the slot, so both are checked again.
        if (IsVisible() && slot) co_await slot->ShowClaim();
    }
    if (!IsVisible()) co_return;  // it is set up again when it next shows
    // Only for a player whose first season has just been completed and replaced by a regular one
    // that is available.
    if (isLast && wasFirstSeason && !seasons_->IsCurrentSeasonFtue() && seasons_->IsSeasonPassAvailable())
        ui_->ShowWindow<SeasonPassNewSeasonWindow>({});
    Setup();
    // After other rewards no scrolling is requested, as the track is still the same.
    if (isLast) ScrollToCurrentReward();
}

Engine::Task<> OpenSeasonPass(SeasonPass::SeasonPassFacade& seasons, UiFacade& ui)
{
    // Refreshes only if the player has unlocked the pass but no season is active. Availability is
    // checked after the wait, so a season that arrives with the refresh opens at once.
    if (seasons.IsSeasonPassUnlocked() && !seasons.IsSeasonPassActive())
        co_await seasons.RefreshAsync(Backend::BackendCallLockUiType::Silent);
    if (seasons.IsSeasonPassAvailable()) ui.ShowWindow<SeasonPassWindow>();
    else if (seasons.IsSeasonPassUnlocked()) ui.ShowTooltipText("Season pass is not active at the moment. Check tomorrow!");
    else ui.ShowTooltipText("Play more cups to unlock this.");
}

}  // namespace Tarnwick::Pellaro::UI
