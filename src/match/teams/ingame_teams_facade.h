// Both teams of a match. They create their figures when it begins, and update MatchTeams in each step: who is steered, who goes for the
// ball and which team attacks.
#pragma once
#include "match/character/ingame_characters_facade.h"
#include "match/teams/ingame_team_facade.h"
#include "match/teams/ingame_team_settings.h"

#include <array>

namespace Tarnwick::Pellaro::Ingame {

class IngameTeamsFacade : public Engine::Kernel {
public:
    IngameTeamsFacade(Engine::Container& module, MatchTeams& records, const IngameBoostsFacade& boosts, IngameTeamSettings& settings)
        : Kernel(module),
          settings_(settings),
          teams_{IngameTeamFacade(records.Get(TeamId::TeamA), boosts), IngameTeamFacade(records.Get(TeamId::TeamB), boosts)}
    {
    }

    std::array<IngameTeamFacade, 2>& Teams() { return teams_; }  // the player's first
    IngameTeamFacade& GetTeam(TeamId team) { return team == TeamId::TeamA ? teams_[0] : teams_[1]; }
    IngameTeamFacade& GetOppTeam(TeamId team) { return team == TeamId::TeamA ? teams_[1] : teams_[0]; }
    IngameCharacterFacade* GetHero(TeamId team) { return GetTeam(team).GetHero(); }

    void SteerOnlyHero(bool isOnlyHero) { settings_.SteersOnlyHero = isOnlyHero; }  // for lessons about the hero

private:
    IngameTeamSettings& settings_;
    std::array<IngameTeamFacade, 2> teams_;
};

}  // namespace Tarnwick::Pellaro::Ingame
