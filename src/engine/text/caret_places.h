// The places in a line of text where a caret can stand, each given as the number of characters before it. They separate the letters of a
// ligature, but never a letter from its accent or the parts of an emoji.
#pragma once
#include "engine/text/text_layout.h"

#include <optional>

namespace Engine {

class CaretPlaces {
public:
    CaretPlaces(std::u32string characters, PlacedText placed) : characters_(std::move(characters)), placed_(std::move(placed)) {}

    std::size_t Last() const { return characters_.size(); }
    std::size_t Before(std::size_t place) const;  // the same one if there is none
    std::size_t After(std::size_t place) const;
    std::size_t Nearest(float x) const;
    std::optional<float> X(std::size_t place) const;  // empty if the text is

private:
    bool IsWithinLetter(std::size_t place) const;

    std::u32string characters_;
    PlacedText placed_;
};

}  // namespace Engine
