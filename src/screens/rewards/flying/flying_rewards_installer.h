/*
 * Installs FlyingRewardsFacade in a scene by way of SceneInstaller, and adds no further bindings
 * of its own.
 */
#pragma once
#include "screens/rewards/flying/flying_rewards_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::UI {

class FlyingRewardsInstaller : public SceneInstaller<FlyingRewardsFacade> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, FlyingRewardsInstaller)
};

}  // namespace Tarnwick::Pellaro::UI
