/*
 * Binds the season pass catalog, the model and the systems that work on it: one takes in backend
 * records, one watches the inventory for points and one renews a season that is over.
 */
#pragma once
#include "meta/season_pass/season_pass_systems.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::SeasonPass {

class SeasonPassInstaller : public SceneInstaller<SeasonPassFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<SeasonPassCatalog>().FromInstance(_catalog);
        module.Bind<SeasonPassModel>();
        module.Bind<SeasonPassHandleBackendDataSystem>();
        module.Bind<SeasonPassHandleInventoryChangeSystem>();
        module.Bind<SeasonPassRenewalSystem>();
    }

    std::shared_ptr<SeasonPassCatalog> _catalog;

public:
    FIELDS_OF(SceneInstaller, SeasonPassInstaller, _catalog)
};

}  // namespace Tarnwick::Pellaro::SeasonPass
