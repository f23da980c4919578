/*
 * Builds the quads of shapes and pictures and cuts them into parts that still show the same.
 * ShapeQuad and PictureQuad lay out the corners as bottom left, top left, top right and bottom
 * right, an order that Inside relies on. Clipping and dividing turn a quad into a Polygon, Cut it
 * along lines and let AddFan split the rest into quads again. Between computes the new corners, so
 * texture points, colors and places continue across the parts.
 */
#include "engine/canvas/drawing/quad.h"

#include "engine/graphics/device/vertex_buffer.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

constexpr float softEdge = 2;   // room around a shape for its smoothed edge
constexpr float noEdge = 1e4f;  // a shape that covers the whole piece

// Mixes each 8-bit channel by itself and rounds: 0 to 255 at 0.5 gives 128. Equal colors return
// early, which also keeps them intact for shares outside 0 to 1, as AddRays can ask for.
std::uint32_t Mix(std::uint32_t from, std::uint32_t to, float share)
{
    if (from == to) return from;
    std::uint32_t mixed = 0;
    for (int shift = 0; shift < 32; shift += 8) {
        auto a = static_cast<float>(from >> shift & 255), b = static_cast<float>(to >> shift & 255);
        mixed |= static_cast<std::uint32_t>(a + (b - a) * share + 0.5f) << shift;
    }
    return mixed;
}

CanvasVertex Between(const CanvasVertex& from, const CanvasVertex& to, float share)
{
    auto vertex = from;
    vertex.position += (to.position - from.position) * share;
    vertex.picture += (to.picture - from.picture) * share;
    vertex.place += (to.place - from.place) * share;
    vertex.color = Mix(from.color, to.color, share);
    return vertex;
}

struct Polygon {
    // A cut adds at most one corner to a convex polygon, so clipping reaches 4 + 4 = 8, and a pie
    // in AddSlice 2 + 4 + 1 = 7.
    std::array<CanvasVertex, 12> corners;
    std::size_t count = 0;
    void Add(const CanvasVertex& corner) { corners[count++] = corner; }
};

Polygon Whole(const Quad& quad)
{
    Polygon polygon;
    for (auto& corner : quad) polygon.Add(corner);
    return polygon;
}

// Keeps what lies on the inner side of a vertical or horizontal line, given as a position or as a place.
template <auto coordinates = &CanvasVertex::position> Polygon Cut(const Polygon& polygon, int axis, float line, float inner)
{
    Polygon rest;
    auto distance = [&](const CanvasVertex& corner) { return (corner.*coordinates)[axis] - line; };
    // Always computed in the same direction, so that the parts on both sides of the line have exactly the same corners.
    auto crossing = [&](const CanvasVertex& low, const CanvasVertex& high) {
        return Between(low, high, distance(low) / (distance(low) - distance(high)));
    };
    // An `inner` of 1 keeps the side with larger coordinates, -1 the other; corners on the line
    // belong to both. A crossing is added only between corners on different sides, so its divisor
    // is not zero: distances of -1 and 3 give a share of 0.25.
    for (std::size_t i = 0; i < polygon.count; ++i) {
        const auto &from = polygon.corners[i], &to = polygon.corners[(i + 1) % polygon.count];
        float before = distance(from), after = distance(to);
        if (before * inner >= 0) rest.Add(from);
        if ((before * inner >= 0) != (after * inner >= 0)) rest.Add(before < after ? crossing(from, to) : crossing(to, from));
    }
    return rest;
}

// The parts below, within and above a band through the middle of the shape.
std::array<Polygon, 3> Slices(const Polygon& polygon, int axis, float halfBand)
{
    constexpr auto place = &CanvasVertex::place;
    auto rest = Cut<place>(polygon, axis, halfBand, -1);
    return {Cut<place>(rest, axis, -halfBand, -1), Cut<place>(rest, axis, -halfBand, 1), Cut<place>(polygon, axis, halfBand, 1)};
}

// Needs the corners in order around the polygon. Five give the quads 0 1 2 3 and 0 3 4 4, where
// the repeated corner makes a triangle; fewer than three add nothing.
void AddFan(const Polygon& polygon, Quads& quads)
{
    for (std::size_t i = 1; i + 1 < polygon.count; i += 2)
        quads.push_back(
            {polygon.corners[0], polygon.corners[i], polygon.corners[i + 1], polygon.corners[std::min(i + 2, polygon.count - 1)]});
}

