// Letter case and writing direction of texts. A culture is the code of a language ("tr", "en-GB"); it matters if that language has letters
// of its own.
#pragma once
#include "engine/description/names.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace Halvene::Utility {

enum class TextCaseFormat : std::int32_t { Raw, UpperCase, LowerCase, SentenceCase, TitleCase };
ENUMERATORS(TextCaseFormat, Raw, UpperCase, LowerCase, SentenceCase, TitleCase)

namespace TextUtility {

std::string ToCase(std::string_view text, TextCaseFormat format, std::string_view culture = {});
// Each sentence begins with a capital letter; all others are lower case. Removes spaces around the text and empty sentences.
std::string ToSentenceCase(std::string_view text, char delimiter = '.', std::string_view culture = {});
std::string ToTitleCase(std::string_view text, std::string_view culture = {});

bool IsAnyCharacterRightToLeft(std::string_view text);
bool IsCharacterRAndAlCat(std::string_view text, std::size_t position);  // the one that begins at that byte is Hebrew, Arabic, Syriac…

}  // namespace TextUtility
}  // namespace Halvene::Utility
