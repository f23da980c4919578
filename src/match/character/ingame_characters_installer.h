/*
 * Binds one shared settings object into the scene's module, for the classes there that take
 * AthleteSharedSettings.
 */
#pragma once
#include "match/character/ingame_characters_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameCharactersInstaller : public SceneInstaller<IngameCharactersFacade> {
    void Install(Engine::Container& module) override { module.Bind<AthleteSharedSettings>().FromInstance(_athleteSharedSettings); }

    // Created with its defaults, so there is an object to bind even if no field is assigned.
    std::shared_ptr<AthleteSharedSettings> _athleteSharedSettings = std::make_shared<AthleteSharedSettings>();

public:
    FIELDS_OF(SceneInstaller, IngameCharactersInstaller, _athleteSharedSettings)
};

}  // namespace Tarnwick::Pellaro::Ingame
