/*
 * Binds the parts behind the player's profile, which meet in one shared PlayerModel. The backend
 * system writes the level and the pending level-ups into it, the experience system derives the bar
 * from them, and PlayerFacade and the reward service work on the same object.
 */
#pragma once
#include "meta/player/profile/player_facade.h"
#include "meta/player/profile/player_handle_backend_data_system.h"
#include "meta/player/profile/setup_player_experience_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Player {

class PlayerInstaller : public SceneInstaller<PlayerFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<PlayerMockSettings>().FromInstance(_mockSettings);
        module.Bind<PlayerModel>();
        module.Bind<Rewards::Presentations>();
        module.Bind<PlayerLevelUpRewardService>();
        module.Bind<PlayerHandleBackendDataSystem>();
        module.Bind<SetupPlayerExperienceSystem>();
    }

    std::shared_ptr<PlayerMockSettings> _mockSettings;

public:
    FIELDS_OF(SceneInstaller, PlayerInstaller, _mockSettings)
};

}  // namespace Tarnwick::Pellaro::Player
