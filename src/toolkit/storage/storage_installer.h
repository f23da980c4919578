/*
 * Binds the storage into the scene's container as eager, so it need not wait for a first user.
 */
#pragma once
#include "engine/objects/component_class.h"
#include "engine/scenes/scene_installer.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick {

class StorageInstaller : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override { container.Bind<StorageFacade>().Eager(); }
};

}  // namespace Tarnwick
