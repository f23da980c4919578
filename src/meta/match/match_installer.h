/*
 * Binds the model that MatchFacade works on and the system that fills its counts and difficulty
 * from the player's state.
 */
#pragma once
#include "meta/match/match_facade.h"
#include "meta/match/match_handle_backend_data_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Match {

class MatchInstaller : public SceneInstaller<MatchFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<MatchModel>();
        module.Bind<MatchHandleBackendDataSystem>();
    }
};

}  // namespace Tarnwick::Pellaro::Match
