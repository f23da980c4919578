/*
 * Finds and redraws edges tile by tile. Find renders a small picture with one pixel per tile,
 * which is 1 where the tile or its surroundings contain a change. Use prepares the shader that
 * redraws, and Draw sends one point per tile, whose vertex shader drops the tiles marked 0. The
 * calls must come in this order, and as Find binds its own target, the caller has to bind the
 * destination before Draw.
 */
#include "engine/graphics/passes/edge_pass.h"

#include "engine/graphics/device/draw_state.h"

#include <glm/common.hpp>

namespace Engine {

namespace {
constexpr float pixelsOfTile = 16;  // width and height; the shaders contain the same number

constexpr auto finderVertex = R"(
layout(location = 0) in vec2 corner;
void main() { gl_Position = vec4(corner, 0, 1); })";

// Looks at every ninth pixel of each row and of each column, so that no long line is too thin to be found.
// SEEN: the kind of sampler; REACH: the usual reach; VALUE: what counts of a texel; TYPE: its type; CHANGE: whether `lowest` and `highest`
// differ.
constexpr auto finderFragment = R"(
uniform SEEN seen;
uniform vec2 size;    // of the picture to draw, in pixels
uniform float reach;  // how far around the tile it looks; if farther than REACH, at fewer pixels
out vec4 pixel;
void main()
{
    const int count = (16 + 2 * REACH) / 3 + 1;
    vec2 first = (floor(gl_FragCoord.xy) * 16.0 - reach + 0.5) / size, stride = (8.0 + reach) / float(8 + REACH) / size;
    TYPE lowest = VALUE(texture(seen, first)), highest = lowest;
    for (int row = 0; row < count; ++row)
        for (int column = 0; column < count; ++column) {
            TYPE value = VALUE(texture(seen, first + vec2(column * 3 + row % 3, row * 3 + column % 3) * stride));
            lowest = min(lowest, value);
            highest = max(highest, value);
        }
    pixel = vec4(CHANGE ? 1.0 : 0.0);
})";

// Each point fills its tile. Where there is nothing to draw, it lies beyond the visible depth.
constexpr auto tileVertex = R"(
uniform sampler2D tiles;
uniform vec2 count;  // tiles per row and per column
uniform float least;
void main()
{
    int columns = int(count.x);
    ivec2 tile = ivec2(gl_VertexID % columns, gl_VertexID / columns);
    gl_Position = vec4((vec2(tile) + 0.5) / count * 2.0 - 1.0, texelFetch(tiles, tile, 0).r < least ? 2.0 : 0.0, 1);
    gl_PointSize = 16.0;
})";

// A pixel is as dark as the share of the circle around it that shows another solid; the circle is as wide as the line. The number of turns
// is not constant, so that software rendering skips them where there is no edge.
constexpr auto lineFragment = R"(
uniform usampler2D seen;  // the solid's number << 8 | the width of its line, of which 255 means 16 pixels
uniform vec2 size;
uniform vec4 ink;
uniform float widest;  // line, in pixels
out vec4 pixel;

uint At(vec2 point) { return texture(seen, point).r; }
float LineBetween(uint one, uint other)
{
    int width = int(max(one & 255u, other & 255u));
    return width > 0 ? max(float(width) * (16.0 / 255.0), 0.8) : 0.0;
}
mat2 Turn(int count) { float angle = 6.2832 / float(count); return mat2(cos(angle), sin(angle), -sin(angle), cos(angle)); }

void main()
{
    vec2 point = gl_FragCoord.xy / size, pixelSize = 1.0 / size;
    uint own = At(point), differences = 0u, width = own & 255u;
    vec2 offset = vec2(widest, 0);
    mat2 turn = widest > 8.0 ? Turn(16) : Turn(8);  // with few samples, wide lines would fray at sharp corners
    for (int i = 0; i < (widest > 8.0 ? 16 : 8); ++i) {
        uint other = At(point + offset * pixelSize);
        width = max(width, other & 255u);
        differences |= (own ^ other) >> 8;
        offset = turn * offset;
    }
    float radius = min(LineBetween(width, 0u), widest);
    int turns = differences == 0u || width == 0u ? 0 : radius > 8.0 ? 22 : 14;
    vec2 towards = vec2(1, 0);
    turn = radius > 8.0 ? Turn(22) : Turn(14);
    float cover = 0.0;
    for (int i = 0; i < turns; ++i) {
        vec2 away = towards * pixelSize;
        uint outer = At(point + away * radius);
        float line = LineBetween(outer, own);
        bool isOther = (outer ^ own) > 255u, isThin = isOther && line < radius * 0.8;  // a wider one is near
        float nearer = isThin ? line : radius * 0.5;
        uint inner = At(point + away * nearer);
        bool isLine = (inner ^ own) > 255u && LineBetween(inner, own) > nearer * 0.8;
        cover += (isOther && !isThin ? 0.3 : 0.0) + (isLine ? isThin ? 0.5 : 0.2 : 0.0);
        towards = turn * towards;
    }
    pixel = vec4(ink.rgb, min(cover, 1.0));
})";

// Blurs along an edge, never across it, and returns pixels with little contrast unchanged. With
// white above and black below, `along` is (-2, 0) before scaling; 0.3 * -2 / 0.08 = -7.5 is
// limited to -1.4, so it reads 1.4 pixels to the left and right. The weights 0.4 + 2 * 0.3 add up
// to 1, which keeps the brightness.
constexpr auto smoothFragment = R"(
uniform sampler2D seen;
uniform sampler2D colors;  // the same texture, always with linear filtering
uniform vec2 size;         // of the picture to draw, in pixels
out vec4 pixel;

