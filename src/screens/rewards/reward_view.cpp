/*
 * Fills a reusable reward view: the picture, the amount and the rarity of a character card. Setup
 * restores what an earlier use may have changed.
 */
#include "screens/rewards/reward_view.h"

#include "screens/common/views/placing.h"

namespace Tarnwick::Pellaro::UI {

void RewardView::Setup(const RewardBase& reward)
{
    PlaceInMiddle(GetObject());
    rewardId_ = reward.ToRewardData().RewardId;
    // Other kinds of reward fall back to Common, so no rarity stays from the previous use.
    auto* card = dynamic_cast<const BackendModel::Rewards::CharacterItemReward*>(&reward);
    rarity_ = card ? card->Rarity : RarityType::Common;
    _picture->Setup(reward);
    if (ownAmountColor_) _amount->SetColor(*ownAmountColor_);
    SetupAmount(reward.Amount);
}

void RewardView::SetupAmount(int amount)
{
    if (!_amount) return;
    _amount->GetObject().SetActive(true);
    _amount->SetTextDirectly(_prefix + std::to_string(amount));
}

void RewardView::SetAmountColor(Engine::Color color)
{
    if (!_amount) return;
    // Saved only once: after white, red, blue, the next Setup still restores white.
    if (!ownAmountColor_) ownAmountColor_ = _amount->GetColor();
    _amount->SetColor(color);
}

void RewardView::HideAmount()
{
    if (_amount) _amount->GetObject().SetActive(false);
}

}  // namespace Tarnwick::Pellaro::UI
