/*
 * Binds what OutfitsFacade works with: the catalog as a ready instance, the model and the backend
 * system by their types.
 */
#pragma once
#include "meta/outfits/outfit_handle_backend_data_system.h"
#include "meta/outfits/outfits_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Outfits {

class OutfitsInstaller : public SceneInstaller<OutfitsFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<OutfitsCatalog>().FromInstance(_catalog);
        module.Bind<OutfitsModel>();
        module.Bind<OutfitHandleBackendDataSystem>();
    }

    // OutfitsFacade keeps a reference to the catalog, so it has to outlive the facade.
    std::shared_ptr<OutfitsCatalog> _catalog;

public:
    FIELDS_OF(SceneInstaller, OutfitsInstaller, _catalog)
};

}  // namespace Tarnwick::Pellaro::Outfits
