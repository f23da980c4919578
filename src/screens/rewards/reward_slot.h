#pragma once
#include "screens/rewards/reward_view.h"

namespace Tarnwick::Pellaro::UI {

// Shows one reward at a time. It takes views from the pool and returns them when they are replaced:
//
//     _rewardRoot->Show(step.Reward);
class RewardSlot final : public Engine::Component {
public:
    void Inject(Rewards::RewardsFacade& rewards, ViewPoolFacade& pools)
    {
        rewards_ = &rewards;
        pools_ = &pools;
    }

    void Show(const Rewards::RewardData& reward) { Take(rewards_->GetRewardSimpleInstance(reward)); }
    void ShowPicture(const Rewards::RewardData& reward) { TakePicture(rewards_->GetRewardSimpleInstance(reward)); }  // without its amount
    void ShowInBundle(const RewardBase& reward) { Take(rewards_->GetRewardSpecialOfferInstance(reward)); }
    // Without an amount, since a prize is always a single one.
    void ShowPrize(const Rewards::RewardData& reward) { TakePicture(rewards_->GetRewardSeasonPassInstance(reward)); }
    void Clear() { Take(nullptr); }
    bool IsEmpty() const { return !view_; }

private:
    void Take(Engine::Object* view);
    void TakePicture(Engine::Object* view);

    Rewards::RewardsFacade* rewards_ = nullptr;
    ViewPoolFacade* pools_ = nullptr;
    Engine::Handle<RewardView> view_;

public:
    FIELDS(RewardSlot)
};

}  // namespace Tarnwick::Pellaro::UI
