/*
 * Binds the league's model, its catalogue and the two systems that keep the model current, one
 * after matches and one when the league's time is up.
 */
#pragma once
#include "meta/league/league_systems.h"

namespace Tarnwick::Pellaro::League {

class LeagueInstaller : public SceneInstaller<LeagueFacade> {
    void Install(Engine::Container& module) override
    {
        // Hands over the existing catalogue, so the field must be filled before Install runs.
        module.Bind<LeaguesCatalog>().FromInstance(_catalog);
        module.Bind<LeagueModel>();
        module.Bind<LeagueRefreshStatusSystem>();
        module.Bind<LeagueRenewalSystem>();
    }

    std::shared_ptr<LeaguesCatalog> _catalog;

public:
    FIELDS_OF(SceneInstaller, LeagueInstaller, _catalog)
};

}  // namespace Tarnwick::Pellaro::League
