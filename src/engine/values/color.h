// A color in sRGB, each part from 0 to 1. Text forms: "#RRGGBB", "#RRGGBBAA", or a name of the game's palette ("go", "ink").
#pragma once
#include "engine/description/type.h"

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    static constexpr Color FromHex(std::uint32_t rgb, float alpha = 1)
    {
        auto part = [rgb](int shift) { return static_cast<float>(rgb >> shift & 255) / 255; };
        return {part(16), part(8), part(0), alpha};
    }
    static std::optional<Color> Parse(std::string_view text);
    std::string ToString() const;  // "#RRGGBB", or "#RRGGBBAA" if it is not opaque

    constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    friend constexpr Color operator*(Color x, Color y) { return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a}; }
    friend constexpr bool operator==(Color, Color) = default;
};
Color Mix(Color from, Color to, float share);

// The color names that Color::Parse accepts. Set once, when the game's look is read.
using Palette = std::map<std::string, Color, std::less<>>;
void SetNamedColors(Palette palette);

template <> struct TypeExtension<Color> {
    static void Describe(Type& type)
    {
        type.kind = Kind::Written;
        type.write = [](const void* color) { return static_cast<const Color*>(color)->ToString(); };
        type.read = [](void* color, std::string_view text) {
            auto parsed = Color::Parse(text);
            if (parsed) *static_cast<Color*>(color) = *parsed;
            return parsed.has_value();
        };
    }
};

}  // namespace Engine
