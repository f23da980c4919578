/*
 * Binds the starting outfit in the container, so that ClubFacade can be constructed with it as the
 * base that saved pieces then replace.
 */
#pragma once
#include "meta/player/hero/club_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Club {

class ClubInstaller : public SceneInstaller<ClubFacade> {
    void Install(Engine::Container& module) override { module.Bind<HeroOutfitData>().FromInstance(_initializeData); }

    std::shared_ptr<HeroOutfitData> _initializeData;  // what a new player's hero wears

public:
    FIELDS_OF(SceneInstaller, ClubInstaller, _initializeData)
};

}  // namespace Tarnwick::Pellaro::Club
