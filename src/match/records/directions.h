#pragma once
#include "engine/values/random.h"
#include "toolkit/math/vectors.h"

#include <glm/trigonometric.hpp>

#include <cmath>

namespace Tarnwick::Pellaro::Ingame {

// Along the ground, turned by up to half of the range (degrees) to either side; of length 1.
inline Engine::Vector3 RandomDirectionWithinAngle(Engine::Random& random, Engine::Vector3 direction, float angleRange)
{
    return DirectionTo(Engine::Vector3(0), YtoZ(Rotate(ZtoY(direction), random.Between(-angleRange / 2, angleRange / 2))));
}

// In degrees along the ground, above 0 to the right; 0 when one of them has no length.
inline float SignedAngle(Engine::Vector3 from, Engine::Vector3 to)
{
    return glm::degrees(std::atan2(from.z * to.x - from.x * to.z, from.x * to.x + from.z * to.z));
}

}  // namespace Tarnwick::Pellaro::Ingame
