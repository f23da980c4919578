/*
 * Sets up passes that compute a whole picture in a fragment shader. All share one vertex shader
 * and one large triangle and differ only in the fragment source, which receives its place in the
 * picture as `point`. Use activates the shader and hands it out, so that the caller can set its
 * uniforms.
 */
#include "engine/graphics/passes/picture_pass.h"

namespace Engine {

namespace {
// Maps the visible range from -1 to 1 onto texture coordinates from 0 to 1. The triangle's corners
// at 3 get 2, but lie outside the picture.
constexpr auto pictureVertices = R"(
layout(location = 0) in vec2 corner;
out vec2 point;
void main()
{
    point = corner * 0.5 + 0.5;
    gl_Position = vec4(corner, 0, 1);
})";

// A pixel is as dark as the share of a circle around it, as wide as the line, that shows another solid. The number of turns is not
// constant, so that drawing by the processor skips them where there is no edge.
constexpr auto lineFragment = R"(
in vec2 point;
uniform sampler2D colors;
uniform sampler2D marks;  // red and blue: a number for each solid; green: the width of its line, in sixteenths of a pixel
uniform vec2 pixelSize;
uniform vec4 ink;
out vec4 pixel;

const float widest = 6.0;

void main()
{
    pixel = texture(colors, point);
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
    pixel = mix(pixel, ink, min(cover, 1.0));
})";

// Averages along an edge in two steps. Where `along` reaches its limit of 6 pixels, the first step
// reads 1 pixel to each side (6 * 0.1667) and the second 3 (6 * 0.5). If the mean of all four is
// darker or brighter than anything next to the pixel, the far samples have left the edge, and only
// the close ones count. Without enough contrast no step runs and the pixel stays as it is.
constexpr auto smoothFragment = R"(
in vec2 point;
uniform sampler2D colors;
uniform vec2 pixelSize;
out vec4 pixel;

float Brightness(vec4 color) { return dot(color.rgb, vec3(0.3, 0.59, 0.11)); }
float BrightnessAt(vec2 place) { return Brightness(texelFetch(colors, ivec2(clamp(place, vec2(0), 1.0 / pixelSize - 1.0)), 0)); }

void main()
{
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
    int steps = highest - lowest > max(0.04, highest * 0.1) ? 2 : 0;
    vec4 close = middle, wide = vec4(0);
    for (int i = 0; i < steps; ++i) {
        float reach = i == 0 ? 0.1667 : 0.5;
        vec4 both = 0.5 * (texture(colors, point - along * reach) + texture(colors, point + along * reach));
        wide += 0.5 * both;
        if (i == 0) close = both;
    }
    float blended = Brightness(wide);
    pixel = steps == 0 || blended < lowest || blended > highest ? close : wide;
})";
}  // namespace

PicturePass::PicturePass(std::string name, std::string_view fragment) : shader_(std::move(name), pictureVertices, fragment)
{
    // The long side runs from (3, -1) to (-1, 3) through (1, 1), the upper right corner of the
    // picture, so nothing is left uncovered.
    const Vector2 corners[] = {{-1, -1}, {3, -1}, {-1, 3}};  // one triangle over everything
    const std::uint32_t indices[] = {0, 1, 2};
    corners_.SetVertices<Vector2>(corners);
    corners_.SetIndices(indices);
}

Shader& PicturePass::Use()
{
    shader_.Use();
    return shader_;
}

// Eight samples at 6 pixels first tell whether another solid is near and how wide the line is; a
// green value of 0.25 means 4 pixels. Then 14 turns of 0.4488 make a full circle. Each adds 0.3 if
// the outer sample shows another solid and 0.2 for the inner one, so two turns with both already
// give full ink.
PicturePass MakeLinePass() { return {"lines", lineFragment}; }
PicturePass MakeSmoothPass() { return {"smooth", smoothFragment}; }

}  // namespace Engine
