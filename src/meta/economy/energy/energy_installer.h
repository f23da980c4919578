/*
 * Binds the energy model and the system that follows the player's state into it; the facade reads
 * that model and fires its event after a refill for a video.
 */
#pragma once
#include "meta/economy/energy/energy_facade.h"
#include "meta/economy/energy/energy_handle_backend_data_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Energy {

class EnergyInstaller : public SceneInstaller<EnergyFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<EnergyModel>();
        module.Bind<EnergyHandleBackendDataSystem>();
    }
};

}  // namespace Tarnwick::Pellaro::Energy
