/*
 * Registers what acts on the end of a match: the exit service, the system that passes on the
 * result for rewards, and the one that may finish the tournament.
 */
#pragma once
#include "engine/scenes/scene_installer.h"
#include "match/flow/exit/match_exit_service.h"
#include "match/flow/exit/match_result_systems.h"

namespace Tarnwick::Pellaro::Ingame {

class MatchExitInstaller final : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override
    {
        container.Bind<MatchExitService>();
        container.Bind<MatchProvideArenaRewardsSystem>();
        container.Bind<MatchObserveTournamentEndSystem>();
    }
    FIELDS(MatchExitInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
