#include "engine/graphics/flat/flat_quads.h"

#include "engine/graphics/device/vertex_buffer.h"

#include <glm/geometric.hpp>

namespace Engine {

void AddShape(FlatQuads& quads, FlatShape shape, Vector3 middle, Vector3 right, Vector3 up, Color color)
{
    auto packed = PackColor(color);
    auto corner = [&](float x, float y) {
        return FlatVertex{middle + right * x + up * y, {0, 0}, {x, y}, static_cast<float>(shape), packed};
    };
    quads.push_back({corner(-1, -1), corner(-1, 1), corner(1, 1), corner(1, -1)});
}

void AddRibbon(FlatQuads& quads, std::span<const RibbonPoint> points, const Eye& eye)
{
    if (points.size() < 2) return;
    constexpr float kind = -1;        // for the shader: smooth along both sides, where `place.y` is -1 and 1
    constexpr float margin = 0.001f;  // share of the distance; at least half a pixel of room for the smooth edge
    auto sideAt = [&](std::size_t i) {
        auto along = points[std::min(i + 1, points.size() - 1)].position - points[i > 0 ? i - 1 : 0].position;
        auto side = glm::cross(along, points[i].position - eye.position);
        float length = glm::length(side);
        return length > 1e-6f ? side / length : Vector3(0);
    };
    auto corner = [&](std::size_t i, Vector3 side, float sign) {
        auto& point = points[i];
        float room = margin * glm::distance(point.position, eye.position), half = std::max(point.width / 2, room);
        auto color = point.color.WithAlpha(point.color.a * point.width / 2 / half);  // where it is too thin, it gets paler instead
        return FlatVertex{point.position + side * ((half + room) * sign), {0, 0}, {0, (half + room) / half * sign}, kind, PackColor(color)};
    };
    auto before = sideAt(0);
    for (std::size_t i = 1; i < points.size(); ++i) {
        auto side = sideAt(i);
        quads.push_back({corner(i - 1, before, -1), corner(i - 1, before, 1), corner(i, side, 1), corner(i, side, -1)});
        before = side;
    }
}

}  // namespace Engine
