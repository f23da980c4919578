// Something to draw into that is not the window: one texture or more, and a depth buffer.
#pragma once
#include "engine/graphics/device/texture.h"
#include "engine/values/color.h"
#include "engine/values/vector.h"

#include <vector>

namespace Engine {

class RenderTarget {
public:
    RenderTarget(int width, int height, const std::vector<TextureFormat>& formats = {TextureFormat::Color});
    // Shares the depth buffer of another one of the same size.
    RenderTarget(const RenderTarget& depthOwner, TextureFormat format);

    int Width() const { return colors_.front().Width(); }
    int Height() const { return colors_.front().Height(); }
    Vector2 Size() const { return {Width(), Height()}; }
    const Texture& Content(std::size_t index = 0) const { return colors_[index]; }

    void Bind() const;              // what follows is drawn into it, over its whole size
    void Clear(Color color) const;  // once it is bound; textures after the first one become 0
    static void BindWindow(int width, int height);
    Picture Read() const;  // waits for the graphics card
    static Picture ReadWindow(int width, int height);

private:
    void Attach();

    std::vector<Texture> colors_;  // or one depth texture alone
    GraphicsName<DeleteFramebuffer> name_;
    GraphicsName<DeleteRenderbuffer> depth_;
};

}  // namespace Engine
