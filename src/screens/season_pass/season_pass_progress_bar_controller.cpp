#include "screens/season_pass/season_pass_progress_bar_controller.h"

#include "screens/common/texts.h"

namespace Tarnwick::Pellaro::UI {

using BackendModel::Inventory::InventoryConstants::SeasonPointsId;

void SeasonPassProgressBarController::OnEnabled()
{
    auto* points = inventory_->TryGetInventoryItem(SeasonPointsId);
    if (!points || !seasons_->IsSeasonPassActive()) return Show(0, 0, 10);
    points->Quantity().VisualQty().Subscribe({shown_, this, &SeasonPassProgressBarController::Refresh}, false);
    seasons_->OnRewardClaimed().Subscribe({shown_, this, &SeasonPassProgressBarController::Refresh});
    seasons_->OnRewardReached().Subscribe({shown_, this, &SeasonPassProgressBarController::Refresh});
    Refresh();
}

void SeasonPassProgressBarController::Refresh()
{
    bool isAllCollected = seasons_->DidCollectAllRewards();
    int index = seasons_->CanCollectAnyReward() ? seasons_->GetReachedRewardsCount() - 1 : seasons_->GetIndexOfNextTargetReward();
    int target = seasons_->GetPointsRequiredForReward(index);
    Show(index, isAllCollected ? target : inventory_->TryGetInventoryItem(SeasonPointsId)->Quantity().VisualQty().Value(), target);
}

void SeasonPassProgressBarController::Show(int index, int points, int target)
{
    int shown = std::min(points, target);
    _targetRewardLevelText->SetTextDirectly(LevelText(index));
    _valuesText->SetTextDirectly(fmt::format("{}/{}", shown, target));
    _fill->SetFillAmount(target > 0 ? static_cast<float>(shown) / static_cast<float>(target) : 1);
    _reached->SetActive(shown == target);
}

}  // namespace Tarnwick::Pellaro::UI
