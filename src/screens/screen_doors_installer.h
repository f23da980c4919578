/*
 * Installs ScreenDoors in a scene under the three interfaces that it implements; its own Install
 * adds nothing to the container.
 */
#pragma once
#include "screens/screen_doors.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::UI {

class ScreenDoorsInstaller : public SceneInstaller<ScreenDoors, Rewards::IRewardScreens, Player::ILevelUpScreen, Shop::IShopScreens> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, ScreenDoorsInstaller)
};

}  // namespace Tarnwick::Pellaro::UI
