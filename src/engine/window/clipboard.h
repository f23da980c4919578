#pragma once
#include <string>

namespace Engine {

// So that the player can put it into another program.
void CopyToClipboard(const std::string& text);

}  // namespace Engine
