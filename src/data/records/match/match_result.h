// How a match ended for the player.
#pragma once
#include "engine/description/names.h"

namespace Tarnwick::BackendModel {

enum class MatchResult { None = 0, Win = 90123, Draw = 12732, Lose = 89899, Walkover = 54252 };
ENUMERATORS(MatchResult, None, Win, Draw, Lose, Walkover)

}  // namespace Tarnwick::BackendModel
