/*
 * Compiles and links a pair of GLSL sources into a program and sets its uniforms by name. The
 * constructor does all the building and throws on failure, so a constructed Shader is linked.
 * Afterwards Use selects the program, and the Set methods look up the location through Place and
 * write to the program in use.
 */
#include "engine/graphics/device/shader.h"

#include <epoxy/gl.h>
#include <fmt/format.h>
#include <glm/gtc/type_ptr.hpp>

#include <algorithm>
#include <stdexcept>

namespace Engine {

namespace {
void Attach(unsigned program, GLenum kind, std::string_view source, const std::string& name)
{
    unsigned part = glCreateShader(kind);
    // The second line restarts the line count, so that compiler messages refer to lines of
    // `source` and not of this heading.
    std::string_view head = "#version 330 core\n#line 1\n";
    const char* texts[] = {head.data(), source.data()};
    // Lengths are passed because a string_view need not end with a zero.
    int lengths[] = {static_cast<int>(head.size()), static_cast<int>(source.size())};
    glShaderSource(part, 2, texts, lengths);
    glCompileShader(part);
    int compiled = 0;
    glGetShaderiv(part, GL_COMPILE_STATUS, &compiled);
    if (!compiled) {
        char words[4096] = "";
        glGetShaderInfoLog(part, sizeof words, nullptr, words);
        // The program's owner does not know this part yet, so it must be deleted before throwing.
        glDeleteShader(part);
        throw std::logic_error(fmt::format("shader {}: {}", name, words));
    }
    glAttachShader(program, part);
    glDeleteShader(part);  // it lives as long as the program
}
}  // namespace

Shader::Shader(std::string name, std::string_view vertex, std::string_view fragment) : name_(std::move(name)), program_(glCreateProgram())
{
    // `name` has been moved from, so name_ is used. If anything below throws, program_ is already
    // constructed and deletes the program.
    Attach(program_, GL_VERTEX_SHADER, vertex, name_);
    Attach(program_, GL_FRAGMENT_SHADER, fragment, name_);
    glLinkProgram(program_);
    int linked = 0;
    glGetProgramiv(program_, GL_LINK_STATUS, &linked);
    if (linked) return;
    char words[4096] = "";
    glGetProgramInfoLog(program_, sizeof words, nullptr, words);
    throw std::logic_error(fmt::format("shader {}: {}", name_, words));
}

void Shader::Use() const { glUseProgram(program_); }

// Asks OpenGL once for each name and remembers the answer. A missing uniform is remembered too, as
// -1, which the glUniform calls silently ignore.
int Shader::Place(std::string_view uniform)
{
    auto known = std::ranges::find(places_, uniform, &std::pair<std::string, int>::first);
    if (known != places_.end()) return known->second;
    // The copy provides the terminating zero that glGetUniformLocation needs.
    std::string name(uniform);
    return places_.emplace_back(name, glGetUniformLocation(program_, name.c_str())).second;
}

void Shader::Set(std::string_view uniform, int value) { glUniform1i(Place(uniform), value); }
void Shader::Set(std::string_view uniform, float value) { glUniform1f(Place(uniform), value); }
void Shader::Set(std::string_view uniform, Vector2 value) { glUniform2f(Place(uniform), value.x, value.y); }
void Shader::Set(std::string_view uniform, Vector3 value) { glUniform3f(Place(uniform), value.x, value.y, value.z); }
void Shader::Set(std::string_view uniform, Vector4 value) { glUniform4f(Place(uniform), value.x, value.y, value.z, value.w); }
void Shader::Set(std::string_view uniform, Color value) { Set(uniform, Vector4(value.r, value.g, value.b, value.a)); }
// GLM stores matrices column by column, as OpenGL expects, so nothing is transposed.
void Shader::Set(std::string_view uniform, const Matrix4& value) { glUniformMatrix4fv(Place(uniform), 1, GL_FALSE, glm::value_ptr(value)); }

}  // namespace Engine
