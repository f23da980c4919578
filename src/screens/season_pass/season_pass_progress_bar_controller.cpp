/*
 * Keeps the season's progress bar up to date while it is enabled. Point changes, user data updates
 * and reached rewards all lead to Refresh, which picks the reward and its target and lets Show
 * draw them.
 */
#include "screens/season_pass/season_pass_progress_bar_controller.h"

#include "screens/common/texts.h"

namespace Tarnwick::Pellaro::UI {

using BackendModel::Inventory::InventoryConstants::SeasonPointsId;

void SeasonPassProgressBarController::OnEnabled()
{
    // Follows the visual quantity, so the bar moves together with the counters on screen.
    if (auto* points = inventory_->TryGetInventoryItem(SeasonPointsId))
        points->Quantity().VisualQty().Subscribe({shown_, this, &SeasonPassProgressBarController::Refresh}, false);
    seasons_->OnUserDataUpdated().Subscribe({shown_, this, &SeasonPassProgressBarController::Refresh});
    seasons_->OnRewardReached().Subscribe({shown_, this, &SeasonPassProgressBarController::Refresh});
    Refresh();
}

void SeasonPassProgressBarController::Refresh()
{
    auto* points = inventory_->TryGetInventoryItem(SeasonPointsId);
    if (!points || !seasons_->IsSeasonPassActive()) return Show(0, 0, 10);
    bool isAllCollected = seasons_->DidCollectAllRewards();
    // The index starts at 0: with 3 rewards reached, the last one is 2.
    int index = seasons_->CanCollectAnyReward() ? seasons_->GetReachedRewardsCount() - 1 : seasons_->GetIndexOfNextTargetReward();
    int target = seasons_->GetPointsRequiredForReward(index);
    Show(index, isAllCollected ? target : points->Quantity().VisualQty().Value(), target);
}

void SeasonPassProgressBarController::Show(int index, int points, int target)
{
    // Surplus points are cut off: 130 of 100 shows as 100/100.
    int shown = std::min(points, target);
    _targetRewardLevelText->SetTextDirectly(LevelText(index));
    _valuesText->SetTextDirectly(fmt::format("{}/{}", shown, target));
    // A target of 0 counts as full, which also avoids a division by zero.
    _fill->SetFillAmount(target > 0 ? static_cast<float>(shown) / static_cast<float>(target) : 1);
    _reached->SetActive(shown == target);
}

}  // namespace Tarnwick::Pellaro::UI
