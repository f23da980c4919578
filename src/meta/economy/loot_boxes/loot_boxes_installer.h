/*
 * Binds the LootBoxesSettings object held in its field to the module's container, so that whatever
 * asks for the settings there gets this very instance.
 */
#pragma once
#include "meta/economy/loot_boxes/loot_boxes_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::LootBoxes {

class LootBoxesInstaller : public SceneInstaller<LootBoxesFacade> {
    void Install(Engine::Container& module) override { module.Bind<LootBoxesSettings>().FromInstance(_settings); }

    std::shared_ptr<LootBoxesSettings> _settings;

public:
    FIELDS_OF(SceneInstaller, LootBoxesInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::LootBoxes
