#pragma once
#include "meta/game/tutorials.h"

namespace Tarnwick::Pellaro::Tournament {

// Some features open after a number of cups (game_constants.h). Where lessons are switched off, they are open from the start.
inline bool IsUnlocked(int playedTournaments, int tournamentsCountToUnlock, Tutorial::ITutorials& tutorials)
{
    return tutorials.IsTutorialDisabled() || playedTournaments >= tournamentsCountToUnlock;
}

}  // namespace Tarnwick::Pellaro::Tournament
