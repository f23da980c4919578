#pragma once
#include "engine/values/vector.h"

namespace Tarnwick::Pellaro::Ingame {

// Where a figure stands, and which way it faces.
struct Pose {
    Engine::Vector3 Position{0};
    Engine::Vector3 FacingDirection{0, 0, 1};  // of length 1, along the ground
};

}  // namespace Tarnwick::Pellaro::Ingame
