/*
 * Swaps the view in the slot: the old one returns to the pool before the new one, if any, moves
 * in.
 */
#include "screens/rewards/reward_slot.h"

namespace Tarnwick::Pellaro::UI {

void RewardSlot::TakePicture(Engine::Object* view)
{
    Take(view);
    if (view_) view_->HideAmount();
}

void RewardSlot::Take(Engine::Object* view)
{
    if (view_) pools_->ReleaseObject(view_);
    view_ = view ? view->Find<RewardView>() : nullptr;
    if (view_) view_->SetParent(GetObject());
}

}  // namespace Tarnwick::Pellaro::UI
