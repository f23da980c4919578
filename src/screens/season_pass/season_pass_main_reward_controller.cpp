/*
 * Shows one reward large, with its number, name, color and picture. Setup swaps the pooled view,
 * then uses the id and rarity stored in the new view to choose the color and the container. Inject
 * has to come before Setup.
 */
#include "screens/season_pass/season_pass_main_reward_controller.h"

namespace Tarnwick::Pellaro::UI {

using Halvene::Log;

void SeasonPassMainRewardController::Inject(Rewards::RewardsFacade& rewards, const Rarity::RarityFacade& rarities, ViewPoolFacade& pools)
{
    rewards_ = &rewards;
    rarities_ = &rarities;
    pools_ = &pools;
}

void SeasonPassMainRewardController::Setup(const Rewards::RewardData& reward, int number)
{
    // The previous view goes back to the pool before a new one is taken, so repeated calls hold
    // one at a time.
    if (view_) pools_->ReleaseObject(view_);
    auto* view = rewards_->GetRewardSeasonPassInstance(reward);
    view_ = view ? view->Find<RewardView>() : nullptr;
    _mainRewardLevelText->SetTextDirectly(std::to_string(number));
    auto name = rewards_->GetRewardName(reward);
    if (reward.RewardId == Rewards::RewardId::Character) _mainRewardLabelText->SetTextDirectly(name);
    else _mainRewardLabelText->SetText(name);
    // Number and name are already written, so they appear even for a reward without a view.
    if (!view_) return;
    _mainRewardLabelText->SetColor(ColorOf(*view_));
    auto& shown = ContainerOf(view_->RewardId());
    // Exactly the chosen container stays active, whichever one the previous reward used.
    for (auto& container : {_inventoryItemRewardContainer, _characterRewardContainer, _vanityRewardContainer})
        container->SetActive(container == shown);
    view_->SetParent(shown);
}

Engine::Object& SeasonPassMainRewardController::ContainerOf(Rewards::RewardId id) const
{
    using enum Rewards::RewardId;
    if (id == Character) return *_characterRewardContainer;
    if (id == VanityItem) return *_vanityRewardContainer;
    // Only logged: these still end up in the item container, so the caller gets a usable place.
    if (id == CharacterRandom || id == CharacterAtPosition)
        Log::ErrorFormat("There is no container specified for provided reward. Type of reward: {0}", Engine::NameOf(id));
    return *_inventoryItemRewardContainer;
}

Engine::Color SeasonPassMainRewardController::ColorOf(const RewardView& view) const
{
    if (view.RewardId() == Rewards::RewardId::Character) return rarities_->GetRarityData(view.Rarity()).Color;
    // The first entry with this id wins; without one, a warning is logged and the default color is
    // used.
    auto found = std::ranges::find(_textColors, view.RewardId(), &SeasonPassMainRewardColor::RewardId);
    if (found != _textColors.end()) return found->Color;
    Log::WarningFormat("Not specified color for rewardId: {0}", Engine::NameOf(view.RewardId()));
    return {};
}

}  // namespace Tarnwick::Pellaro::UI
