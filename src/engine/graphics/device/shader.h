// A program for the graphics card, made from a vertex and a fragment part in GLSL 3.30 (without the version line).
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
    // Raises std::logic_error with the compiler's words; `name` is for them.
    Shader(std::string name, std::string_view vertex, std::string_view fragment);

    void Use() const;
    // Of the program in use. An unknown name is ignored: the compiler drops what has no effect.
    void Set(std::string_view uniform, int value);  // also: the unit of a texture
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
