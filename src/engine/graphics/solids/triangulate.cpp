/*
 * Cuts ears off a polygon: corners that turn left and whose triangle holds no other remaining
 * point. Each round removes one corner, so n points give n - 2 triangles, and fewer than 3 give
 * none.
 */
#include "engine/graphics/solids/triangulate.h"

#include <algorithm>
#include <numeric>

namespace Engine {

namespace {
// Above 0 if the path from a via b to c turns left.
float Turn(Vector2 a, Vector2 b, Vector2 c) { return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x); }
}  // namespace

std::vector<std::uint32_t> Triangulate(const std::vector<Vector2>& points)
{
    std::vector<std::uint32_t> left(points.size()), triangles;
    std::iota(left.begin(), left.end(), 0u);
    auto isEar = [&](std::size_t i) {
        auto a = points[left[(i + left.size() - 1) % left.size()]], b = points[left[i]], c = points[left[(i + 1) % left.size()]];
        if (Turn(a, b, c) <= 0) return false;
        // Points on an edge count as inside. Those at the same position as a corner don't, so
        // duplicates can't block an ear.
        return std::ranges::none_of(left, [&](auto other) {
            auto p = points[other];
            return p != a && p != b && p != c && Turn(a, b, p) >= 0 && Turn(b, c, p) >= 0 && Turn(c, a, p) >= 0;
        });
    };
    while (left.size() > 2) {
        std::size_t ear = 0;
        while (ear < left.size() && !isEar(ear)) ++ear;
        // Without an ear, the first corner is cut off anyway, so that the loop still ends.
        if (ear == left.size()) ear = 0;
        for (auto i : {ear + left.size() - 1, ear, ear + 1}) triangles.push_back(left[i % left.size()]);
        left.erase(left.begin() + static_cast<std::ptrdiff_t>(ear));
    }
    return triangles;
}

}  // namespace Engine
