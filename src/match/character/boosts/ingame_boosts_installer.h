/*
 * Ties IngameBoostsFacade to the scene installers; its own Install adds nothing to the container
 * it is given.
 */
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameBoostsInstaller : public SceneInstaller<IngameBoostsFacade> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, IngameBoostsInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
