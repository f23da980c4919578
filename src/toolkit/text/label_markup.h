// Markup for the texts of labels: colors, bold parts, icons.
#pragma once
#include "engine/values/color.h"

#include <fmt/format.h>

namespace Tarnwick::inline Utilities {

// Alpha is set to 1, so a translucent color still gives opaque text. The text goes in as it is,
// and markup within it stays in effect.
inline std::string SetColor(std::string_view text, Engine::Color color)
{
    return fmt::format("<{}>{}</color>", color.WithAlpha(1).ToString(), text);
}
inline std::string SetBold(std::string_view text) { return fmt::format("<b>{}</b>", text); }
inline std::string InsertIconAtEnd(std::string_view text, std::string_view icon, bool spaceBetween)
{
    // The space depends only on the flag: an empty text still gets it, before the icon.
    return fmt::format("{}{}<sprite name={}>", text, spaceBetween ? " " : "", icon);
}
inline std::string InsertIconAtFront(std::string_view text, std::string_view icon, bool spaceBetween)
{
    return fmt::format("<sprite name={}>{}{}", icon, spaceBetween ? " " : "", text);
}
// The break follows the text, even an empty one.
inline std::string InsertLineBreak(std::string_view text) { return fmt::format("{}\n", text); }

}  // namespace Tarnwick::inline Utilities
