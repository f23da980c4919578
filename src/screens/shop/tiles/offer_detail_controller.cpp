/*
 * Describes a random character of the given rarity as a reward, so that picture and name come from
 * the usual reward code.
 */
#include "screens/shop/tiles/offer_detail_controller.h"

#include <cmath>

namespace Tarnwick::Pellaro::UI {

void OfferDetailController::Setup(RarityType rarity, float probability)
{
    const Rewards::RewardData somebody{Rewards::RewardId::CharacterRandom, 1, Engine::TextOf(rarity), {}};
    _rewardRoot->ShowPicture(somebody);
    _rewardNameText->SetText(rewards_->GetRewardName(somebody));
    // Shown as a whole percentage: 0.347 becomes "35%".
    _dropProbabilityText->SetTextDirectly(fmt::format("{:.0f}%", std::nearbyint(probability * 100)));
}

}  // namespace Tarnwick::Pellaro::UI
