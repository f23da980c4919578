#pragma once
#include "engine/graphics/device/shader.h"
#include "engine/graphics/solids/solid.h"

#include <map>

namespace Engine {

// One shader for each way in which a solid can look, so that none pays for what it doesn't show. They write the color, and the marks from
// which lines are drawn.
class SolidShaders {
public:
    // Whether there are shadows on it comes first: such solids are floors, of which little is seen once all others are drawn.
    using Look = std::pair<bool, Pattern>;
    static Look LookOf(const Solid& solid) { return {solid.isLit && solid.receivesShadow, solid.pattern}; }
    Shader& Find(Look look);

private:
    std::map<Look, Shader> shaders_;
};

Shader MakeShadowShader();  // depth only

}  // namespace Engine
