// Texts are stored as UTF-8 and decoded only where single characters matter.
#pragma once
#include <string>
#include <string_view>

namespace Engine {

std::u32string DecodeUtf8(std::string_view text);  // a broken sequence becomes U+FFFD
std::string EncodeUtf8(std::u32string_view characters);
char32_t TakeCharacter(std::string_view& text);  // removes the first one from the text, which must not be empty
void AppendUtf8(std::string& text, char32_t character);

}  // namespace Engine
