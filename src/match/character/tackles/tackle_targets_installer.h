/*
 * Provides the tackle targets facade through SceneInstaller; Install stays empty because the
 * facade brings no bindings of its own.
 */
#pragma once
#include "match/character/tackles/tackle_targets_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class TackleTargetsInstaller : public SceneInstaller<TackleTargetsFacade> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, TackleTargetsInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
