// Vectors and rotations. Frame: x right, y up, z forward (left-handed); angles in degrees, a turn by +a about up takes +z towards +x.
#pragma once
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
Vector3 ToEuler(Rotation rotation);                              // each from 0 up to 360
Rotation LookRotation(Vector3 forward, Vector3 up = {0, 1, 0});  // none for a zero vector

}  // namespace Engine
