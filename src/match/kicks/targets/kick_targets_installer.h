/*
 * Installs the KickTargetsFacade for the scene; it has nothing further to bind, so Install stays
 * empty.
 */
#pragma once
#include "match/kicks/targets/kick_targets_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class KickTargetsInstaller : public SceneInstaller<KickTargetsFacade> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, KickTargetsInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
