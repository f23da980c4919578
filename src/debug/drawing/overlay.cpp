/*
 * Projects places in the world to pixels and paints there on ImGui's background draw list. PixelOf
 * decides for labels and arrows alike whether a place can be drawn, and turns the y axis to
 * ImGui's direction.
 */
#include "debug/drawing/overlay.h"

#include "engine/graphics/camera.h"
#include "engine/window/screen.h"

#include <glm/geometric.hpp>

#include <imgui.h>
#include <optional>

namespace Tarnwick::Pellaro::DebugDrawing {

namespace {
// From the top left; empty behind the camera.
std::optional<Engine::Vector2> PixelOf(Engine::Vector3 place)
{
    auto* camera = Engine::Camera::Main();
    // Without a main camera the depth is 0, so the next check treats the place as not visible.
    auto pixel = camera ? camera->WorldToScreen(place) : Engine::Vector3(0);
    if (pixel.z <= 0) return std::nullopt;
    return Engine::Vector2(pixel.x, Engine::Screen::Current().Size().y - pixel.y);
}
ImU32 Paint(Engine::Color color) { return ImGui::GetColorU32({color.r, color.g, color.b, color.a}); }
}  // namespace

void DrawLabel(Engine::Vector3 place, const std::string& text, Engine::Color color)
{
    auto pixel = PixelOf(place);
    if (!pixel || text.empty()) return;
    auto size = ImGui::CalcTextSize(text.c_str());
    ImVec2 corner{pixel->x - size.x / 2, pixel->y - size.y};
    auto& picture = *ImGui::GetBackgroundDrawList();
    // Added before the text, since later shapes lie on top.
    picture.AddRectFilled({corner.x - 3, corner.y - 1}, {corner.x + size.x + 3, corner.y + size.y + 1}, IM_COL32(20, 24, 40, 190), 3);
    picture.AddText(corner, Paint(color), text.c_str());
}

void DrawArrow(Engine::Vector3 tail, Engine::Vector3 head, Engine::Color color)
{
    auto from = PixelOf(tail), to = PixelOf(head);
    // An arrow with one end behind the camera is left out whole. The minimum length also keeps
    // normalize from dividing by 0.
    if (!from || !to || glm::distance(*from, *to) < 1) return;
    float width = 3 * ImGui::GetIO().FontGlobalScale;
    // At a font scale of 1 the line is 3 wide and the head 9 long and 10.8 across.
    auto along = glm::normalize(*to - *from) * width * 3.0f;
    Engine::Vector2 across(-along.y, along.x), neck = *to - along;
    auto& picture = *ImGui::GetBackgroundDrawList();
    auto point = [](Engine::Vector2 place) { return ImVec2(place.x, place.y); };
    picture.AddLine(point(*from), point(neck), Paint(color), width);
    picture.AddTriangleFilled(point(*to), point(neck + across * 0.6f), point(neck - across * 0.6f), Paint(color));
}

}  // namespace Tarnwick::Pellaro::DebugDrawing
