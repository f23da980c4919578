// Something to draw into other than the window: one or more textures, and a depth buffer if solids are drawn.
#pragma once
#include "engine/graphics/device/texture.h"
#include "engine/values/color.h"
#include "engine/values/vector.h"

#include <memory>
#include <vector>

namespace Engine {

class RenderTarget {
public:
    RenderTarget(int width, int height, const std::vector<TextureFormat>& formats = {TextureFormat::Color}, bool hasDepth = false);
    // Draws into the first texture and the depth buffer of `whole`, whose other textures can be read meanwhile.
    static RenderTarget OnlyFirstOf(const RenderTarget& whole) { return {whole.colors_.front(), whole.depth_}; }

    int Width() const { return colors_.front()->Width(); }
    int Height() const { return colors_.front()->Height(); }
    Vector2 Size() const { return {Width(), Height()}; }
    const Texture& Content(std::size_t index = 0) const { return *colors_[index]; }

    void Bind() const;                     // what follows is drawn into it, over its whole size
    void Clear(Color color) const;         // must be bound; all textures but the first become 0
    void CopyToBound(Vector2 size) const;  // its first texture, stretched to that size, without blending
    static void BindWindow(int width, int height);
    Picture Read() const;  // waits for the graphics card
    static Picture ReadWindow(int width, int height);

private:
    RenderTarget(std::shared_ptr<Texture> color, unsigned depth);
    void Attach(unsigned depth);

    std::vector<std::shared_ptr<Texture>> colors_;  // or a single depth texture
    GraphicsName<DeleteFramebuffer> name_;
    GraphicsName<DeleteRenderbuffer> depth_;
};

}  // namespace Engine
