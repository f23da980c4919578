// Like stand_ins.h, but for the minds of the figures: the difficulties.
#pragma once
#include "match_ai/balancing/ai_balancing_facade.h"

namespace App {

inline void BindMindStandIns(Engine::Container& project)
{
    using namespace Tarnwick::Pellaro;
    project.BindModule<Ingame::AiBalancingFacade>([](Engine::Container& module) {
        module.BindModule<BalancingFacade>([](Engine::Container& tables) { tables.Bind<BalancingModel>(); });
    });
}

}  // namespace App
