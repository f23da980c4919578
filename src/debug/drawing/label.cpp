/*
 * Writes a text on a dark box, centred over a projected point.
 */
#include "debug/drawing/label.h"

#include "engine/graphics/camera.h"
#include "engine/window/screen.h"

#include <imgui.h>

namespace Tarnwick::Pellaro::DebugDrawing {

void DrawLabel(Engine::Vector3 place, const std::string& text, Engine::Color color)
{
    auto* camera = Engine::Camera::Main();
    if (!camera || text.empty()) return;
    auto pixel = camera->WorldToScreen(place);
    if (pixel.z <= 0) return;
    auto size = ImGui::CalcTextSize(text.c_str());
    // The camera counts y from the bottom, ImGui from the top: on a screen 1080 high, a y of 300
    // becomes 780, and a text 20 high starts at 760.
    ImVec2 corner{pixel.x - size.x / 2, Engine::Screen::Current().Size().y - pixel.y - size.y};
    auto& picture = *ImGui::GetBackgroundDrawList();
    picture.AddRectFilled({corner.x - 3, corner.y - 1}, {corner.x + size.x + 3, corner.y + size.y + 1}, IM_COL32(20, 24, 40, 190), 3);
    picture.AddText(corner, ImGui::GetColorU32({color.r, color.g, color.b, color.a}), text.c_str());
}

}  // namespace Tarnwick::Pellaro::DebugDrawing
