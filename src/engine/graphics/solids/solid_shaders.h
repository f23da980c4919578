#pragma once
#include "engine/graphics/device/shader.h"

namespace Engine {

Shader MakeSolidShader();   // colour, and the marks from which lines are drawn
Shader MakeShadowShader();  // depth only

}  // namespace Engine
