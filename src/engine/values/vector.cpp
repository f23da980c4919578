/*
 * Converts between angles and quaternions, and builds a rotation from a direction to look in.
 * FromEuler and ToEuler must keep the same order of turns, or a round trip would give another
 * rotation.
 */
#include "engine/values/vector.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include <cmath>

namespace Engine {

Rotation FromEuler(Vector3 degrees)
{
    Vector3 half = glm::radians(degrees) * 0.5f;
    Rotation x(std::cos(half.x), std::sin(half.x), 0, 0);
    Rotation y(std::cos(half.y), 0, std::sin(half.y), 0);
    Rotation z(std::cos(half.z), 0, 0, std::sin(half.z));
    return y * x * z;
}

Vector3 ToEuler(Rotation rotation)
{
    auto matrix = glm::mat3_cast(rotation);
    // Rounding can push this element slightly past 1, for which asin would return NaN.
    float sine = glm::clamp(-matrix[2][1], -1.0f, 1.0f);
    Vector3 radians;
    radians.x = std::asin(sine);
    if (std::abs(sine) < 0.99999f) {
        radians.y = std::atan2(matrix[2][0], matrix[2][2]);
        radians.z = std::atan2(matrix[0][1], matrix[1][1]);
    } else {  // looking straight up or down: the other two angles turn about the same axis
        radians.y = std::atan2(-matrix[0][2], matrix[0][0]);
        radians.z = 0;
    }
    // Brings negative angles into the range: -90 becomes 270.
    return glm::mod(glm::degrees(radians) + 360.0f, 360.0f);
}

Rotation LookRotation(Vector3 forward, Vector3 up)
{
    if (glm::length(forward) <= 1e-5f) return noRotation;
    Vector3 z = glm::normalize(forward);
    Vector3 x = glm::cross(up, z);
    // `up` was parallel to `forward`, so another vector has to stand in. Looking straight up, this
    // is (0, 0, -1), which keeps x at (1, 0, 0).
    if (glm::length(x) <= 1e-5f) x = glm::cross(std::abs(z.y) < 0.9f ? Vector3(0, 1, 0) : Vector3(0, 0, -z.y), z);
    x = glm::normalize(x);
    return glm::normalize(glm::quat_cast(glm::mat3(x, glm::cross(z, x), z)));
}

}  // namespace Engine
