// Small random decisions.
#pragma once
#include "engine/values/random.h"

namespace Tarnwick::inline Utilities {

inline bool RandomBool() { return Engine::Random::Current().Value() > 0.5f; }
inline int RandomSign() { return RandomBool() ? 1 : -1; }
// True in `successes` of `range` cases.
inline bool RandomProbability(int range, int successes) { return Engine::Random::Current().Below(0, range) < successes; }
inline Engine::Vector3 InsideUnitDisc()
{
    auto point = Engine::Random::Current().InsideUnitBall();
    return {point.x, 0, point.z};
}

}  // namespace Tarnwick::inline Utilities
