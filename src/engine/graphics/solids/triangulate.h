#pragma once
#include "engine/values/vector.h"

#include <cstdint>
#include <vector>

namespace Engine {

// Cuts a simple polygon, counter-clockwise, into triangles: three indices each. What crosses itself gives some triangles all the same.
std::vector<std::uint32_t> Triangulate(const std::vector<Vector2>& points);

}  // namespace Engine
