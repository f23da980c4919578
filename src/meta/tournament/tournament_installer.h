/*
 * Two scene installers for the cup feature: the first binds the shared TournamentModel together
 * with the two systems that write to it, and the second adds no bindings of its own to those of
 * its base.
 */
#pragma once
#include "meta/tournament/ingame_tournament_facade.h"
#include "meta/tournament/tournament_systems.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Tournament {

class TournamentInstaller : public SceneInstaller<TournamentFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<TournamentModel>();
        module.Bind<TournamentHandleBackendDataSystem>();
        module.Bind<TournamentObserveMatchRewardsSystem>();
    }
};

class IngameTournamentInstaller : public SceneInstaller<IngameTournamentFacade, IIngameTournament> {
    void Install(Engine::Container&) override {}
};

}  // namespace Tarnwick::Pellaro::Tournament
