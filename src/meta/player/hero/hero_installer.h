/*
 * Binds the hero's settings in the container, so that HeroFacade, which keeps only a reference to
 * them, can be constructed with them.
 */
#pragma once
#include "meta/player/hero/hero_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Hero {

class HeroInstaller : public SceneInstaller<HeroFacade> {
    void Install(Engine::Container& module) override { module.Bind<HeroSettings>().FromInstance(_settings); }

    std::shared_ptr<HeroSettings> _settings;

public:
    FIELDS_OF(SceneInstaller, HeroInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::Hero
