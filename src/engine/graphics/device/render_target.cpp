/*
 * Builds OpenGL framebuffers around textures and moves pixels out of them. Both constructors
 * create a framebuffer, bind it and attach textures to it, and leave it bound. Drawing then goes
 * through Bind, which sets target and viewport together, while the copying and reading methods
 * change only the binding for reading, so the current drawing target stays as it was.
 */
#include "engine/graphics/device/render_target.h"

#include "engine/graphics/device/draw_state.h"

#include <epoxy/gl.h>

#include <stdexcept>

namespace Engine {

namespace {
unsigned NewFramebuffer()
{
    unsigned name = 0;
    glGenFramebuffers(1, &name);
    return name;
}
// Leaves the new renderbuffer bound; the caller has to take ownership of the returned name.
unsigned NewDepthBuffer(int width, int height)
{
    unsigned name = 0;
    glGenRenderbuffers(1, &name);
    glBindRenderbuffer(GL_RENDERBUFFER, name);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, width, height);
    return name;
}

// Reads from whatever framebuffer is bound for reading, so callers bind theirs first. OpenGL
// delivers the bottom row first.
Picture ReadBound(int width, int height)
{
    Picture picture(width, height);
    glPixelStorei(GL_PACK_ALIGNMENT, 4);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, picture.pixels.data());
    return picture;
}
}  // namespace

RenderTarget::RenderTarget(int width, int height, const std::vector<TextureFormat>& formats, bool hasDepth) : name_(NewFramebuffer())
{
    // Marks are integers, which OpenGL cannot filter linearly; with a smooth filter the texture
    // would count as incomplete.
    for (auto format : formats)
        colors_.push_back(std::make_shared<Texture>(width, height, format,
                                                    format == TextureFormat::Marks ? TextureFilter::Sharp : TextureFilter::Smooth));
    glBindFramebuffer(GL_FRAMEBUFFER, name_);
    // The list must not be empty. If it starts with Depth, only that one texture is attached and
    // `hasDepth` has no effect.
    if (formats.front() == TextureFormat::Depth) {
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, colors_.front()->Name(), 0);
        // There is no color attachment here, so drawing and reading of colors are switched off.
        glDrawBuffer(GL_NONE);
        glReadBuffer(GL_NONE);
        return;
    }
    if (hasDepth) depth_ = GraphicsName<DeleteRenderbuffer>(NewDepthBuffer(width, height));
    Attach(depth_);
}

// The texture is shared, but the depth buffer still belongs to the other target: depth_ stays
// empty here, so its name is deleted only once.
RenderTarget::RenderTarget(std::shared_ptr<Texture> color, unsigned depth) : colors_{std::move(color)}, name_(NewFramebuffer())
{
    glBindFramebuffer(GL_FRAMEBUFFER, name_);
    Attach(depth);
}

void RenderTarget::Attach(unsigned depth)
{
    // A `depth` of 0 means that no depth buffer is attached.
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depth);
    std::vector<GLenum> places;
    for (auto& color : colors_) {
        // The size is taken before the push, so two textures get attachments 0 and 1, matching
        // fragment shader outputs 0 and 1.
        places.push_back(static_cast<GLenum>(GL_COLOR_ATTACHMENT0 + places.size()));
        glFramebufferTexture2D(GL_FRAMEBUFFER, places.back(), GL_TEXTURE_2D, color->Name(), 0);
    }
    // A new framebuffer draws into attachment 0 alone until the others are listed here.
    glDrawBuffers(static_cast<GLsizei>(places.size()), places.data());
    if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE)
        throw std::runtime_error("this render target cannot be drawn into");
}

void RenderTarget::Bind() const
{
    glBindFramebuffer(GL_FRAMEBUFFER, name_);
    glViewport(0, 0, Width(), Height());
}

void RenderTarget::Clear(Color color) const
{
    Engine::Clear(color);
    const GLuint zero[4] = {};
    // Index i is the draw buffer that Attach assigned. This call clears unsigned integer textures,
    // so those after the first are expected to be Marks.
    for (std::size_t i = 1; i < colors_.size(); ++i) glClearBufferuiv(GL_COLOR, static_cast<GLint>(i), zero);
}

void RenderTarget::CopyToBound(Vector2 size) const
{
    glBindFramebuffer(GL_READ_FRAMEBUFFER, name_);
    // Fractions of the target size are cut off. At equal size each pixel is copied exactly;
    // otherwise neighbors are mixed.
    glBlitFramebuffer(0, 0, Width(), Height(), 0, 0, static_cast<int>(size.x), static_cast<int>(size.y), GL_COLOR_BUFFER_BIT,
                      size == Size() ? GL_NEAREST : GL_LINEAR);
}

void RenderTarget::BindWindow(int width, int height)
{
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glViewport(0, 0, width, height);
}

Picture RenderTarget::Read() const
{
    glBindFramebuffer(GL_READ_FRAMEBUFFER, name_);
    return ReadBound(Width(), Height());
}

Picture RenderTarget::ReadWindow(int width, int height)
{
    glBindFramebuffer(GL_READ_FRAMEBUFFER, 0);
    return ReadBound(width, height);
}

}  // namespace Engine
