// The light of a scene, which shines along its object's forward axis. Of several, only one shines; without any, everything is lit evenly.
#pragma once
#include "engine/graphics/listed.h"
#include "engine/values/color.h"
#include "engine/values/vector.h"

namespace Engine {

class Sun final : public Listed<Sun> {
public:
    float shade = 0.16f;        // how much darker the unlit side is
    float shadow = 0.24f;       // how much darker shadows are
    float shadowRange = 16;     // metres around its object in which there are shadows
    Color ambient{1, 1, 1, 1};  // multiplies all colors on its stage or, if it is on none, outside all stages

    FIELDS(Sun, shade, shadow, shadowRange, ambient)

    Matrix4 ToShadowMap() const;  // from world space
};

}  // namespace Engine
