#include "engine/graphics/passes/picture_pass.h"

namespace Engine {

namespace {
constexpr auto vertexPart = R"(
layout(location = 0) in vec2 corner;
out vec2 point;
void main()
{
    point = corner * 0.5 + 0.5;
    gl_Position = vec4(corner, 0, 1);
})";

// A pixel is as dark as the share of a circle around it, as wide as the line, that shows another solid.
constexpr auto lineFragment = R"(
in vec2 point;
uniform sampler2D colors;
uniform sampler2D marks;  // red: a number for each solid; green: the width of its line, in sixteenths of a pixel
uniform vec2 pixelSize;
uniform vec4 ink;
out vec4 pixel;

const float widest = 6.0;
vec2 Direction(float turn) { return vec2(cos(turn), sin(turn)); }

void main()
{
    pixel = texture(colors, point);
    vec2 own = texture(marks, point).rg;
    float width = own.g;
    bool isEdge = false;
    for (int i = 0; i < 8; ++i) {
        vec2 other = texture(marks, point + Direction(float(i) * 0.7854) * widest * pixelSize).rg;
        width = max(width, other.g);
        isEdge = isEdge || other.r != own.r;
    }
    if (!isEdge || width == 0.0) return;
    float radius = min(width * 16.0, widest);
    float cover = 0.0;
    for (int i = 0; i < 16; ++i) {
        vec2 other = texture(marks, point + Direction(float(i) * 0.3927) * radius * pixelSize).rg;
        if (other.r != own.r && max(other.g, own.g) > 0.0) cover += 1.0;
    }
    for (int i = 0; i < 6; ++i) {
        vec2 other = texture(marks, point + Direction(float(i) * 1.0472 + 0.2) * radius * 0.5 * pixelSize).rg;
        if (other.r != own.r && max(other.g, own.g) > 0.0) cover += 1.5;
    }
    pixel = mix(pixel, ink, clamp(cover / 4.0, 0.0, 1.0));
})";

constexpr auto smoothFragment = R"(
in vec2 point;
uniform sampler2D colors;
uniform vec2 pixelSize;
out vec4 pixel;

float Brightness(vec4 color) { return dot(color.rgb, vec3(0.3, 0.59, 0.11)); }

void main()
{
    vec4 middle = texture(colors, point);
    float here = Brightness(middle);
    float northWest = Brightness(texture(colors, point + vec2(-0.5, 0.5) * pixelSize * 1.5));
    float northEast = Brightness(texture(colors, point + vec2(0.5, 0.5) * pixelSize * 1.5));
    float southWest = Brightness(texture(colors, point + vec2(-0.5, -0.5) * pixelSize * 1.5));
    float southEast = Brightness(texture(colors, point + vec2(0.5, -0.5) * pixelSize * 1.5));
    float lowest = min(here, min(min(northWest, northEast), min(southWest, southEast)));
    float highest = max(here, max(max(northWest, northEast), max(southWest, southEast)));
    pixel = middle;
    if (highest - lowest < max(0.04, highest * 0.1)) return;

    // Along the edge: across the direction in which the brightness changes.
    vec2 along = vec2(southWest + southEast - northWest - northEast, northWest + southWest - northEast - southEast);
    float smallest = 1.0 / (min(abs(along.x), abs(along.y)) + 0.02);
    along = clamp(along * smallest, -6.0, 6.0) * pixelSize;
    vec4 close = 0.5 * (texture(colors, point - along / 6.0) + texture(colors, point + along / 6.0));
    vec4 wide = 0.5 * close + 0.25 * (texture(colors, point - along * 0.5) + texture(colors, point + along * 0.5));
    float blended = Brightness(wide);
    pixel = blended < lowest || blended > highest ? close : wide;
})";
}  // namespace

PicturePass::PicturePass(std::string name, std::string_view fragment) : shader_(std::move(name), vertexPart, fragment)
{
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

PicturePass MakeLinePass() { return {"lines", lineFragment}; }
PicturePass MakeSmoothPass() { return {"smooth", smoothFragment}; }

}  // namespace Engine
