/*
 * Holds the arenas catalog as a described field and binds that same instance, so that the facade
 * can refer to it.
 */
#pragma once
#include "meta/arenas/arenas_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Arenas {

class ArenasInstaller : public SceneInstaller<ArenasFacade> {
    void Install(Engine::Container& module) override { module.Bind<ArenasCatalog>().FromInstance(_catalog); }

    std::shared_ptr<ArenasCatalog> _catalog;

public:
    FIELDS_OF(SceneInstaller, ArenasInstaller, _catalog)
};

}  // namespace Tarnwick::Pellaro::Arenas
