/*
 * Binds the serialized rarity catalog into the module as a ready instance, so that RarityFacade
 * can take it as a constructor argument and refer to it.
 */
#pragma once
#include "meta/characters/rarity/rarity_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Rarity {

class RarityInstaller : public SceneInstaller<RarityFacade> {
    void Install(Engine::Container& module) override { module.Bind<RarityCatalog>().FromInstance(_catalog); }

    std::shared_ptr<RarityCatalog> _catalog;

public:
    FIELDS_OF(SceneInstaller, RarityInstaller, _catalog)
};

}  // namespace Tarnwick::Pellaro::Rarity
