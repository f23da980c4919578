// The light of a scene, which shines along its object's forward axis. Of several one counts; without any everything is lit evenly.
#pragma once
#include "engine/graphics/listed.h"
#include "engine/values/color.h"
#include "engine/values/vector.h"

namespace Engine {

class Sun final : public Listed<Sun> {
public:
    float shade = 0.16f;        // how much darker the side is that it doesn't reach
    float shadow = 0.24f;       // how much darker shadows are
    float shadowRange = 16;     // metres around its object within which there are shadows
    Color ambient{1, 1, 1, 1};  // multiplies all colours where it stands: on its stage, or outside of all

    FIELDS(Sun, shade, shadow, shadowRange, ambient)

    Matrix4 ToShadowMap() const;  // from the world
};

}  // namespace Engine
