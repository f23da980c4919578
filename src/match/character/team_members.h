// Who is who among the members of a team.
#pragma once
#include "match/character/ingame_character_facade.h"

#include <glm/geometric.hpp>

#include <functional>
#include <limits>

namespace Tarnwick::Pellaro::Ingame {

inline bool IsFieldPlayer(const IngameCharacterFacade& figure) { return figure.Enabled() && !figure.IsGoalie(); }  // who plays now
IngameCharacterFacade* FindCarrier(const MatchTeam& team);     // who has the ball, or none
IngameCharacterFacade* FindGoalkeeper(const MatchTeam& team);  // one who plays, if there is one; or none

// The player has kept him in one place for a while. Anybody can then take the ball from him, or the match would get stuck.
bool IsLeftAloneWithBall(const IngameCharacterFacade& carrier, double now);

// Both tell the team and the figure itself. None: the team has no such figure.
void Select(MatchTeam& team, IngameCharacterFacade* figure);
void MakeHero(MatchTeam& team, IngameCharacterFacade* figure);

// The member nearest to a place, or none. `counts` is asked about each candidate.
template <class Counts> IngameCharacterFacade* FindNearest(const MatchTeam& team, Engine::Vector3 place, Counts&& counts)
{
    IngameCharacterFacade* nearest = nullptr;
    float least = std::numeric_limits<float>::infinity();
    for (auto* member : team.members) {
        float distance = glm::distance(member->Position(), place);
        if (distance < least && std::invoke(counts, *member)) nearest = member, least = distance;
    }
    return nearest;
}

}  // namespace Tarnwick::Pellaro::Ingame
