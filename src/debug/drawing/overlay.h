// These draw over the picture, at places in the world as the main camera sees them. Call them within a frame of ImGui.
#pragma once
#include "engine/values/color.h"
#include "engine/values/vector.h"

#include <string>

namespace Tarnwick::Pellaro::DebugDrawing {

void DrawLabel(Engine::Vector3 place, const std::string& text, Engine::Color color);  // lines of text, which end above the place
void DrawArrow(Engine::Vector3 tail, Engine::Vector3 head, Engine::Color color);

}  // namespace Tarnwick::Pellaro::DebugDrawing
