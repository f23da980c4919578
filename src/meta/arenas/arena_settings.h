#pragma once
#include "engine/description/fields.h"

#include <string>
#include <vector>

namespace Tarnwick::Pellaro::Arenas {

// What belongs to an arena has its identifier for a name: below assets/Arenas stand the arena itself, its view in the menu, and what lies
// about on its pitch after goals.
struct ArenaSettings {
    std::string Id;                 // "arena_0"
    float GoalTargetsWidth = 1.7f;  // metres from the middle of a goal to where shots can be aimed on either side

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
