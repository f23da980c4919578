/*
 * Turns names and characters into loaded fonts with the help of fontconfig. Find translates a name
 * of the look, asks for the best match and loads its file; For looks for a substitute when a font
 * lacks a character. Both remember their answers as plain pointers. The fonts belong to byFile_,
 * from which nothing is removed, so references to them hold as long as the Fonts object.
 */
#include "engine/text/fonts.h"

#include <fontconfig/fontconfig.h>

#include <algorithm>
#include <stdexcept>

namespace Engine {

namespace {

struct PatternDeleter {
    void operator()(FcPattern* pattern) const { FcPatternDestroy(pattern); }
};
using Pattern = std::unique_ptr<FcPattern, PatternDeleter>;

const FcChar8* Bytes(const std::string& text) { return reinterpret_cast<const FcChar8*>(text.c_str()); }

// If the last word names a weight, that is the wanted weight.
Pattern Wanted(std::string family)
{
    Pattern pattern(FcPatternCreate());
    auto space = family.rfind(' ');
    if (space != std::string::npos) {
        auto word = family.substr(space + 1);
        std::ranges::transform(word, word.begin(), [](char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c + 32) : c; });
        int weight = 0;
        // "Lato Bold" becomes the family "Lato" with a weight. A last word that fontconfig does
        // not know stays part of the family.
        if (FcNameConstant(Bytes(word), &weight)) {
            FcPatternAddInteger(pattern.get(), FC_WEIGHT, weight);
            family.resize(space);
        }
    }
    FcPatternAddString(pattern.get(), FC_FAMILY, Bytes(family));
    return pattern;
}

struct Match {
    std::string family, file;
    int faceIndex;
};
Match BestMatch(FcPattern& wanted)
{
    FcConfigSubstitute(nullptr, &wanted, FcMatchPattern);
    FcDefaultSubstitute(&wanted);
    FcResult result{};
    Pattern match(FcFontMatch(nullptr, &wanted, &result));
    FcChar8 *file = nullptr, *family = nullptr;
    if (!match || FcPatternGetString(match.get(), FC_FILE, 0, &file) != FcResultMatch)
        throw std::runtime_error("no fonts are installed; tools/packages.txt lists the packages that the game needs");
    int index = 0;
    FcPatternGetInteger(match.get(), FC_INDEX, 0, &index);
    FcPatternGetString(match.get(), FC_FAMILY, 0, &family);
    // The upper 16 bits number a named instance of a variable font, the lower ones the face in the
    // file: 0x20001 gives 1.
    return {reinterpret_cast<const char*>(family), reinterpret_cast<const char*>(file), index & 0xffff};
}

}  // namespace

Fonts& Fonts::Installed()
{
    static Fonts fonts;
    return fonts;
}

Fonts::~Fonts() { FcFini(); }

void Fonts::SetNames(std::map<std::string, std::string, std::less<>> names)
{
    // The remembered answers may rest on the old names, so they go. Loaded files stay, which keeps
    // earlier references valid.
    names_ = std::move(names);
    byName_.clear();
    substitutes_.clear();
}

const Font& Fonts::Load(const std::string& file, int faceIndex, std::string_view name)
{
    auto& font = byFile_[{file, faceIndex}];
    // Names that lead to the same file and face share one font, which keeps the name it was first
    // loaded under.
    if (!font) font = std::make_unique<Font>(std::string(name), file, faceIndex);
    return *font;
}

const Font& Fonts::Find(std::string_view name)
{
    if (auto known = byName_.find(name); known != byName_.end()) return *known->second;
    auto named = names_.find(name);
    std::string real(named == names_.end() ? name : named->second);
    auto match = BestMatch(*Wanted(real));
    return *(byName_[std::string(name)] = &Load(match.file, match.faceIndex, real));
}

const Font& Fonts::For(char32_t character, const Font& wanted)
{
    if (character < 0x20 || wanted.Has(character)) return wanted;
    // The substitute does not depend on `wanted`, so the character alone is the key. The entry
    // starts as null, which later calls read as a search without success.
    auto [known, isNew] = substitutes_.try_emplace(character);
    auto& substitute = known->second;
    if (!isNew) return substitute ? *substitute : wanted;
    if (character >= 0x2000 && Emoji().Has(character)) return *(substitute = &Emoji());
    for (auto& [name, font] : names_)  // the game's own fonts go best with each other
        if (Find(name).Has(character)) return *(substitute = &Find(name));

    auto pattern = Wanted("Noto Sans Bold");
    auto* characters = FcCharSetCreate();
    FcCharSetAddChar(characters, character);
    FcPatternAddCharSet(pattern.get(), FC_CHARSET, characters);
    FcCharSetDestroy(characters);
    auto match = BestMatch(*pattern);
    const auto& found = Load(match.file, match.faceIndex, match.family);
    // The best match may still lack the character, as fontconfig returns the closest font it has.
    if (found.Has(character)) substitute = &found;
    return substitute ? *substitute : wanted;
}

}  // namespace Engine
