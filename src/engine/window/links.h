#pragma once
#include <string>
#include <string_view>

namespace Engine {

// Shows a web page, or a page of the phones' store ("market:"), in the program that the player has for it. Every other address is refused,
// since it could start something else. While the game has no visible window, nothing opens.
bool OpenLink(const std::string& link);  // whether it is such an address

std::string WebAddress(std::string_view link);  // empty when there is none

}  // namespace Engine
