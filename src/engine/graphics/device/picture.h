// A picture in memory: RGBA, eight bits each, rows from the bottom up as everywhere y runs up.
#pragma once
#include <array>
#include <cstddef>
#include <cstdint>
#include <filesystem>
#include <string_view>
#include <vector>

namespace Engine {

struct Picture {
    using Pixel = std::array<std::uint8_t, 4>;

    Picture() = default;
    Picture(int pictureWidth, int pictureHeight, Pixel color = {})
        : width(pictureWidth),
          height(pictureHeight),
          pixels(static_cast<std::size_t>(pictureWidth) * static_cast<std::size_t>(pictureHeight), color)
    {
    }

    Pixel& At(int x, int y) { return pixels[static_cast<std::size_t>(y) * static_cast<std::size_t>(width) + static_cast<std::size_t>(x)]; }
    const Pixel& At(int x, int y) const { return const_cast<Picture*>(this)->At(x, y); }

    int width = 0;
    int height = 0;
    std::vector<Pixel> pixels;
};

// Of a PNG or JPEG file's bytes. Raises std::runtime_error when they are none.
Picture DecodePicture(std::string_view bytes);
void SavePng(const std::filesystem::path& path, const Picture& picture);

}  // namespace Engine
