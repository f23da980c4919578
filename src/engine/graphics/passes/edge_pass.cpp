#include "engine/graphics/passes/edge_pass.h"

#include "engine/graphics/device/draw_state.h"

#include <glm/common.hpp>

namespace Engine {

namespace {
constexpr float pixelsOfTile = 16;  // pixels, as in the shaders

constexpr auto finderVertex = R"(
layout(location = 0) in vec2 corner;
void main() { gl_Position = vec4(corner, 0, 1); })";

// Looks at every third pixel of each row and of each column, so that nothing long is too thin for it.
// REACH: how far around the tile it looks; VALUE: what of a color counts; CHANGE: whether the `lowest` and `highest` of them differ.
constexpr auto finderFragment = R"(
uniform sampler2D seen;
uniform vec2 pixelSize;
out vec4 pixel;
void main()
{
    const int count = (16 + 2 * REACH) / 3 + 1;
    vec2 first = floor(gl_FragCoord.xy) * 16.0 - float(REACH) + 0.5;
    vec3 lowest = vec3(1), highest = vec3(0);
    for (int row = 0; row < count; ++row) {
        float shift = mod(float(row), 3.0);
        for (int column = 0; column < count; ++column) {
            vec3 color = texture(seen, (first + vec2(float(column * 3) + shift, row * 3 + column % 3)) * pixelSize).rgb;
            vec3 value = VALUE;
            lowest = min(lowest, value);
            highest = max(highest, value);
        }
    }
    pixel = vec4(CHANGE ? 1.0 : 0.0);
})";

// A point fills its tile; where nothing is to be drawn it lies behind all that is seen.
constexpr auto tileVertex = R"(
uniform sampler2D tiles;
uniform vec2 count;  // in a row and in a column
uniform float least;
void main()
{
    int columns = int(count.x);
    ivec2 tile = ivec2(gl_VertexID % columns, gl_VertexID / columns);
    gl_Position = vec4((vec2(tile) + 0.5) / count * 2.0 - 1.0, texelFetch(tiles, tile, 0).r < least ? 2.0 : 0.0, 1);
    gl_PointSize = 16.0;
})";

// A pixel is as dark as the share of a circle around it, as wide as the line, that shows another solid. The number of turns is not
// constant, so that drawing by the processor skips them where there is no edge.
constexpr auto lineFragment = R"(
uniform sampler2D marks;  // red and blue: a number for each solid; green: the width of its line, in sixteenths of a pixel
uniform vec2 pixelSize;
uniform vec4 ink;
out vec4 pixel;

const float widest = 6.0;

void main()
{
    vec2 point = gl_FragCoord.xy * pixelSize;
    vec3 own = texture(marks, point).rgb;
    float width = own.g, differences = 0.0;
    for (int i = 0; i < 8; ++i) {
        vec2 direction = vec2(cos(float(i) * 0.7854), sin(float(i) * 0.7854));
        vec3 other = texture(marks, point + direction * widest * pixelSize).rgb;
        width = max(width, other.g);
        differences += abs(other.r - own.r) + abs(other.b - own.b);
    }
    int turns = differences > 0.0 && width > 0.0 ? 14 : 0;
    vec2 offset = vec2(clamp(width * 16.0, 0.8, widest), 0);
    const float angle = 0.4488;
    const mat2 turn = mat2(cos(angle), sin(angle), -sin(angle), cos(angle));
    float cover = 0.0;
    for (int i = 0; i < turns; ++i) {
        vec3 outer = texture(marks, point + offset * pixelSize).rgb;
        vec3 inner = texture(marks, point + offset * 0.5 * pixelSize).rgb;
        cover += outer.rb != own.rb && max(outer.g, own.g) > 0.0 ? 0.3 : 0.0;
        cover += inner.rb != own.rb && max(inner.g, own.g) > 0.0 ? 0.2 : 0.0;
        offset = turn * offset;
    }
    pixel = vec4(ink.rgb, min(cover, 1.0));
})";

