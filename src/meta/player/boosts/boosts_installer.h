/*
 * Binds the boosts catalog as a ready instance for BoostsFacade, which keeps a reference to it and
 * so must not outlive it.
 */
#pragma once
#include "meta/player/boosts/boosts_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Boosts {

class BoostsInstaller : public SceneInstaller<BoostsFacade> {
    void Install(Engine::Container& module) override { module.Bind<BoostsCatalog>().FromInstance(_catalog); }

    std::shared_ptr<BoostsCatalog> _catalog;

public:
    FIELDS_OF(SceneInstaller, BoostsInstaller, _catalog)
};

}  // namespace Tarnwick::Pellaro::Boosts
