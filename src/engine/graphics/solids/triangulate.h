#pragma once
#include "engine/values/vector.h"

#include <cstdint>
#include <vector>

namespace Engine {

// Splits a simple, counter-clockwise polygon into triangles of three indices each. One that crosses itself still yields some triangles.
std::vector<std::uint32_t> Triangulate(const std::vector<Vector2>& points);

}  // namespace Engine
