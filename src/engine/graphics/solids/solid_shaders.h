#pragma once
#include "engine/graphics/device/shader.h"
#include "engine/graphics/solids/solid.h"

#include <map>

namespace Engine {

// One shader for each way in which a solid can look, so that none pays for what it doesn't show. They write the color, and the marks from
// which lines are drawn.
class SolidShaders {
public:
    using Look = std::pair<Pattern, bool>;  // with shadows on it
    static Look LookOf(const Solid& solid) { return {solid.pattern, solid.isLit && solid.receivesShadow}; }
    Shader& Find(Look look);

private:
    std::map<Look, Shader> shaders_;
};

Shader MakeShadowShader();  // depth only

}  // namespace Engine
