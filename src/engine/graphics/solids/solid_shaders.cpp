#include "engine/graphics/solids/solid_shaders.h"

namespace Engine {

namespace {
constexpr auto solidVertex = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 row0;
layout(location = 3) in vec4 row1;
layout(location = 4) in vec4 row2;
layout(location = 5) in vec4 color;
layout(location = 6) in vec4 secondColor;
layout(location = 7) in vec4 style;
uniform mat4 toClip;
uniform mat4 toShadow;
uniform float pixelsPerMetre;  // at a distance of one
out vec3 ownPosition;
out vec3 worldNormal;
out vec3 shadowPoint;
flat out vec4 firstColor;
flat out vec4 otherColor;
flat out vec4 material;
out float lineWidth;
void main()
{
    vec4 place = vec4(position, 1);
    vec3 world = vec3(dot(row0, place), dot(row1, place), dot(row2, place));
    ownPosition = position;
    worldNormal = vec3(dot(row0.xyz, normal), dot(row1.xyz, normal), dot(row2.xyz, normal));
    gl_Position = toClip * vec4(world, 1);
    shadowPoint = (toShadow * vec4(world, 1)).xyz * 0.5 + 0.5;
    lineWidth = style.y * pixelsPerMetre / gl_Position.w;
    firstColor = color;
    otherColor = secondColor;
    material = style;
})";

constexpr auto solidFragment = R"(
in vec3 ownPosition;
in vec3 worldNormal;
in vec3 shadowPoint;
flat in vec4 firstColor;
flat in vec4 otherColor;
flat in vec4 material;
in float lineWidth;
uniform sampler2DShadow shadows;
uniform vec3 toSun;
uniform vec2 darkness;  // of the shaded side, of shadows
uniform vec4 ambient;
layout(location = 0) out vec4 pixel;
layout(location = 1) out vec4 marks;

float Steps(float value, float width) { return clamp(value / max(width, 1e-5) + 0.5, 0.0, 1.0); }

// Share of the second colour; on a stripe's edge the pixel takes a part of both.
float Stripe(float along)
{
    float wave = abs(fract(along / (2.0 * material.w)) - 0.5) * 2.0 * material.w - 0.5 * material.w;
    return Steps(wave, fwidth(along));
}

float Thread(vec2 place)
{
    vec2 wide = fwidth(place);
    vec2 gap = abs(fract(place / material.w) - 0.5) * material.w;
    vec2 cover = clamp((gap - 0.5 * material.w + 0.012) / max(wide, vec2(1e-5)) + 0.5, 0.0, 1.0);
    cover = mix(cover, vec2(0.024 / material.w), clamp(wide / material.w * 2.0 - 0.5, 0.0, 1.0));
    return max(cover.x, cover.y);
}

// The faces of a ball of 12 pentagons and 20 hexagons; one is seen where its plane cuts deepest.
float Pentagon(vec3 direction)
{
    const float g = 1.618034;
    vec3 a = abs(normalize(direction));
    float five = max(max(dot(a, vec3(0, 1, g)), dot(a, vec3(g, 0, 1))), dot(a, vec3(1, g, 0))) / sqrt(1.0 + g * g);
    float six = max(dot(a, vec3(1)), max(max(dot(a, vec3(0, g, 1.0 / g)), dot(a, vec3(1.0 / g, 0, g))), dot(a, vec3(g, 1.0 / g, 0)))) / sqrt(3.0);
    float inside = five / 2.32744 - six / 2.26728;
    return Steps(inside, fwidth(inside));
}

void main()
{
    vec4 color = firstColor;
    int pattern = int(abs(material.z) - 0.5);
    if (pattern == 1) color = mix(color, otherColor, Stripe(ownPosition.z));
    else if (pattern == 2) color.a *= Thread(ownPosition.xz);
    else if (pattern == 3) color = mix(color, otherColor, Pentagon(ownPosition));
    if (material.z > 0.0) {
        float facing = dot(normalize(worldNormal), toSun);
        float lit = smoothstep(-0.05, 0.25, facing);
        float reached = texture(shadows, vec3(shadowPoint.xy, shadowPoint.z - 0.002));
        vec2 edge = abs(shadowPoint.xy - 0.5);
        if (max(edge.x, edge.y) > 0.5) reached = 1.0;
        color.rgb *= 1.0 - max(darkness.x * (1.0 - lit), darkness.y * (1.0 - reached) * lit);
        color.rgb *= ambient.rgb;
    }
    pixel = color;
    marks = vec4(material.x, lineWidth / 16.0, 0, 1);
})";

constexpr auto shadowVertex = R"(
layout(location = 0) in vec3 position;
layout(location = 2) in vec4 row0;
layout(location = 3) in vec4 row1;
layout(location = 4) in vec4 row2;
uniform mat4 toClip;
void main()
{
    vec4 place = vec4(position, 1);
    gl_Position = toClip * vec4(dot(row0, place), dot(row1, place), dot(row2, place), 1);
})";
}  // namespace

Shader MakeSolidShader() { return {"solid", solidVertex, solidFragment}; }
Shader MakeShadowShader() { return {"shadow", shadowVertex, "void main() {}"}; }

}  // namespace Engine
