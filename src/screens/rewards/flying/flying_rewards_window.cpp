/*
 * Flies each reward in a view from a pool, which the first flight creates, and returns the view
 * after it has landed.
 */
#include "screens/rewards/flying/flying_rewards_window.h"

namespace Tarnwick::Pellaro::UI {

Engine::Task<> FlyingRewardsWindow::Fly(Rewards::RewardIcon icon, int amount, Engine::Vector3 origin, Engine::Vector3 destination)
{
    if (!icons_) icons_.emplace(*_iconTemplate, *_root);
    auto& flying = icons_->GetInstance();
    co_await flying.Fly(std::move(icon), amount, origin, destination);
    icons_->Despawn(flying);
}

}  // namespace Tarnwick::Pellaro::UI
