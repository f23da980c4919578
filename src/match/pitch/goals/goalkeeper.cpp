/*
 * Picks a team's goalkeeper, an enabled one if possible.
 */
#include "match/pitch/goals/goalkeeper.h"

#include "match/character/ingame_character_facade.h"

namespace Tarnwick::Pellaro::Ingame {

IngameCharacterFacade* FindGoalkeeper(const MatchTeam& team)
{
    IngameCharacterFacade* found = nullptr;
    // Only a disabled find is replaced; if all keepers are disabled, the last one is returned.
    for (auto* member : team.members)
        if (member->IsGoalie() && (!found || !found->Enabled())) found = member;
    return found;
}

}  // namespace Tarnwick::Pellaro::Ingame