float Brightness(vec4 color) { return dot(color.rgb, vec3(0.3, 0.59, 0.11)); }
float BrightnessAt(vec2 place) { return Brightness(texture(seen, place)); }

void main()
{
    vec2 point = gl_FragCoord.xy / size, pixelSize = 1.0 / vec2(textureSize(colors, 0));
    vec4 middle = texture(seen, point);
    float here = Brightness(middle);
    float northWest = BrightnessAt(point + vec2(-1, 1) * pixelSize), northEast = BrightnessAt(point + pixelSize);
    float southWest = BrightnessAt(point - pixelSize), southEast = BrightnessAt(point + vec2(1, -1) * pixelSize);
    float lowest = min(here, min(min(northWest, northEast), min(southWest, southEast)));
    float highest = max(here, max(max(northWest, northEast), max(southWest, southEast)));

    // Along the edge: across the direction in which the brightness changes. A longer reach would blur thin lines.
    vec2 along = vec2(southWest + southEast - northWest - northEast, northEast + southEast - northWest - southWest);
    along = clamp(0.3 * along / (min(abs(along.x), abs(along.y)) + 0.08), -1.4, 1.4) * pixelSize;
    bool isEdge = highest - lowest > max(0.04, highest * 0.1);
    pixel = isEdge ? 0.4 * middle + 0.3 * (texture(colors, point - along) + texture(colors, point + along)) : middle;
})";
}  // namespace

EdgePass::EdgePass(const std::string& name, std::string_view definitions, std::string_view fragment)
    : finder_(name + " finder", finderVertex, std::string(definitions) + finderFragment),
      shader_(name, tileVertex, fragment)
{
    const Vector2 corners[] = {{-1, -1}, {3, -1}, {-1, 3}};  // one triangle that covers everything
    const std::uint32_t indices[] = {0, 1, 2};
    corners_.SetVertices<Vector2>(corners);
    corners_.SetIndices(indices);
}

void EdgePass::Find(const Texture& seen, Vector2 size, float reach)
{
    size_ = size;
    // Rounded up, so that a partial tile at the border counts: 100 x 50 pixels make 7 x 4 tiles.
    count_ = glm::ceil(size / pixelsOfTile);
    // The target only ever grows, in each direction separately, so pictures of alternating sizes
    // don't cause a new one each time. A smaller picture uses just its lower left part.
    auto room = tiles_ ? glm::max(count_, tiles_->Size()) : count_;
    if (!tiles_ || room != tiles_->Size()) tiles_.emplace(static_cast<int>(room.x), static_cast<int>(room.y));
    tiles_->Bind();
    // One pixel per tile, so the finder's fragment shader runs once for each tile.
    SetDrawnArea(count_);
    DrawState{}.Apply();
    // At equal sizes the pixels and texels coincide and need no blending between neighbours. The
    // binding to unit 1 also serves the shader that Use prepares.
    if (Vector2(seen.Width(), seen.Height()) == size) seen.Bind(1, sharp_);  // a quarter of the cost with software rendering
    else seen.Bind(1);
    finder_.Use();
    finder_.Set("seen", 1);
    finder_.Set("size", size);
    finder_.Set("reach", reach);
    corners_.Draw(0, 3);
}

// Returns the shader in use, so that the caller can set what its fragment needs beyond `seen` and
// `size`, such as the ink of the lines.
Shader& EdgePass::Use()
{
    // The tiles are read from here on, so their target must no longer be the bound one when Draw
    // runs.
    tiles_->Content().Bind(0);
    shader_.Use();
    shader_.Set("tiles", 0);
    shader_.Set("count", count_);
    shader_.Set("seen", 1);
    shader_.Set("size", size_);
    return shader_;
}

void EdgePass::Draw(bool everywhere)
{
    // The tiles hold 0 or 1. With a limit of 1, those with 0 are moved to depth 2, outside the
    // visible range; with 0, none is below the limit and all are drawn.
    shader_.Set("least", everywhere ? 0.0f : 1.0f);
    // Whole tiles, even if they reach past the picture: 7 columns take 112 pixels for a width of
    // 100. A smaller area would squeeze the grid, and the points would no longer match the tiles
    // searched.
    SetDrawnArea(count_ * pixelsOfTile);
    // The points carry no vertex data; the shader derives the tile from the index. With 7 columns,
    // point 9 is column 2 of row 1.
    points_.DrawPoints(static_cast<int>(count_.x * count_.y));
}

// Compares whole numbers, so any difference in solid or line width marks the tile. With a REACH of
// 6 the finder takes (16 + 12) / 3 + 1 = 10 samples each way, 100 per tile. A larger reach passed
// to Find spreads the same number further apart.
EdgePass MakeLinePass()
{
    return {"lines",
            "#define SEEN usampler2D\n#define REACH 6\n#define TYPE uint\n#define VALUE(texel) texel.r\n#define CHANGE highest != lowest\n",
            lineFragment};
}
// Compares brightness, with 7 x 7 samples per tile. The limits 0.036 and 0.09 are a little below
// the 0.04 and 0.1 of smoothFragment, so that a tile is not dropped when its contrast just
// suffices there.
EdgePass MakeSmoothPass()
{
    return {"smooth",
            "#define SEEN sampler2D\n#define REACH 1\n#define TYPE float\n#define VALUE(texel) dot(texel.rgb, vec3(0.3, 0.59, 0.11))\n"
            "#define CHANGE highest - lowest > max(0.036, highest * 0.09)\n",
            smoothFragment};
}

}  // namespace Engine
