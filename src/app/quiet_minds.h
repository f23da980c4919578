// The difficulties, for matches in which nothing of the player's is there.
#pragma once
#include "match_ai/balancing/ai_balancing_facade.h"

namespace App {

inline void BindQuietMinds(Engine::Container& project)
{
    using namespace Tarnwick::Pellaro;
    project.BindModule<Ingame::AiBalancingFacade>([](Engine::Container& module) {
        module.BindModule<BalancingFacade>([](Engine::Container& tables) { tables.Bind<BalancingModel>(); });
    });
}

}  // namespace App
