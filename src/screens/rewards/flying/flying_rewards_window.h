/*
 * Declares the window that owns the pool of flying views, so that rewards in the air at the same
 * time each have their own.
 */
#pragma once
#include "screens/common/windows.h"
#include "screens/rewards/flying/flying_reward_view.h"
#include "toolkit/canvas/ui_poolable_elements.h"

namespace Tarnwick::Pellaro::UI {

// Lies above everything; rewards fly across it.
class FlyingRewardsWindow final : public HudWindow {
public:
    Engine::Task<> Fly(Rewards::RewardIcon icon, int amount, Engine::Vector3 origin, Engine::Vector3 destination);

private:
    // Empty until the first Fly, because the pool is built from the two handles below.
    std::optional<UiPoolableElements<FlyingRewardView>> icons_;

    Engine::Handle<Engine::Object> _root;
    Engine::Handle<FlyingRewardView> _iconTemplate;

public:
    FIELDS_OF(HudWindow, FlyingRewardsWindow, _root, _iconTemplate)
};

}  // namespace Tarnwick::Pellaro::UI
