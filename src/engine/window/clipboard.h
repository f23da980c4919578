#pragma once
#include <string>

namespace Engine {

// Lets the player paste the text into another program.
void CopyToClipboard(const std::string& text);

}  // namespace Engine
