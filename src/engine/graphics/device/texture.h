// A picture on the graphics card. Its first row is the bottom one, at v = 0.
#pragma once
#include "engine/graphics/device/picture.h"
#include "engine/graphics/device/resource.h"

#include <cstdint>
#include <span>

namespace Engine {

enum class TextureFormat {
    Color,  // RGBA, eight bits each
    Mask,   // one channel of eight bits, read as red
    Marks,  // one 32-bit integer, which is never blended
    Depth   // for shadow maps: reading it compares depths
};
enum class TextureFilter { Smooth, Sharp };

// Reads a texture with a filter other than the one it was created with.
class Sampler {
public:
    explicit Sampler(TextureFilter filter);
    unsigned Name() const { return name_; }

private:
    GraphicsName<DeleteSampler> name_;
};

class Texture {
public:
    Texture(int width, int height, TextureFormat format = TextureFormat::Color, TextureFilter filter = TextureFilter::Smooth);
    explicit Texture(const Picture& picture, TextureFilter filter = TextureFilter::Smooth);

    int Width() const { return width_; }
    int Height() const { return height_; }
    void Write(int x, int y, const Picture& part);                                        // color
    void Write(int x, int y, int width, int height, std::span<const std::uint8_t> part);  // mask
    void Bind(int unit) const;
    void Bind(int unit, const Sampler& sampler) const;
    unsigned Name() const { return name_; }

private:
    GraphicsName<DeleteTexture> name_;
    int width_;
    int height_;
};

}  // namespace Engine
