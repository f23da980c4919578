/*
 * Binds what RewardsFacade needs from its own module: the settings instance held here, and the
 * types RewardLooks and Presentations, whose constructor arguments the container has to supply.
 */
#pragma once
#include "meta/economy/rewards/rewards_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Rewards {

class RewardsInstaller : public SceneInstaller<RewardsFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<RewardsSettings>().FromInstance(_settings);
        module.Bind<RewardLooks>();
        module.Bind<Presentations>();
    }

    std::shared_ptr<RewardsSettings> _settings;

public:
    FIELDS_OF(SceneInstaller, RewardsInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::Rewards
