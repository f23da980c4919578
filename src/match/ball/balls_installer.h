#pragma once
#include "match/ball/balls_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class BallsInstaller : public SceneInstaller<BallsFacade> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, BallsInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
