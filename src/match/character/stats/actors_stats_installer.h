/*
 * Binds its catalog in the scene's container as a ready instance, so whatever asks for the catalog
 * there gets the values set on this installer.
 */
#pragma once
#include "match/character/stats/actors_stats_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class ActorsStatsInstaller : public SceneInstaller<ActorsStatsFacade> {
    void Install(Engine::Container& module) override { module.Bind<ActorsStatsCatalog>().FromInstance(_catalog); }

    std::shared_ptr<ActorsStatsCatalog> _catalog = std::make_shared<ActorsStatsCatalog>();

public:
    FIELDS_OF(SceneInstaller, ActorsStatsInstaller, _catalog)
};

}  // namespace Tarnwick::Pellaro::Ingame
