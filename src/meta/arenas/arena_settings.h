#pragma once
#include "engine/description/fields.h"

#include <string>

namespace Tarnwick::Pellaro::Arenas {

struct ArenaSettings {
    std::string Id;                 // "arena_0"
    std::string PitchTexturesName;  // how its pitch looks
    float GoalTargetsWidth = 1.7f;  // how far from the middle a shot can be aimed: 1 is as designed
    FIELDS(ArenaSettings, Id, PitchTexturesName, GoalTargetsWidth)
};

}  // namespace Tarnwick::Pellaro::Arenas
