#pragma once
#include "toolkit/installers/scene_installer.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick {

class StorageInstaller : public SceneInstaller<StorageFacade> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, StorageInstaller)
};

}  // namespace Tarnwick
