#pragma once
#include <string>

namespace Engine {

// Lets the player paste the text into another program.
void CopyToClipboard(const std::string& text);
std::string ReadClipboard();  // empty when it holds no text

}  // namespace Engine
