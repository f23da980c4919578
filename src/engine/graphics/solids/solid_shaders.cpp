/*
 * Builds the shaders that draw solids, one for each pair of place and pattern, and the one that
 * renders depth for shadows. Find turns the pattern into a preprocessor definition, puts it in
 * front of the shared fragment source and keeps the resulting shader for later calls. The
 * definition selects which Look() gets compiled, and where it has an expression, that becomes the
 * formula for the second color. The expressions use locals and helpers of the fragment source,
 * such as p, n, size and Square, so renaming one there means changing the strings in DefinitionOf
 * too.
 */
#include "engine/graphics/solids/solid_shaders.h"

#include <fmt/format.h>

namespace Engine {

namespace {
// The three rows are those of an affine matrix to world space. In `style`, x is the solid's
// number, y the width of its line, z is above 0 if it is lit, and w is the size of the pattern.
// The squared lengths of the matrix's columns are the squared scales, so dividing the normal by
// them before applying the matrix leaves the inverse scale: with a scale of 2 along x, a normal's
// x of 1 becomes 1 / 4 * 2 = 0.5.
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
uniform vec3 toSun;
uniform float pixelsPerMetre;  // at a distance of 1 metre
out vec3 ownPosition;
out vec3 ownNormal;
out vec3 worldNormal;
out float facesSun;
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
    ownNormal = normal;
    vec3 squaredScale = row0.xyz * row0.xyz + row1.xyz * row1.xyz + row2.xyz * row2.xyz;
    vec3 upright = normal / max(squaredScale, 1e-12);  // so that it stays perpendicular to a stretched surface
    worldNormal = vec3(dot(row0.xyz, upright), dot(row1.xyz, upright), dot(row2.xyz, upright));
    facesSun = dot(normalize(worldNormal), toSun);
    gl_Position = toClip * vec4(world, 1);
    shadowPoint = (toShadow * vec4(world, 1)).xyz * 0.5 + 0.5;
    lineWidth = style.y * pixelsPerMetre / gl_Position.w;
    firstColor = color;
    otherColor = secondColor;
    material = style;
})";

constexpr auto solidFragment = R"(
in vec3 ownPosition;
in vec3 ownNormal;
in vec3 worldNormal;
in float facesSun;
in vec3 shadowPoint;
flat in vec4 firstColor;
flat in vec4 otherColor;
flat in vec4 material;
in float lineWidth;
uniform sampler2DShadow shadows;
uniform vec3 toSun;
uniform vec2 darkness;  // x: of the side that faces away from the sun; y: of cast shadows
uniform vec4 ambient;
layout(location = 0) out vec4 pixel;
layout(location = 1) out uint marks;  // the solid's number << 8 | the width of its line, of which 255 means 16 pixels

// The covered share of a pixel: 0.5 where `inside` is 0. `width` is how much `inside` changes within a pixel.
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
        float seen = max(wide[i], thread);  // a thread thinner than a pixel gets paler instead
        cover[i] = Cover(seen * 0.5 - fromThread, wide[i]) * thread / seen;
    }
    return vec4(firstColor.rgb, firstColor.a * max(cover.x, cover.y));
}
#elif defined(FOOTBALL)
// A ball of 12 pentagons and 20 hexagons. Each direction from the centre shows the face whose plane it meets first.
vec4 Look()
{
    const float g = 1.618034;
    vec3 a = abs(normalize(ownPosition));
    float five = max(max(dot(a, vec3(0, 1, g)), dot(a, vec3(g, 0, 1))), dot(a, vec3(1, g, 0))) / sqrt(1.0 + g * g);
    float six = max(max(dot(a, vec3(1)), dot(a, vec3(0, g, 1.0 / g))), max(dot(a, vec3(1.0 / g, 0, g)), dot(a, vec3(g, 1.0 / g, 0))));
    float inside = five / 2.32744 - six / sqrt(3.0) / 2.26728;
    return mix(firstColor, otherColor, Cover(inside, fwidth(inside)));
}
#elif defined(INSIDE) || defined(SHARE)
float Wave(float along) { return abs(fract(along) - 0.5) * 2.0 - 0.5; }  // above 0 within 0.25 of each whole number

// The position on the cloth, projected onto the coordinate plane that the cloth roughly faces.
vec2 Cloth()
{
    vec3 facing = abs(ownNormal);
    return facing.x > 0.72 ? ownPosition.zy : facing.y > 0.85 ? ownPosition.xz : ownPosition.xy;
}

// The position on the cloth within its square of the pattern, from -1 to 1. Every other row is shifted by half a square.
vec2 Square(float size)
{
    vec2 place = Cloth() / size;
    place.x += mod(floor(place.y), 2.0) * 0.5;
    return fract(place) * 2.0 - 1.0;
}

float Heart(vec2 place)
{
    place = place * 1.5 + vec2(0, 0.25);
    place.y -= 0.8 * sqrt(abs(place.x));
    return 1.0 - dot(place, place);
}

float Star(vec2 place)
{
    const float fifth = 1.256637;
    float turn = abs(mod(atan(place.x, place.y) + fifth * 0.5, fifth) - fifth * 0.5);
    return 0.36 - length(place) * dot(vec2(cos(turn), sin(turn)), vec2(0.45, 0.89));
}

float Spots(vec3 place)
{
    return sin(place.x * 5.0 + 2.0 * sin(place.y * 3.1)) + sin(place.y * 5.7 + 2.0 * sin(place.z * 2.7 + place.x * 2.3)) - 0.45;
}

float Shine(float light) { return max(light - 0.9, 0.045 - abs(light - 0.72)); }

