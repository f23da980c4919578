#pragma once
#include "engine/values/color.h"
#include "engine/values/vector.h"

#include <string>

namespace Tarnwick::Pellaro::DebugDrawing {

// Writes lines of text over a place in the world, as the main camera sees it. Within a frame of ImGui.
void DrawLabel(Engine::Vector3 place, const std::string& text, Engine::Color color);

}  // namespace Tarnwick::Pellaro::DebugDrawing
