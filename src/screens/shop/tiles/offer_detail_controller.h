#pragma once
#include "screens/rewards/reward_slot.h"

namespace Tarnwick::Pellaro::UI {

// A random character of one rarity, and the probability that the chest contains one.
class OfferDetailController final : public Engine::Component {
public:
    void Inject(const Rewards::RewardsFacade& rewards) { rewards_ = &rewards; }
    void Setup(RarityType rarity, float probability);

private:
    const Rewards::RewardsFacade* rewards_ = nullptr;

    Engine::Handle<RewardSlot> _rewardRoot;
    Engine::Handle<Halvene::UI::Label> _rewardNameText;
    Engine::Handle<Halvene::UI::Label> _dropProbabilityText;

public:
    FIELDS(OfferDetailController, _rewardRoot, _rewardNameText, _dropProbabilityText)
};

}  // namespace Tarnwick::Pellaro::UI