vec4 Look()
{
    vec3 p = ownPosition, n = normalize(worldNormal);
    float size = material.w;
#if defined(INSIDE)
    float inside = INSIDE, share = Cover(inside, min(fwidth(inside), 0.5));  // a greater change is a jump between squares
#else
    float share = SHARE;
#endif
    return mix(firstColor, otherColor, share);
}
#else
vec4 Look() { return firstColor; }
#endif

// Takes two samples along one diagonal. The neighbours of a pixel use the other diagonal, so that it looks as smooth as four samples.
float Shadow()
{
#if defined(SHADOWS)
    vec3 side = vec3(vec2(0.7) / vec2(textureSize(shadows, 0)), 0), place = shadowPoint - vec3(0, 0, 0.002);
    if (mod(gl_FragCoord.x + gl_FragCoord.y, 2.0) < 1.0) side.y = -side.y;
    float reached = texture(shadows, place - side) + texture(shadows, place + side);
    vec2 edge = abs(shadowPoint.xy - 0.5);
    return max(edge.x, edge.y) < 0.5 ? darkness.y * (1.0 - reached / 2.0) : 0.0;
#else
    return 0.0;
#endif
}

void main()
{
    pixel = Look();
    if (material.z > 0.0) {
        float lit = smoothstep(-0.05, 0.25, facesSun);
        pixel.rgb *= (1.0 - max(darkness.x * (1.0 - lit), Shadow())) * ambient.rgb;
    }
    marks = uint(material.x) << 8 | uint(min(lineWidth / 16.0, 1.0) * 255.0 + 0.5);
})";

// Keeps the attribute locations of solidVertex and leaves out what depth doesn't need, so that the
// same vertex layout can serve both.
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

// INSIDE is above 0 where the second color is.
std::string_view DefinitionOf(Pattern pattern)
{
    // Each string follows "#define ", so it is a macro name with an optional body. The body of
    // INSIDE or SHARE stands unbracketed as the initializer of a variable, so a comma outside
    // parentheses would end it early.
    switch (pattern) {
    case Pattern::Plain:
        return "PLAIN";
    case Pattern::Stripes:
        return "STRIPES";
    case Pattern::Net:
        return "NET";
    case Pattern::Football:
        return "FOOTBALL";
    // Each bar is `size` wide. With 0.1, the second color covers p.x from -0.05 to 0.05 and the
    // first one from there to 0.15.
    case Pattern::Bars:
        return "INSIDE Wave(p.x / size * 0.5)";
    case Pattern::Hoops:
        return "INSIDE Wave(p.y / size * 0.5)";
    // Hoops whose height shifts by up to half of `size`, back and forth once every 2 * size across
    // the cloth.
    case Pattern::Zigzag:
        return "INSIDE Wave((p.y + abs(fract(Cloth().x / size * 0.5) - 0.5) * size) / size * 0.5)";
    // The product is above 0 where both waves have the same sign, which makes a checkerboard: -0.5
    // * -0.5 = 0.25 shows the second color, 0.5 * -0.5 = -0.25 the first.
    case Pattern::Checks:
        return "INSIDE Wave(Cloth().x / size * 0.5) * Wave(Cloth().y / size * 0.5)";
    // The two steps add up to 0, 1 or 2, so the share of the second color is 0, 0.5 where only one
    // band passes, or 1 where they cross.
    case Pattern::Tartan:
        return "SHARE (step(0.0, Wave(p.x / size * 0.5)) + step(0.0, Wave(p.y / size * 0.5))) * 0.5";
    case Pattern::Dots:
        return "INSIDE 0.55 - length(Square(size))";
    case Pattern::Hearts:
        return "INSIDE Heart(Square(size))";
    case Pattern::Stars:
        return "INSIDE Star(Square(size))";
    case Pattern::Spots:
        return "INSIDE Spots(p / size)";
    case Pattern::Halves:
        return "INSIDE p.x";
    case Pattern::Band:
        return "INSIDE size * 0.5 - abs(p.y)";
    // The factor 0.7 is about 1 / sqrt(2), which turns p.x + p.y into the distance from the
    // diagonal, so the sash is about `size` wide.
    case Pattern::Sash:
        return "INSIDE size * 0.5 - abs(p.x + p.y) * 0.7";
    // The edge swings between -0.75 and 0.75 times `size`, with the second color below it.
    case Pattern::Flames:
        return "INSIDE (abs(fract(Cloth().x / size) - 0.5) * 3.0 - 0.75) * size - p.y";
    // Only the second color is left from half of `size` below the middle, and only the first from
    // half of it above.
    case Pattern::Fade:
        return "SHARE smoothstep(-0.5, 0.5, -p.y / size)";
    case Pattern::Gloss:
        return "INSIDE Shine(dot(n, toSun) + (p.y - p.x) / size)";
    }
    // Reached only by a value outside the enumerators above; the solid then shows its first color
    // alone.
    return "PLAIN";
}
}  // namespace

// The reference stays valid while other looks are added, because a std::map doesn't move its
// elements.
Shader& SolidShaders::Find(Look look)
{
    auto found = shaders_.find(look);
    if (found != shaders_.end()) return found->second;
    // The definitions must come before the source that tests them. A floor with dots gets "#define
    // INSIDE 0.55 - length(Square(size))" and then "#define SHADOWS"; other places leave out the
    // second, and Shadow() returns 0.
    auto fragment = fmt::format("#define {}\n{}", DefinitionOf(look.second), look.first == Place::Floor ? "#define SHADOWS\n" : "");
    return shaders_.emplace(look, Shader("solid", solidVertex, fragment + solidFragment)).first->second;
}

// The fragment stage has no outputs, so drawing with it changes depth alone.
Shader MakeShadowShader() { return {"shadow", shadowVertex, "void main() {}"}; }

}  // namespace Engine
