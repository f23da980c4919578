#pragma once
#include "engine/values/vector.h"

#include <optional>

namespace Engine {

std::optional<Vector2> DisplaySize();  // in inches; none where there is no display, or nobody knows

}  // namespace Engine
