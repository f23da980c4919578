// The installed fonts, found by name: "League Spartan ExtraBold", or a name of the game's own look ("Title").
#pragma once
#include "engine/text/font.h"

#include <map>
#include <string_view>

namespace Engine {

class Fonts {
public:
    static Fonts& Installed();
    Fonts() = default;
    Fonts(const Fonts&) = delete;
    Fonts& operator=(const Fonts&) = delete;
    ~Fonts();

    // An unknown name gives the most similar font that is installed.
    const Font& Find(std::string_view name);
    const Font& Default() { return Find("Lato Bold"); }
    // The font to draw the character with: `wanted`, or a substitute if only another font has the character.
    const Font& For(char32_t character, const Font& wanted);
    const Font& Emoji() { return Find("Noto Color Emoji"); }

    void SetNames(std::map<std::string, std::string, std::less<>> names);  // the look's names, each with the font it stands for

private:
    const Font& Load(const std::string& file, int faceIndex, std::string_view name);

    std::map<std::string, std::string, std::less<>> names_;
    std::map<std::string, const Font*, std::less<>> byName_;
    std::map<std::pair<std::string, int>, std::unique_ptr<Font>> byFile_;
    std::map<char32_t, const Font*> substitutes_;  // null if no font has the character
};

}  // namespace Engine
