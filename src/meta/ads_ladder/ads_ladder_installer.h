/*
 * Puts the ladder's state and its two systems into one container, where one system fills the
 * shared model and the other derives flags from it.
 */
#pragma once
#include "meta/ads_ladder/ads_ladder_facade.h"
#include "meta/ads_ladder/ads_ladder_systems.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::AdsLadder {

class AdsLadderInstaller : public SceneInstaller<AdsLadderFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<AdsLadderModel>();
        module.Bind<AdsLadderHandleBackendDataSystem>();
        module.Bind<AdsLadderObserveTimerSystem>();
    }
};

}  // namespace Tarnwick::Pellaro::AdsLadder
