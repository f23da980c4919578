/*
 * Binds the quest catalogue set on this installer, the model, and the system that fills that model
 * from the player's state; the facade then reads the same model and passes on its events.
 */
#pragma once
#include "meta/daily_quests/daily_quests_handle_backend_data_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::DailyQuests {

class DailyQuestsInstaller : public SceneInstaller<DailyQuestsFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<DailyQuestsSettings>().FromInstance(_settings);
        module.Bind<DailyQuestsModel>();
        module.Bind<DailyQuestsHandleBackendDataSystem>();
    }

    std::shared_ptr<DailyQuestsSettings> _settings;

public:
    FIELDS_OF(SceneInstaller, DailyQuestsInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::DailyQuests
