#include "match/character/team_members.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Ingame {

IngameCharacterFacade* FindCarrier(const MatchTeam& team)
{
    auto carrier = std::ranges::find_if(team.members, [](auto* member) { return member->HasBall().Value(); });
    return carrier == team.members.end() ? nullptr : *carrier;
}

IngameCharacterFacade* FindGoalkeeper(const MatchTeam& team)
{
    IngameCharacterFacade* found = nullptr;
    for (auto* member : team.members)
        if (member->IsGoalie() && (!found || !found->Enabled())) found = member;
    return found;
}

}  // namespace Tarnwick::Pellaro::Ingame
