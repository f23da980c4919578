#include "engine/values/color.h"

#include <fmt/format.h>

#include <charconv>
#include <cmath>

namespace Engine {

namespace {
Palette palette;

unsigned Byte(float part) { return static_cast<unsigned>(std::lround(std::fmin(std::fmax(part, 0.0f), 1.0f) * 255)); }
}  // namespace

void SetNamedColors(Palette named) { palette = std::move(named); }

std::optional<Color> Color::Parse(std::string_view text)
{
    if (auto named = palette.find(text); named != palette.end()) return named->second;
    if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) return std::nullopt;
    std::uint32_t number = 0;
    auto* end = text.data() + text.size();
    if (std::from_chars(text.data() + 1, end, number, 16).ptr != end) return std::nullopt;
    if (text.size() == 7) return FromHex(number);
    return FromHex(number >> 8, static_cast<float>(number & 255) / 255);
}

std::string Color::ToString() const
{
    auto text = fmt::format("#{:02X}{:02X}{:02X}", Byte(r), Byte(g), Byte(b));
    return Byte(a) == 255 ? text : text + fmt::format("{:02X}", Byte(a));
}

Color Mix(Color from, Color to, float share)
{
    auto mix = [share](float x, float y) { return x + (y - x) * share; };
    return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

}  // namespace Engine
