/*
 * Finds an actor's team by searching the members of both teams.
 */
#include "match/teams/ingame_teams_facade.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::Ingame {

TeamId IngameTeamsFacade::GetTeamByActorId(ActorId actor) const
{
    for (auto& team : teams_)
        if (std::ranges::any_of(team.Members(), [&](auto* member) { return member->ActorId() == actor; })) return team.TeamId();
    // An unknown id is logged and answered with the first team, so the result can't tell the
    // caller that the search failed.
    Halvene::Log::ErrorFormat("There is no team that has actor with id {0}", actor);
    return teams_[0].TeamId();
}

}  // namespace Tarnwick::Pellaro::Ingame