constexpr auto smoothFragment = R"(
uniform sampler2D colors;
uniform vec2 pixelSize;  // of the colors
uniform vec2 size;       // of what is drawn
out vec4 pixel;

float Brightness(vec4 color) { return dot(color.rgb, vec3(0.3, 0.59, 0.11)); }
float BrightnessAt(vec2 place) { return Brightness(texture(colors, place * pixelSize)); }

void main()
{
    vec2 point = gl_FragCoord.xy / size;
    vec4 middle = texture(colors, point);
    vec2 place = point / pixelSize;
    float here = Brightness(middle);
    float northWest = BrightnessAt(place + vec2(-1, 1)), northEast = BrightnessAt(place + vec2(1, 1));
    float southWest = BrightnessAt(place + vec2(-1, -1)), southEast = BrightnessAt(place + vec2(1, -1));
    float lowest = min(here, min(min(northWest, northEast), min(southWest, southEast)));
    float highest = max(here, max(max(northWest, northEast), max(southWest, southEast)));

    // Along the edge: across the direction in which the brightness changes.
    vec2 along = vec2(southWest + southEast - northWest - northEast, northWest + southWest - northEast - southEast);
    along = clamp(along / (min(abs(along.x), abs(along.y)) + 0.02), -6.0, 6.0) * pixelSize;
    vec4 close = 0.5 * (texture(colors, point - along * 0.1667) + texture(colors, point + along * 0.1667));
    vec4 wide = 0.5 * close + 0.25 * (texture(colors, point - along * 0.5) + texture(colors, point + along * 0.5));
    float blended = Brightness(wide);
    bool isEdge = highest - lowest > max(0.04, highest * 0.1);
    pixel = !isEdge ? middle : blended < lowest || blended > highest ? close : wide;
})";
}  // namespace

EdgePass::EdgePass(const std::string& name, std::string_view definitions, std::string_view fragment)
    : finder_(name + " finder", finderVertex, std::string(definitions) + finderFragment),
      shader_(name, tileVertex, fragment)
{
    const Vector2 corners[] = {{-1, -1}, {3, -1}, {-1, 3}};  // one triangle over everything
    const std::uint32_t indices[] = {0, 1, 2};
    corners_.SetVertices<Vector2>(corners);
    corners_.SetIndices(indices);
}

void EdgePass::Find(const Texture& seen, Vector2 size)
{
    count_ = glm::ceil(size / pixelsOfTile);
    auto room = tiles_ ? glm::max(count_, tiles_->Size()) : count_;
    if (!tiles_ || room != tiles_->Size()) tiles_.emplace(static_cast<int>(room.x), static_cast<int>(room.y));
    tiles_->Bind();
    SetDrawnArea(count_);
    DrawState{}.Apply();
    seen.Bind(0);
    finder_.Use();
    finder_.Set("seen", 0);
    finder_.Set("pixelSize", 1.0f / size);
    corners_.Draw(0, 3);
}

Shader& EdgePass::Use()
{
    tiles_->Content().Bind(0);
    shader_.Use();
    shader_.Set("tiles", 0);
    shader_.Set("count", count_);
    return shader_;
}

void EdgePass::Draw(bool everywhere)
{
    shader_.Set("least", everywhere ? 0.0f : 1.0f);
    SetDrawnArea(count_ * pixelsOfTile);
    points_.DrawPoints(static_cast<int>(count_.x * count_.y));
}

EdgePass MakeLinePass() { return {"lines", "#define REACH 6\n#define VALUE color\n#define CHANGE highest != lowest\n", lineFragment}; }
EdgePass MakeSmoothPass()
{
    return {"smooth",
            "#define REACH 1\n#define VALUE vec3(dot(color, vec3(0.3, 0.59, 0.11)))\n"
            "#define CHANGE highest.r - lowest.r > max(0.036, highest.r * 0.09)\n",
            smoothFragment};
}

}  // namespace Engine
