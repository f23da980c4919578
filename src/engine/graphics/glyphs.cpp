#include "engine/graphics/glyphs.h"

#include "engine/graphics/device/texture.h"

#include <cstring>

namespace Engine {

Glyphs::Glyphs() = default;
Glyphs::~Glyphs() = default;

const Texture& Glyphs::Picture()
{
    if (!picture_ || picture_->Width() != atlas_.Size())
        picture_ = std::make_unique<Texture>(Engine::Picture(atlas_.Size(), atlas_.Size()));
    for (auto& addition : atlas_.TakeAdditions()) {
        Engine::Picture part(addition.width, addition.height);
        std::memcpy(part.pixels.data(), addition.pixels.data(), addition.pixels.size() * sizeof(std::uint32_t));
        picture_->Write(addition.x, addition.y, part);
    }
    return *picture_;
}

}  // namespace Engine
