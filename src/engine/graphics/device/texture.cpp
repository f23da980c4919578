/*
 * Creates textures and samplers, fills textures and binds them to units. A texture gets its
 * storage and its own filter in the constructor; Write replaces parts of it later. Creating and
 * writing bind the texture to whichever unit is active, replacing what was bound there, so Bind
 * should come after them and before drawing.
 */
#include "engine/graphics/device/texture.h"

#include <epoxy/gl.h>

namespace Engine {

namespace {
unsigned NewTexture()
{
    unsigned name = 0;
    glGenTextures(1, &name);
    return name;
}
unsigned NewSampler()
{
    unsigned name = 0;
    glGenSamplers(1, &name);
    return name;
}
int ReadingOf(TextureFilter filter) { return filter == TextureFilter::Smooth ? GL_LINEAR : GL_NEAREST; }

struct Storage {
    GLint kind;
    GLenum channels;
    GLenum type;
};
// The three values must fit together: integer textures need GL_RED_INTEGER, for instance, even
// when no pixels are passed.
Storage StorageOf(TextureFormat format)
{
    switch (format) {
    case TextureFormat::Mask:
        return {GL_R8, GL_RED, GL_UNSIGNED_BYTE};
    case TextureFormat::Marks:
        return {GL_R32UI, GL_RED_INTEGER, GL_UNSIGNED_INT};
    case TextureFormat::Depth:
        return {GL_DEPTH_COMPONENT16, GL_DEPTH_COMPONENT, GL_UNSIGNED_SHORT};
    default:
        return {GL_RGBA8, GL_RGBA, GL_UNSIGNED_BYTE};
    }
}
}  // namespace

Sampler::Sampler(TextureFilter filter) : name_(NewSampler())
{
    glSamplerParameteri(name_, GL_TEXTURE_MIN_FILTER, ReadingOf(filter));
    glSamplerParameteri(name_, GL_TEXTURE_MAG_FILTER, ReadingOf(filter));
    glSamplerParameteri(name_, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glSamplerParameteri(name_, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

Texture::Texture(int width, int height, TextureFormat format, TextureFilter filter) : name_(NewTexture()), width_(width), height_(height)
{
    glBindTexture(GL_TEXTURE_2D, name_);
    auto storage = StorageOf(format);
    // Only reserves memory: the content is undefined until it is written or drawn.
    glTexImage2D(GL_TEXTURE_2D, 0, storage.kind, width, height, 0, storage.channels, storage.type, nullptr);
    // The default of OpenGL expects mipmaps, and without them the texture would be incomplete, so
    // this filter must be set.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, ReadingOf(filter));
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, ReadingOf(filter));
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    // A shadow sampler then gets the result of comparing its reference depth with the stored one.
    if (format == TextureFormat::Depth) glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
}

Texture::Texture(const Picture& picture, TextureFilter filter) : Texture(picture.width, picture.height, TextureFormat::Color, filter)
{
    Write(0, 0, picture);
}

// The part must lie wholly within the texture, or OpenGL rejects the call and changes nothing.
void Texture::Write(int x, int y, const Picture& part)
{
    glBindTexture(GL_TEXTURE_2D, name_);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, part.width, part.height, GL_RGBA, GL_UNSIGNED_BYTE, part.pixels.data());
}

void Texture::Write(int x, int y, int width, int height, std::span<const std::uint8_t> part)
{
    glBindTexture(GL_TEXTURE_2D, name_);
    // Rows of single bytes follow one another without padding. With an alignment of 4, a part 5
    // wide would be read as 8 bytes a row and come out skewed.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, GL_RED, GL_UNSIGNED_BYTE, part.data());
}

void Texture::Bind(int unit) const
{
    glActiveTexture(static_cast<GLenum>(GL_TEXTURE0 + unit));
    glBindTexture(GL_TEXTURE_2D, name_);
    // A sampler bound to the unit overrides the texture's own filter, so one left from an earlier
    // draw is removed.
    glBindSampler(static_cast<GLuint>(unit), 0);
}

void Texture::Bind(int unit, const Sampler& sampler) const
{
    // This must come first, since it resets the unit's sampler to 0.
    Bind(unit);
    glBindSampler(static_cast<GLuint>(unit), sampler.Name());
}

}  // namespace Engine
