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

// Half covered at 0; `width` is what a pixel spans.
float Cover(float inside, float width) { return clamp(inside / max(width, 1e-5) + 0.5, 0.0, 1.0); }

#if defined(STRIPES)
vec4 Look()
{
    float size = material.w, wave = abs(fract(ownPosition.z / (2.0 * size)) - 0.5) * 2.0 * size - 0.5 * size;
    return mix(firstColor, otherColor, Cover(wave, fwidth(ownPosition.z)));
}
#elif defined(NET)
vec4 Look()
{
    const float thread = 0.024;
    float size = material.w;
    vec2 place = ownPosition.xz, wide = fwidth(place);
    vec2 cover = vec2(0);
    for (int i = 0; i < 2; ++i) {
        float fromThread = (0.5 - abs(fract(place[i] / size) - 0.5)) * size;
        float seen = max(wide[i], thread);  // thinner than a pixel: paler instead
        cover[i] = Cover(seen * 0.5 - fromThread, wide[i]) * thread / seen;
    }
    return vec4(firstColor.rgb, firstColor.a * max(cover.x, cover.y));
}
#elif defined(FOOTBALL)
// A ball of 12 pentagons and 20 hexagons; a face is seen where its plane cuts deepest.
vec4 Look()
{
    const float g = 1.618034;
    vec3 a = abs(normalize(ownPosition));
    float five = max(max(dot(a, vec3(0, 1, g)), dot(a, vec3(g, 0, 1))), dot(a, vec3(1, g, 0))) / sqrt(1.0 + g * g);
    float six = max(max(dot(a, vec3(1)), dot(a, vec3(0, g, 1.0 / g))), max(dot(a, vec3(1.0 / g, 0, g)), dot(a, vec3(g, 1.0 / g, 0))));
    float inside = five / 2.32744 - six / sqrt(3.0) / 2.26728;
    return mix(firstColor, otherColor, Cover(inside, fwidth(inside)));
}
#else
vec4 Look() { return firstColor; }
#endif

float Shadow()
{
#if defined(SHADOWS)
    vec2 texel = vec2(0.7) / vec2(textureSize(shadows, 0));
    float reached = 0.0;
    for (int i = 0; i < 4; ++i)
        reached += texture(shadows, shadowPoint + vec3(texel * vec2(i % 2 * 2 - 1, i / 2 * 2 - 1), -0.002));
    vec2 edge = abs(shadowPoint.xy - 0.5);
    return max(edge.x, edge.y) < 0.5 ? darkness.y * (1.0 - reached / 4.0) : 0.0;
#else
    return 0.0;
#endif
}

void main()
{
    pixel = Look();
    if (material.z > 0.0) {
        float lit = smoothstep(-0.05, 0.25, dot(normalize(worldNormal), toSun));
        pixel.rgb *= (1.0 - max(darkness.x * (1.0 - lit), Shadow())) * ambient.rgb;
    }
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

Shader& SolidShaders::Find(Look look)
{
    auto found = shaders_.find(look);
    if (found != shaders_.end()) return found->second;
    std::string fragment;
    switch (look.second) {
    case Pattern::Plain:
        break;
    case Pattern::Stripes:
        fragment = "#define STRIPES\n";
        break;
    case Pattern::Net:
        fragment = "#define NET\n";
        break;
    case Pattern::Football:
        fragment = "#define FOOTBALL\n";
        break;
    }
    if (look.first) fragment += "#define SHADOWS\n";
    return shaders_.emplace(look, Shader("solid", solidVertex, fragment + solidFragment)).first->second;
}

Shader MakeShadowShader() { return {"shadow", shadowVertex, "void main() {}"}; }

}  // namespace Engine
