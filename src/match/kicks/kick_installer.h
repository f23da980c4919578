#pragma once
#include "match/kicks/kick_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class KickInstaller : public SceneInstaller<KickFacade> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, KickInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
