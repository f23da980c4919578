#pragma once
#include "engine/description/fields.h"

#include <string>
#include <vector>

namespace Tarnwick::Pellaro::Arenas {

// The assets of an arena are named after its identifier. Below assets/Arenas, there are the arena itself, its view in the menu, and the
// wreckage that goals leave on its pitch.
struct ArenaSettings {
    std::string Id;                 // "arena_0"
    float GoalTargetsWidth = 1.7f;  // how far to either side of a goal's middle shots can be aimed, in metres

    std::string PitchTexturesName() const { return "Arenas/" + Id; }
    std::string MenuPreview() const { return "Arenas/Menu/" + Id; }
    std::string PitchDamageEffects() const { return "Arenas/Wreckage/" + Id; }

    FIELDS(ArenaSettings, Id, GoalTargetsWidth)
};

struct ArenasCatalog {
    std::vector<ArenaSettings> Elements;
    FIELDS(ArenasCatalog, Elements)
};

}  // namespace Tarnwick::Pellaro::Arenas
