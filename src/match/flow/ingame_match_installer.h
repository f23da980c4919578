/*
 * Assembles the module of a running match. The model comes first, then the services that share it,
 * then the systems that work on them. The order of the bindings matters towards the end of the
 * list, where the result is followed up and the match is begun.
 */
#pragma once
#include "match/flow/adrenaline_system.h"
#include "match/flow/clock_systems.h"
#include "match/flow/count_kicks_system.h"
#include "match/flow/goal_systems.h"
#include "match/flow/health_systems.h"
#include "match/flow/ingame_match_facade.h"
#include "match/flow/match_result_systems.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameMatchInstaller : public SceneInstaller<IngameMatchFacade, IIngameStateFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<IngameMatchModel>();
        module.Bind<MatchResultService>();
        module.Bind<ExtraTimePurchase>();
        module.Bind<MatchFlowService>();
        module.Bind<MatchCreateHealthForTeamsSystem>();
        module.Bind<MatchTeamRegenerationSystem>();
        module.Bind<MatchChangeTeamHealthSystem>();
        module.Bind<MatchSetAdrenalineStateSystem>();
        module.Bind<MatchCountKicksSystem>();
        module.Bind<MatchObserveScoredGoalsSystem>();
        module.Bind<MatchObserveBallOutOfFieldSystem>();
        module.Bind<MatchObserveTimeFlowSystem>();
        module.Bind<MatchBeginExtraTimeSystem>();
        // Stays before MatchObserveTournamentEndSystem: both subscribe to IsGameFinished, and the
        // reward is asked for ahead of FinishTournament.
        module.Bind<MatchProvideArenaRewardsSystem>();
        module.Bind<MatchObserveTournamentEndSystem>();
        module.Bind<MatchInitFlowSystem>();  // the last one, since it begins the match
    }

public:
    FIELDS_OF(SceneInstaller, IngameMatchInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