// Half the size of the largest rectangle that no edge of the shape comes near.
Vector2 HalfMiddle(const CanvasVertex& shape)
{
    // On its diagonal, a round corner lies 1 - 0.707 = 0.293 of its radius from both sides. With a
    // half size of 300, a radius of 40 and no rim, the result is 300 - 12 - 2 = 286.
    constexpr float cornerShare = 0.3f;  // share of its radius that a round corner takes from both sides
    float rim = shape.thickness + shape.softness;
    return shape.halfSize - rim - std::max(shape.radius - rim, 0.0f) * cornerShare - softEdge;
}

CanvasVertex Inside(const Quad& quad, Vector2 point)  // from (-1, -1) to (1, 1)
{
    auto bottom = Between(quad[0], quad[3], (point.x + 1) / 2), top = Between(quad[1], quad[2], (point.x + 1) / 2);
    return Between(bottom, top, (point.y + 1) / 2);
}

Quad Corners(const Rect& area, const CanvasVertex& common)
{
    Quad quad{common, common, common, common};
    quad[0].position = {area.x, area.y, 0};
    quad[1].position = {area.x, area.Top(), 0};
    quad[2].position = {area.Right(), area.Top(), 0};
    quad[3].position = {area.Right(), area.y, 0};
    return quad;
}

}  // namespace

std::uint32_t ScaleAlpha(std::uint32_t color, float share)
{
    // The clamp keeps alpha within its 8 bits, and adding 0.5 rounds it: 255 at a share of 0.5
    // gives 128.
    auto alpha = static_cast<std::uint32_t>(static_cast<float>(color >> 24) * std::clamp(share, 0.0f, 1.0f) + 0.5f);
    return (color & 0xffffff) | alpha << 24;
}

void AddClipped(const Quad& quad, const Rect& inside, Quads& quads)
{
    auto [left, right] = std::minmax({quad[0].position.x, quad[1].position.x, quad[2].position.x, quad[3].position.x});
    auto [bottom, top] = std::minmax({quad[0].position.y, quad[1].position.y, quad[2].position.y, quad[3].position.y});
    // The bounding box decides first, so a quad whose box is wholly outside or inside needs no
    // cuts. Merely touching counts as outside.
    if (left >= inside.Right() || right <= inside.x || bottom >= inside.Top() || top <= inside.y) return;
    if (left >= inside.x && right <= inside.Right() && bottom >= inside.y && top <= inside.Top()) {
        quads.push_back(quad);
        return;
    }
    auto polygon = Whole(quad);
    polygon = Cut(polygon, 0, inside.x, 1);
    polygon = Cut(polygon, 0, inside.Right(), -1);
    polygon = Cut(polygon, 1, inside.y, 1);
    AddFan(Cut(polygon, 1, inside.Top(), -1), quads);
}

Parts Divide(const Quad& quad)
{
    constexpr float leastMiddle = 200;
    auto middle = HalfMiddle(quad[0]);
    // These are half sizes, so the middle must measure at least 400 both ways; otherwise the quad
    // stays in one piece as rim.
    if (std::min(middle.x, middle.y) < leastMiddle) return {{quad}, {}};
    Parts parts;
    auto rows = Slices(Whole(quad), 1, middle.y);
    for (auto& row : rows) {
        auto cells = Slices(row, 0, middle.x);  // neighbours share all corners, or rotated ones would have gaps of single pixels
        for (auto& cell : cells) {
            bool isMiddle = &row == &rows[1] && &cell == &cells[1];
            if (!isMiddle) AddFan(cell, parts.rim);
            else if (quad[0].thickness <= 0) AddFan(cell, parts.middle);
        }
    }
    return parts;
}

bool HasEdges(const Quad& quad) { return quad[0].halfSize.x < noEdge; }

bool Hides(const Quad& quad, const Rect& area)
{
    const auto &one = quad[0], &opposite = quad[2];
    bool isFull = one.picture == opposite.picture && one.radius <= 0 && one.thickness <= 0 && one.softness <= 0 &&
                  std::ranges::all_of(quad, [](const CanvasVertex& corner) { return corner.color >> 24 == 255; });
    auto isBeside = [&](const CanvasVertex& corner) { return corner.position.x == one.position.x || corner.position.y == one.position.y; };
    if (!isFull || !isBeside(quad[1]) || !isBeside(quad[3])) return false;
    // Finds the shape's own edges, since the room around them shows nothing. A shape from 0 to 100
    // has a quad from -2 to 102 with places from -52 to 52: the scale is 1, the middle 50 and the
    // half size 50, so only 0 to 100 counts. A clipped quad counts only up to its cut.
    Vector2 from(one.position), to(opposite.position), scale = (to - from) / (opposite.place - one.place);
    auto middle = from - one.place * scale, half = one.halfSize * glm::abs(scale);
    constexpr float tolerance = 0.01f;  // anything visible behind it would have to be this thin
    auto low = glm::max(middle - half, glm::min(from, to)) - tolerance, high = glm::min(middle + half, glm::max(from, to)) + tolerance;
    return low.x <= area.x && low.y <= area.y && high.x >= area.Right() && high.y >= area.Top();
}

