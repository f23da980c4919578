#pragma once
#include <string>

namespace Engine {

// Shows a web page, or a page of the store ("market:"), in the program that the player has for it. Every other address is refused, since it
// could start something else. While the game has no visible window, nothing opens.
void OpenLink(const std::string& address);

}  // namespace Engine
