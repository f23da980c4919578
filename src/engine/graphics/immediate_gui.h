// Dear ImGui, drawn over everything else in the window. For developers only: the player's screens are made of canvases.
#pragma once
#include "engine/graphics/device/shader.h"
#include "engine/graphics/device/texture.h"
#include "engine/graphics/device/vertex_buffer.h"

#include <functional>
#include <memory>

struct ImDrawData;
struct ImGuiContext;

namespace Engine {

class ImmediateGui {
public:
    ImmediateGui();  // needs the drawing context

    // Draws one frame. `content` calls ImGui's functions; positions are in pixels from the top left.
    void Draw(const std::function<void()>& content);

private:
    void Paint(const ImDrawData& data);

    std::unique_ptr<ImGuiContext, void (*)(ImGuiContext*)> context_;
    Texture glyphs_;
    Shader shader_;
    VertexBuffer buffer_;
};

}  // namespace Engine
