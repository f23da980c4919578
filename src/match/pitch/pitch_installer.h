/*
 * Binds the settings of a pitch, which the field list exposes, for the facade that is installed
 * with them.
 */
#pragma once
#include "match/pitch/pitch_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class PitchInstaller : public SceneInstaller<PitchFacade> {
    void Install(Engine::Container& module) override { module.Bind<PitchSettings>().FromInstance(_settings); }

    // Created at once, so there are default settings to bind even if nothing fills the field.
    std::shared_ptr<PitchSettings> _settings = std::make_shared<PitchSettings>();

public:
    FIELDS_OF(SceneInstaller, PitchInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::Ingame
