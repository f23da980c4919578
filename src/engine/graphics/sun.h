// The light of its stage or, if it is on none, of everything outside all stages. It shines along its object's forward axis. Of several in
// one place, only one shines. A place without any is lit like another one, but without shadows, or evenly if there is no sun at all.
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
    Color ambient{1, 1, 1, 1};  // multiplies all colors

    FIELDS(Sun, shade, shadow, shadowRange, ambient)

    Matrix4 ToShadowMap() const;  // from world space
};

}  // namespace Engine
