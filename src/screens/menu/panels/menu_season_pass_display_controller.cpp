/*
 * Draws the season pass panel from the season's state and the player's inventory, again in full
 * whenever either of them changes. Locked and off season are separate conditions: an unlocked pass
 * keeps its normal view between seasons, but without a reward.
 */
#include "screens/menu/panels/menu_season_pass_display_controller.h"

namespace Tarnwick::Pellaro::UI {

void MenuSeasonPassDisplayController::Inject(UiFacade& ui, SeasonPass::SeasonPassFacade& seasons,
                                             const Inventory::InventoryFacade& inventory)
{
    ui_ = &ui;
    seasons_ = &seasons;
    inventory_ = &inventory;
}

void MenuSeasonPassDisplayController::OnEnabled()
{
    seasons_->OnUserDataUpdated().Subscribe({shown_, this, &MenuSeasonPassDisplayController::Show});
    inventory_->OnChanged().Subscribe({shown_, this, &MenuSeasonPassDisplayController::Show});  // the player's points
    Show();
}

void MenuSeasonPassDisplayController::Show()
{
    bool isActive = seasons_->IsSeasonPassActive(), isUnlocked = seasons_->IsSeasonPassUnlocked();
    bool hasReward = isActive && isUnlocked && seasons_->CanCollectAnyReward();
    _viewRoot->SetActive(isUnlocked);
    _lockedRoot->SetActive(!isUnlocked);
    // The season's data is asked for only while a season is active.
    ShowName(isActive ? seasons_->GetCurrentSeasonData()->SeasonName : "Off season");
    GetObject().Get<Engine::Image>().SetSprite(hasReward ? _hasRewardToCollectPanelSprite : _noRewardToCollectPanelSprite);
    _indicator->SetInstant(hasReward);
    // The count is checked first, because ShowNextReward looks up a reward by index.
    if (isActive && isUnlocked && seasons_->GetCurrentSeasonRewardsCount() > 0) ShowNextReward();
    else _nextRewardRoot->Clear();
}

// Most names differ only in their number, so they share one translation.
void MenuSeasonPassDisplayController::ShowName(const std::string& name)
{
    constexpr std::string_view numbered = "Season ";
    // "Season 12" becomes the text "Season {0}" with "12" filled in; "Off season" doesn't start
    // with the prefix and is looked up whole.
    if (name.starts_with(numbered)) _seasonName->SetText("Season {0}", name.substr(numbered.size()));
    else _seasonName->SetText(name);
}

void MenuSeasonPassDisplayController::ShowNextReward()
{
    // A reward that can be collected now goes before the one the player is still working towards.
    int index = seasons_->TryGetFirstCanBeCollectedRewardIndex().value_or(seasons_->GetIndexOfNextTargetReward());
    // An entry without a reward is shown as a default RewardData.
    _nextRewardRoot->ShowPicture(seasons_->GetRewardDataAtIndex(index).Reward.value_or(Rewards::RewardData()));
}

}  // namespace Tarnwick::Pellaro::UI
