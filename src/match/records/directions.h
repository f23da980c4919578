#pragma once
#include "engine/values/vector.h"

#include <glm/trigonometric.hpp>

#include <cmath>

namespace Tarnwick::Pellaro::Ingame {

// The angle along the ground in degrees, positive to the right; 0 if either vector has no length.
inline float SignedAngle(Engine::Vector3 from, Engine::Vector3 to)
{
    return glm::degrees(std::atan2(from.z * to.x - from.x * to.z, from.x * to.x + from.z * to.z));
}

}  // namespace Tarnwick::Pellaro::Ingame
