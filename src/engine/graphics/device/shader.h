// A program for the graphics card, made from a vertex and a fragment shader in GLSL 3.30 (without the #version line).
#pragma once
#include "engine/graphics/device/resource.h"
#include "engine/values/color.h"
#include "engine/values/vector.h"

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

class Shader {
public:
    // Throws std::logic_error with `name` and the compiler's message.
    Shader(std::string name, std::string_view vertex, std::string_view fragment);

    void Use() const;
    // The shader must be in use. Unknown names are ignored, since the compiler drops uniforms that have no effect.
    void Set(std::string_view uniform, int value);  // or the unit of a texture
    void Set(std::string_view uniform, float value);
    void Set(std::string_view uniform, Vector2 value);
    void Set(std::string_view uniform, Vector3 value);
    void Set(std::string_view uniform, Vector4 value);
    void Set(std::string_view uniform, Color value);
    void Set(std::string_view uniform, const Matrix4& value);

private:
    int Place(std::string_view uniform);

    std::string name_;
    GraphicsName<DeleteProgram> program_;
    std::vector<std::pair<std::string, int>> places_;
};

}  // namespace Engine
