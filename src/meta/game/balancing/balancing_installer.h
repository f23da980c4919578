/*
 * Binds the balancing model and the system that applies the patch to the tables. The system gets
 * the model as mutable, while the facade holds it as const and only reads it.
 */
#pragma once
#include "meta/game/balancing/balancing_download_diff_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro {

class BalancingInstaller : public SceneInstaller<BalancingFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<BalancingModel>();
        module.Bind<BalancingDownloadDiffSystem>();
    }

public:
    FIELDS_OF(SceneInstaller, BalancingInstaller)
};

}  // namespace Tarnwick::Pellaro
