/*
 * Turns a form into triangles. Straight picks a builder for the shape, and the builders lay down
 * points with normals through AddGrid and AddFan, or through Triangulate for the ends of an
 * outline. MakeSurface then narrows the result towards the top and lets OrderCorners settle the
 * order of corners. Builders may therefore add triangles either way round, but their normals must
 * point outwards, as that order is derived from them.
 */
#include "engine/graphics/solids/form.h"

#include "engine/graphics/solids/triangulate.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include <cmath>
#include <functional>

namespace Engine {

namespace {
constexpr float pi = 3.14159265f;
using Vertex = Surface::Vertex;

// A grid of points, each joined to its neighbours.
void AddGrid(Surface& surface, int columns, int rows, const std::function<Vertex(int column, int row)>& at)
{
    // Indices count from the points already there, so several parts can share one surface. The
    // grid doesn't wrap around: a closed shape has to repeat its first column as its last.
    auto first = static_cast<std::uint32_t>(surface.vertices.size());
    auto width = static_cast<std::uint32_t>(columns);
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column) surface.vertices.push_back(at(column, row));
    for (std::uint32_t row = 0; row + 1 < static_cast<std::uint32_t>(rows); ++row)
        for (std::uint32_t column = 0; column + 1 < width; ++column) {
            // With 9 columns, row 1 and column 2 give corner 11, and the two triangles use 11, 12,
            // 20 and 20, 12, 21.
            auto corner = first + row * width + column;
            for (auto index : {corner, corner + 1, corner + width, corner + width, corner + 1, corner + width + 1})
                surface.indices.push_back(index);
        }
}

// A flat face, with its points in order around it.
void AddFan(Surface& surface, const std::vector<Vector3>& points, Vector3 normal)
{
    // The points are added anew even where other faces have them, so the face keeps its own normal
    // and a sharp edge.
    auto first = static_cast<std::uint32_t>(surface.vertices.size());
    for (auto point : points) surface.vertices.push_back({point, normal});
    // All triangles start at the first point, so the outline must be convex. Four points give 0 1
    // 2 and 0 2 3; fewer than three give none.
    for (std::uint32_t i = 2; i < points.size(); ++i)
        for (auto index : {first, first + i - 1, first + i}) surface.indices.push_back(index);
}

// A box whose edges are rounded by an ellipsoid of these radii: anything between a sharp box, a capsule and a ball.
Surface RoundedBox(Vector3 size, Vector3 radii, int steps)
{
    Surface surface;
    // The corners of this inner box are the centres of the rounded corners. Where a radius is half
    // the size, it shrinks to 0 and no flat part is left on that axis.
    Vector3 inner = size * 0.5f - radii;
    // Each quarter turn and each half of the height has steps of its own, between which the flat faces stretch.
    auto angle = [&](int index, int quarter) {
        // With 2 steps, columns 0 to 2 give 0, 45 and 90 degrees, and columns 3 to 5 give 90, 135
        // and 180. The angle that comes twice belongs to two different corners, and the flat side
        // lies between them.
        return (static_cast<float>(quarter) + static_cast<float>(index - quarter * (steps + 1)) / static_cast<float>(steps)) * pi / 2;
    };
    auto at = [&](int column, int row) {
        // The remainder takes the extra last column back to quarter 0, so that it meets the first
        // and closes the side.
        int quarter = column / (steps + 1) % 4, half = row / (steps + 1);
        float turn = angle(column % (4 * (steps + 1)), quarter);
        float rise = angle(row, half) - pi / 2;
        Vector3 direction{std::cos(rise) * std::cos(turn), std::sin(rise), std::cos(rise) * std::sin(turn)};
        Vector3 side{quarter == 0 || quarter == 3 ? 1 : -1, half == 0 ? -1 : 1, quarter < 2 ? 1 : -1};
        // An ellipsoid's normal is the direction divided by its radii; the lower limit avoids
        // dividing by 0.
        return Vertex{side * inner + direction * radii, glm::normalize(direction / glm::max(radii, Vector3(1e-4f)))};
    };
    AddGrid(surface, 4 * (steps + 1) + 1, 2 * (steps + 1), at);
    // The lowest and highest rows shrink to the four inner corners, which leaves a rectangle open
    // at each end unless it has no area.
    if (inner.x > 0 && inner.z > 0)
        for (float y : {-1.0f, 1.0f}) {
            float height = y * size.y / 2;
            AddFan(surface,
                   {{inner.x, height, inner.z}, {-inner.x, height, inner.z}, {-inner.x, height, -inner.z}, {inner.x, height, -inner.z}},
                   {0, y, 0});
        }
    return surface;
}

Surface SharpBox(Vector3 size)
{
    Surface surface;
    for (int axis = 0; axis < 3; ++axis)
        for (float side : {-0.5f, 0.5f}) {
            Vector3 normal{0}, u{0}, v{0};
            normal[axis] = side * 2;
            // The other two axes, half a unit each: for axis 0, u runs along y and v along z. Half
            // of the six faces come out the wrong way round, which OrderCorners mends.
            u[(axis + 1) % 3] = v[(axis + 2) % 3] = 0.5f;
            Vector3 middle = normal * 0.5f;
            AddFan(surface, {(middle - u - v) * size, (middle + u - v) * size, (middle + u + v) * size, (middle - u + v) * size}, normal);
        }
    return surface;
}

Surface Bulge(Vector3 size, float peak)
{
    constexpr int steps = 8;
    Surface surface;
    auto at = [&](int column, int row) {
        // Both parts of `rest` are 1 at the peak and at least one is 0 on the rim, so their
        // product makes a bulge that ends at height 0.
        Vector2 fromPeak = Vector2(column, row) / static_cast<float>(steps) * 2.0f - 1.0f, rest = 1.0f - fromPeak * fromPeak;
        // Each side of the peak is stretched to its own rim. For a peak at 0.5, -1 lands on 0.5 -
        // 1.5 = -1 and 1 lands on 0.5 + 0.5 = 1.
        Vector2 place{peak + fromPeak.x * (fromPeak.x < 0 ? 1 + peak : 1 - peak), fromPeak.y};
        // From the slope of the height for a peak in the middle, -4 * fromPeak.x * rest.y * size.y
        // / size.x along x, with everything divided by 4; hence the 0.25.
        Vector3 normal{fromPeak.x * rest.y * size.y / size.x, 0.25f, fromPeak.y * rest.x * size.y / size.z};
        return Vertex{{place.x * size.x / 2, rest.x * rest.y * size.y, place.y * size.z / 2}, glm::normalize(normal)};
    };
    AddGrid(surface, steps + 1, steps + 1, at);
    return surface;
}

// Turn 0 points along x, a quarter turn along z.
Vector3 OnCircle(float turn, float y = 0) { return {std::cos(turn), y, std::sin(turn)}; }

// The part of a sphere above the cut, and the flat face that closes it.
Surface CutSphere(const Form& form)
{
    auto [size, cut, around] = std::tuple(form.size, form.cut, std::max(form.detail, 3));
    // Fewer rows for a smaller rest: 16 edges around give 8 rows for a whole sphere and 4 for half
    // of one, but never fewer than 3.
    int up = std::max(3, static_cast<int>(static_cast<float>(around) * (1 - cut) / 2));
    Surface surface;
    // The share of the height becomes the angle where the surface starts: 0 gives -90 degrees, 0.5
    // the equator and 0.75 gives 30 degrees. The clamp keeps the arcsine defined.
    float lowest = std::asin(glm::clamp(cut * 2 - 1, -1.0f, 1.0f));
    auto at = [&](int column, int row) {
        float rise = lowest + (pi / 2 - lowest) * static_cast<float>(row) / static_cast<float>(up);
        auto direction =
            OnCircle(2 * pi * static_cast<float>(column) / static_cast<float>(around)) * std::cos(rise) + Vector3(0, std::sin(rise), 0);
        return Vertex{direction * size * 0.5f, glm::normalize(direction / size)};
    };
    AddGrid(surface, around + 1, up + 1, at);
    if (cut > 0) {
        std::vector<Vector3> rim;
        // Stops before the last column, which repeats the first point.
        for (int column = 0; column < around; ++column) rim.push_back(at(column, 0).position);
        AddFan(surface, rim, {0, -1, 0});
    }
    return surface;
}

Surface Cylinder(Vector3 size, int around)
{
    Surface surface;
    auto at = [&](int column, int row) {
        auto direction = OnCircle(2 * pi * static_cast<float>(column) / static_cast<float>(around));
        // Multiplying by the other axis' size points the same way as dividing by its own, without
        // a division.
        return Vertex{(direction + Vector3(0, row * 2 - 1, 0)) * size * 0.5f, glm::normalize(direction * Vector3(size.z, 0, size.x))};
    };
    AddGrid(surface, around + 1, 2, at);
    for (int row : {0, 1}) {
        std::vector<Vector3> rim;
        for (int column = 0; column < around; ++column) rim.push_back(at(column, row).position);
        AddFan(surface, rim, {0, row * 2 - 1, 0});
    }
    return surface;
}

Surface Ring(const Form& form)
{
    bool isFlat = form.size.y <= 0;
    // At detail 16 a whole ring has 32 parts and a quarter 8. A flat ring needs just two rows, its
    // outer and inner edge.
    int along = std::max(3, static_cast<int>(static_cast<float>(form.detail) * form.arc / 180)), around = isFlat ? 1 : 10;
    Surface surface;
    auto at = [&](int column, int row) {
        // The middle column lies at 90 degrees, along z: an arc of 90 runs from 45 to 135.
        auto outwards = OnCircle(pi / 2 + glm::radians(form.arc) * (static_cast<float>(column) / static_cast<float>(along) - 0.5f));
        Vector3 outer = outwards * form.size * 0.5f;
        // A thickness beyond half the size closes the hole instead of turning the inner edge
        // inside out.
        if (isFlat) return Vertex{row == 0 ? outer : outwards * glm::max(form.size * 0.5f - form.thickness, Vector3(0)), {0, 1, 0}};
        float turn = 2 * pi * static_cast<float>(row) / static_cast<float>(around);
        // The middle of the tube, half a thickness inside the outer edge, so that the ring never
        // gets wider than its size.
        Vector3 middle = outer - outwards * form.thickness * 0.5f;
        Vector3 direction = outwards * std::cos(turn) + Vector3(0, std::sin(turn), 0);
        return Vertex{middle + direction * Vector3(form.thickness, form.size.y, form.thickness) * 0.5f,
                      glm::normalize(direction * Vector3(form.size.y, form.thickness, form.size.y))};
    };
    AddGrid(surface, along + 1, around + 1, at);
    return surface;
}

Surface Extrusion(const std::vector<Vector2>& points, float depth)
{
    Surface surface;
    auto triangles = Triangulate(points);
    for (float side : {-0.5f, 0.5f}) {
        auto first = static_cast<std::uint32_t>(surface.vertices.size());
        for (auto point : points) surface.vertices.push_back({Vector3(point, side * depth), {0, 0, side * 2}});
        for (auto index : triangles) surface.indices.push_back(first + index);
    }
    for (std::size_t i = 0; i < points.size(); ++i) {
        auto from = points[i], to = points[(i + 1) % points.size()];
        // Two equal points in a row have no direction, and normalizing their difference would
        // divide by 0.
        if (from == to) continue;
        // Points to the right of the way from one point to the next, which is outwards if they run
        // counter-clockwise: from (0, 0) to (1, 0) it is (0, -1).
        Vector3 normal = glm::normalize(Vector3(to.y - from.y, from.x - to.x, 0));
        Vector3 half{0, 0, depth / 2};
        AddFan(surface, {Vector3(from, 0) - half, Vector3(to, 0) - half, Vector3(to, 0) + half, Vector3(from, 0) + half}, normal);
    }
    return surface;
}

Surface Straight(const Form& form)
{
    auto size = form.size;
    switch (form.shape) {
    case SolidShape::Box:
        if (form.rounding <= 0) return SharpBox(size);
        // Limited on each axis by itself: a box of 1 by 0.2 by 1 with rounding 0.3 gets radii of
        // 0.3, 0.1 and 0.3.
        return RoundedBox(size, glm::min(Vector3(form.rounding), size * 0.5f), std::max(form.detail / 8, 1));
    case SolidShape::Sphere:
        return CutSphere(form);
    case SolidShape::Capsule:
        // The full half width and depth as radii leave only the height to stretch: 0.4 by 1 by 0.4
        // has round ends of 0.2 and a straight part of 0.6.
        return RoundedBox(size, {size.x / 2, std::min(size.x, size.y) / 2, size.z / 2}, std::max(form.detail / 6, 1));
    case SolidShape::Cylinder:
        return Cylinder(size, std::max(form.detail, 3));
    case SolidShape::Ring:
        return Ring(form);
    case SolidShape::Outline:
        return Extrusion(form.points, size.z);
    case SolidShape::Plane:
        if (size.y > 0) return Bulge(size, form.peak);
        break;
    }
    Surface plane;
    Vector3 half = size * 0.5f;
    AddFan(plane, {{-half.x, 0, -half.z}, {half.x, 0, -half.z}, {half.x, 0, half.z}, {-half.x, 0, half.z}}, {0, 1, 0});
    return plane;
}

// Orders the corners of each triangle counter-clockwise, as seen on the screen from its front, and drops triangles without an area, as at a
// sphere's poles.
void OrderCorners(Surface& surface)
{
    constexpr float leastArea = 1e-8f;  // square metres
    std::vector<std::uint32_t> ordered;
    for (std::size_t i = 0; i < surface.indices.size(); i += 3) {
        auto a = surface.indices[i], b = surface.indices[i + 1], c = surface.indices[i + 2];
        auto &first = surface.vertices[a], &second = surface.vertices[b], &third = surface.vertices[c];
        // Its length is twice the area: legs of 0.1 mm give 5e-9, which is dropped. The points
        // themselves stay, so other indices remain valid.
        auto across = glm::cross(second.position - first.position, third.position - first.position);
        if (glm::length(across) / 2 < leastArea) continue;
        // Afterwards this product points against the normals in every triangle that is kept. All
        // three normals count, since on a round shape a single one may lean far.
        if (glm::dot(across, first.normal + second.normal + third.normal) > 0) std::swap(b, c);
        ordered.insert(ordered.end(), {a, b, c});
    }
    surface.indices = std::move(ordered);
}
}  // namespace

Surface MakeSurface(const Form& form)
{
    auto surface = Straight(form);
    // Comes before OrderCorners, since a taper of 0 shrinks the top to a point and leaves
    // triangles without an area. Without a height there is nothing to divide by.
    if (form.taper != 1 && form.size.y > 0) {
        float slope = (form.taper - 1) / form.size.y;
        for (auto& [position, normal] : surface.vertices) {
            // 1 at the bottom and the taper at the top: halfway up, a taper of 0.5 gives 0.75.
            float width = glm::mix(1.0f, form.taper, position.y / form.size.y + 0.5f);
            // Narrowing sides turn their normals upwards. This needs the position before it is
            // scaled below.
            float lean = -slope * (position.x * normal.x + position.z * normal.z);
            // The least width keeps the normal of a top that shrinks to a point from becoming
            // zero, which can't be normalized.
            normal = glm::normalize(Vector3(normal.x, std::max(width, 0.01f) * normal.y + lean, normal.z));
            position.x *= width;
            position.z *= width;
        }
    }
    OrderCorners(surface);
    return surface;
}

}  // namespace Engine
