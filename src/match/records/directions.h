#pragma once
#include "engine/values/random.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

// Along the ground, turned by up to half of the range (degrees) to either side; of length 1.
inline Engine::Vector3 RandomDirectionWithinAngle(Engine::Random& random, Engine::Vector3 direction, float angleRange)
{
    return DirectionTo(Engine::Vector3(0), YtoZ(Rotate(ZtoY(direction), random.Between(-angleRange / 2, angleRange / 2))));
}

}  // namespace Tarnwick::Pellaro::Ingame
