#pragma once
#include "match/records/match_teams.h"

namespace Tarnwick::Pellaro::Ingame {

IngameCharacterFacade* FindGoalkeeper(const MatchTeam& team);  // one who plays, if there is one; or none

}  // namespace Tarnwick::Pellaro::Ingame
