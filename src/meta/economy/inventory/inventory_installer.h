/*
 * Binds the item catalogue set on this installer, the model that makes its items from that
 * catalogue, and the system that later sets their amounts from the player's state, for the facade
 * to look up.
 */
#pragma once
#include "meta/economy/inventory/inventory_facade.h"
#include "meta/economy/inventory/inventory_handle_backend_data_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Inventory {

class InventoryInstaller : public SceneInstaller<InventoryFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<InventoryItemsCatalog>().FromInstance(_catalog);
        module.Bind<InventoryModel>();
        module.Bind<InventoryHandleBackendDataSystem>();
    }

    std::shared_ptr<InventoryItemsCatalog> _catalog;

public:
    FIELDS_OF(SceneInstaller, InventoryInstaller, _catalog)
};

}  // namespace Tarnwick::Pellaro::Inventory
