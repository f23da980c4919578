#pragma once
#include "engine/values/vector.h"

#include <optional>

namespace Engine {

std::optional<Vector2> DisplaySize();  // in inches; empty if there is no display or its size is unknown

}  // namespace Engine
