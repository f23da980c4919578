#pragma once
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::Ingame {

enum class HeroDefenseStrategyType {
    None = 0,
    Default = 32151,       // he helps his team
    StayInAttack = 75311,  // he waits for the next pass
    BlockTheGoal = 90126
};
ENUMERATORS(HeroDefenseStrategyType, None, Default, StayInAttack, BlockTheGoal)

struct HeroDefenseStrategyData {
    HeroDefenseStrategyType StrategyType = HeroDefenseStrategyType::Default;
    FloatRange DurationRange{5, 10};  // seconds until he chooses again
    float ForceMultiplier = 1;        // how firmly he goes to his place
    FIELDS(HeroDefenseStrategyData, StrategyType, DurationRange, ForceMultiplier)
};

}  // namespace Tarnwick::Pellaro::Ingame
