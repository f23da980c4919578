#pragma once
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::Ingame {

enum class HeroDefenseStrategyType {
    None = 0,
    Default = 32151,       // it helps its team
    StayInAttack = 75311,  // it waits for the next pass
    BlockTheGoal = 90126
};
ENUMERATORS(HeroDefenseStrategyType, None, Default, StayInAttack, BlockTheGoal)

struct HeroDefenseStrategyData {
    HeroDefenseStrategyType StrategyType = HeroDefenseStrategyType::Default;
    FloatRange DurationRange{5, 10};  // seconds until it chooses again
    float ForceMultiplier = 1;        // how strongly its place attracts it
    FIELDS(HeroDefenseStrategyData, StrategyType, DurationRange, ForceMultiplier)
};

}  // namespace Tarnwick::Pellaro::Ingame
