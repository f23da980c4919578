// Texts are UTF-8; whoever needs single characters decodes them.
#pragma once
#include <string>
#include <string_view>

namespace Engine {

std::u32string DecodeUtf8(std::string_view text);  // a broken sequence becomes U+FFFD
std::string EncodeUtf8(std::u32string_view characters);
char32_t TakeCharacter(std::string_view& text);  // off its front; the text must not be empty
void AppendUtf8(std::string& text, char32_t character);

}  // namespace Engine