void AddSlice(const Quad& quad, float share, Quads& quads)
{
    if (share >= 1) return quads.push_back(quad);
    if (share <= 0) return;
    auto at = [&](Vector2 point) { return Inside(quad, point); };
    constexpr float turn = 6.2831853f;
    Polygon pie;
    pie.Add(at({0, 0}));
    pie.Add(at({0, 1}));
    constexpr std::array corners{Vector2(1, 1), Vector2(1, -1), Vector2(-1, -1), Vector2(-1, 1)};
    // The sweep passes the corners at shares of 0.125, 0.375, 0.625 and 0.875, and the pie takes
    // each one passed. A share of 0.5 passes two and ends at (0, -1).
    for (std::size_t i = 0; i < corners.size() && share > 0.125f + 0.25f * static_cast<float>(i); ++i) pie.Add(at(corners[i]));
    Vector2 end(std::sin(share * turn), std::cos(share * turn));
    // Dividing by the larger coordinate moves the end from the circle out to the edge of the
    // square.
    pie.Add(at(end / std::max(std::abs(end.x), std::abs(end.y))));
    AddFan(pie, quads);
}

void AddRays(const Quad& quad, int count, Quads& quads, float fading)
{
    // Rays and gaps alternate, so a full turn holds twice `count` steps: 4 rays are 45 degrees
    // wide and start 90 degrees apart.
    float step = 3.1415927f / static_cast<float>(count);  // from edge to edge
    auto half = Vector2(glm::distance(quad[0].position, quad[3].position), glm::distance(quad[0].position, quad[1].position)) / 2.0f;
    auto at = [&](Vector2 point) { return Inside(quad, point / half); };
    auto towards = [](float angle) { return Vector2(std::sin(angle), std::cos(angle)); };
    for (int i = 0; i < count; ++i) {
        float middle = step * static_cast<float>(i) * 2;
        // Both sides, moved inwards by half the fading, meet at this distance: 4 rays with a
        // fading of 10 give 5 / 0.383 = 13. Moved outwards, they meet at -tip, where the borders
        // begin.
        auto tip = towards(middle) * (fading / 2 / std::sin(step / 2));  // where the sides begin to fade
        Quad ray{at(tip), {}, {}, at(tip)};
        for (int side : {1, 2}) {
            float turn = side == 1 ? -1 : 1;
            auto end = towards(middle + turn * step / 2) * glm::length(half);
            auto outwards = towards(middle + turn * (step / 2 + 1.5707963f)) * (fading / 2);
            ray[side] = at(end - outwards);
            if (fading <= 0) continue;
            Quad border{ray[0], ray[side], at(end + outwards), at(-tip)};
            border[2].color = border[3].color = ScaleAlpha(ray[0].color, 0);
            quads.push_back(border);
        }
        quads.push_back(ray);
    }
}

Quad ShapeQuad(const Rect& area, const ShapeStyle& style)
{
    auto half = area.Size() * 0.5f;
    // `picture` stays the same at all corners, by which AddLarge recognizes a plain shape.
    CanvasVertex common{};
    common.halfSize = half;
    // Round corners must not overlap: an area of 100 by 40 with a radius of 30 gets min(30, 50,
    // 20) = 20.
    common.radius = std::min({style.radius, half.x, half.y});
    common.thickness = style.thickness;
    common.softness = style.softness;
    auto quad = Corners(area.Grown(softEdge), common);
    for (auto& corner : quad) corner.place = Vector2(corner.position) - area.Center();
    quad[0].color = quad[3].color = PackColor(style.lowerColor);
    quad[1].color = quad[2].color = PackColor(style.color);
    return quad;
}

Quad PictureQuad(const Rect& area, const Rect& picture, Color color)
{
    CanvasVertex common{};
    common.halfSize = Vector2(noEdge);
    common.color = PackColor(color);
    auto quad = Corners(area, common);
    quad[0].picture = {picture.x, picture.y};
    quad[1].picture = {picture.x, picture.Top()};
    quad[2].picture = {picture.Right(), picture.Top()};
    quad[3].picture = {picture.Right(), picture.y};
    return quad;
}

}  // namespace Engine
