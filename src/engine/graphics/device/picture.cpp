/*
 * Converts between encoded images and Picture. The stb libraries order rows from the top and
 * Picture from the bottom, so both directions flip them.
 */
#include "engine/graphics/device/picture.h"

#include "engine/files/files.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstring>
#include <memory>
#include <stb_image.h>
#include <stb_image_write.h>
#include <stdexcept>

namespace Engine {

Picture DecodePicture(std::string_view bytes)
{
    constexpr int largest = 8192;  // that every graphics card supports
    int width = 0, height = 0, channels = 0;
    auto* coded = reinterpret_cast<const stbi_uc*>(bytes.data());
    int size = static_cast<int>(bytes.size());
    // Checks the size before decoding, so that an oversized picture is refused before its pixels
    // are allocated. Bytes without a readable header go on to the decoder, whose failure is
    // reported below.
    if (stbi_info_from_memory(coded, size, &width, &height, &channels) && std::max(width, height) > largest)
        throw std::runtime_error(fmt::format("a picture of {} x {} is too large", width, height));
    std::unique_ptr<stbi_uc, void (*)(void*)> data(stbi_load_from_memory(coded, size, &width, &height, &channels, 4), stbi_image_free);
    if (!data) throw std::runtime_error(fmt::format("not a picture: {}", stbi_failure_reason()));
    Picture picture(width, height);
    std::size_t row = static_cast<std::size_t>(width) * 4;
    // With a height of 3, decoded row 0 goes to row 2 and row 2 to row 0.
    for (int y = 0; y < height; ++y) std::memcpy(&picture.At(0, height - 1 - y), data.get() + static_cast<std::size_t>(y) * row, row);
    return picture;
}

void SavePng(const std::filesystem::path& path, const Picture& picture)
{
    std::string bytes;
    auto append = [](void* context, void* data, int size) {
        static_cast<std::string*>(context)->append(static_cast<const char*>(data), static_cast<std::size_t>(size));
    };
    int row = picture.width * 4;
    // Starts at the top row and steps back through memory with a negative stride, so no flipped
    // copy is needed.
    if (!stbi_write_png_to_func(append, &bytes, picture.width, picture.height, 4, &picture.At(0, picture.height - 1), -row))
        throw std::runtime_error(fmt::format("cannot encode {}", path.string()));
    WriteFile(path, bytes);
}

}  // namespace Engine
