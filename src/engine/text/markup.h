// Splits a text with tags into its characters and the style of each stretch of them.
//
//     <#FF5A5F>red</color>  <color=go>by name</color>  <b>heavier</b>  <size=50>…</size>  <size=75%>…</size>  <sprite name=coin>
//
// Anything else is shown as it is.
#pragma once
#include "engine/text/font.h"
#include "engine/values/color.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

struct TextStyle {
    float size = 40;
    Color color;
    bool isBold = false;
    friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

struct StyledText {
    struct Stretch {
        std::size_t begin;  // up to the next one's
        TextStyle style;
    };
    std::u32string characters;
    std::vector<Stretch> stretches;  // the first begins at 0
};

StyledText PlainText(std::string_view text, const TextStyle& style);
StyledText ReadMarkup(std::string_view text, const TextStyle& style);

// The emoji that <sprite name=…> stands for. Set once, when the game's look is read.
using IconNames = std::map<std::string, std::string, std::less<>>;
const IconNames& NamedIcons();
void SetNamedIcons(IconNames names);

}  // namespace Engine
