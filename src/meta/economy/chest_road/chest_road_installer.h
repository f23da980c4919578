/*
 * Binds the model that the chest road's facade loads, changes and saves; no backend system is
 * bound here.
 */
#pragma once
#include "meta/economy/chest_road/chest_road_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::ChestRoad {

class ChestRoadInstaller : public SceneInstaller<ChestRoadFacade> {
    void Install(Engine::Container& module) override { module.Bind<ChestRoadModel>(); }
};

}  // namespace Tarnwick::Pellaro::ChestRoad
