// Who is who among the members of a team.
#pragma once
#include "match/character/ingame_character_facade.h"

#include <glm/geometric.hpp>

#include <functional>
#include <limits>

namespace Tarnwick::Pellaro::Ingame {

inline bool IsFieldPlayer(const IngameCharacterFacade& figure) { return figure.Enabled() && !figure.IsGoalie(); }  // on the pitch now
IngameCharacterFacade* FindCarrier(const MatchTeam& team);     // the one with the ball; null if there is none
IngameCharacterFacade* FindGoalkeeper(const MatchTeam& team);  // one that is on the pitch, if possible; null if there is none

// Whether the player has kept the carrier in one place for a while. Then anybody can take the ball, or the match would get stuck.
bool IsLeftAloneWithBall(const IngameCharacterFacade& carrier, double now);

// Both update the team and the figure itself. Null leaves the team without such a figure.
void Select(MatchTeam& team, IngameCharacterFacade* figure);
void MakeHero(MatchTeam& team, IngameCharacterFacade* figure);

// The member nearest to a place, or null. `counts` tells which members are considered.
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
