// Vectors and rotations. Axes: x right, y up, z forward (left-handed). Angles are in degrees; a positive turn about y takes +z towards +x.
#pragma once
#include "engine/description/fields.h"

#include <glm/ext/vector_float2.hpp>
#include <glm/ext/vector_float3.hpp>
#include <glm/ext/vector_float4.hpp>
#include <glm/gtc/quaternion.hpp>

namespace Engine {

using Vector2 = glm::vec2;
using Vector3 = glm::vec3;
using Vector4 = glm::vec4;
using Matrix4 = glm::mat4;
using Rotation = glm::quat;

inline constexpr Rotation noRotation{1, 0, 0, 0};

// Turns about z, then x, then y.
Rotation FromEuler(Vector3 degrees);
Vector3 ToEuler(Rotation rotation);                              // each in [0, 360)
Rotation LookRotation(Vector3 forward, Vector3 up = {0, 1, 0});  // noRotation for a zero vector

template <> struct FieldList<Vector2> {
    static constexpr auto Fields() { return std::tuple{MakeField("x", &Vector2::x), MakeField("y", &Vector2::y)}; }
};
template <> struct FieldList<Vector3> {
    static constexpr auto Fields()
    {
        return std::tuple{MakeField("x", &Vector3::x), MakeField("y", &Vector3::y), MakeField("z", &Vector3::z)};
    }
};
template <> struct FieldList<Vector4> {
    static constexpr auto Fields()
    {
        return std::tuple{MakeField("x", &Vector4::x), MakeField("y", &Vector4::y), MakeField("z", &Vector4::z),
                          MakeField("w", &Vector4::w)};
    }
};
template <> struct FieldList<Rotation> {
    static constexpr auto Fields()
    {
        return std::tuple{MakeField("x", &Rotation::x), MakeField("y", &Rotation::y), MakeField("z", &Rotation::z),
                          MakeField("w", &Rotation::w)};
    }
};

}  // namespace Engine
