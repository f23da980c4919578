#include "screens/rewards/reward_slot.h"

namespace Tarnwick::Pellaro::UI {

void RewardSlot::ShowPicture(const Rewards::RewardData& reward)
{
    Take(rewards_->GetRewardSimpleInstance(reward));
    if (view_) view_->HideAmount();
}

void RewardSlot::Take(Engine::Object* view)
{
    if (view_) pools_->ReleaseObject(view_);
    view_ = view ? view->Find<RewardView>() : nullptr;
    if (view_) view_->SetParent(GetObject());
}

}  // namespace Tarnwick::Pellaro::UI
