/*
 * Names AdsFacade and IRewardedVideos for the scene's installer and binds the system that starts
 * to load ads.
 */
#pragma once
#include "publisher/ads/ads_facade.h"
#include "publisher/ads/ads_loading_initialize_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ads {

class AdsInstaller : public SceneInstaller<AdsFacade, IRewardedVideos> {
    void Install(Engine::Container& module) override { module.Bind<AdsLoadingInitializeSystem>(); }

public:
    FIELDS_OF(SceneInstaller, AdsInstaller)
};

}  // namespace Tarnwick::Pellaro::Ads
