/*
 * Installs AiBalancingFacade in a scene; Install binds nothing more, because the facade builds its
 * data in its own constructor.
 */
#pragma once
#include "match_ai/balancing/ai_balancing_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class AiBalancingInstaller : public SceneInstaller<AiBalancingFacade> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, AiBalancingInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
