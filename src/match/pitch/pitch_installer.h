#pragma once
#include "match/pitch/pitch_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class PitchInstaller : public SceneInstaller<PitchFacade> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, PitchInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
