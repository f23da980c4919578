// A picture in memory: RGBA with eight bits per channel, rows from the bottom up, since y points up everywhere.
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

// Decodes the bytes of a PNG or JPEG file. Throws std::runtime_error if it can't.
Picture DecodePicture(std::string_view bytes);
void SavePng(const std::filesystem::path& path, const Picture& picture);

}  // namespace Engine
