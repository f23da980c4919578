// Owns an OpenGL object, known by its number. Without a drawing context there is nothing to delete, since its objects ended with it.
#pragma once
#include <utility>

namespace Engine {

bool HasDrawingContext();
void DeleteTexture(unsigned name);
void DeleteSampler(unsigned name);
void DeleteBuffer(unsigned name);
void DeleteVertexArray(unsigned name);
void DeleteFramebuffer(unsigned name);
void DeleteRenderbuffer(unsigned name);
void DeleteProgram(unsigned name);

template <void (*Delete)(unsigned)> class GraphicsName {
public:
    GraphicsName() = default;
    explicit GraphicsName(unsigned name) : name_(name) {}
    GraphicsName(GraphicsName&& other) noexcept : name_(std::exchange(other.name_, 0)) {}
    GraphicsName& operator=(GraphicsName&& other) noexcept
    {
        std::swap(name_, other.name_);
        return *this;
    }
    ~GraphicsName()
    {
        if (name_ && HasDrawingContext()) Delete(name_);
    }
    operator unsigned() const { return name_; }

private:
    unsigned name_ = 0;
};

}  // namespace Engine
