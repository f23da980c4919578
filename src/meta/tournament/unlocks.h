#pragma once
#include "meta/game/tutorials.h"

namespace Tarnwick::Pellaro::Tournament {

// Some features unlock after a number of cups (game_constants.h), or from the start if lessons are disabled.
inline bool IsUnlocked(int playedTournaments, int tournamentsCountToUnlock, Tutorial::ITutorials& tutorials)
{
    return tutorials.IsTutorialDisabled() || playedTournaments >= tournamentsCountToUnlock;
}

}  // namespace Tarnwick::Pellaro::Tournament
