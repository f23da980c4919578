#pragma once
#include "engine/graphics/device/shader.h"
#include "engine/graphics/solids/solid.h"

#include <map>

namespace Engine {

// One shader for each way a solid can look, so that none pays for what it doesn't show. They write the color, and the marks from which the
// lines are drawn.
class SolidShaders {
public:
    // Drawn in this order, so that pixels covered by other solids need no shading.
    enum class Place { Front, Floor /* with shadows on it */, Sky };
    using Look = std::pair<Place, Pattern>;
    static Look LookOf(const Solid& solid)
    {
        if (solid.isLit) return {solid.receivesShadow ? Place::Floor : Place::Front, solid.pattern};
        return {solid.pattern == Pattern::Fade ? Place::Sky : Place::Front, solid.pattern};
    }
    Shader& Find(Look look);

private:
    std::map<Look, Shader> shaders_;
};

Shader MakeShadowShader();  // depth only

}  // namespace Engine
