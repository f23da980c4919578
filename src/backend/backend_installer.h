/*
 * Declares an installer for BackendFacade that adds the bindings behind it to the container.
 */
#pragma once
#include "backend/backend_facade.h"
#include "backend/player_store.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Backend {

class BackendInstaller : public SceneInstaller<BackendFacade> {
public:
    void Install(Engine::Container& module) override;
    FIELDS_OF(SceneInstaller, BackendInstaller)
};

}  // namespace Tarnwick::Backend
