#pragma once
#include <string>
#include <string_view>

namespace Engine {

// Opens a web page, or a page of the phones' store ("market:"), in the player's program for it. Every other address is refused, since it
// could start something else. Nothing opens while the game has no visible window.
bool OpenLink(const std::string& link);  // returns whether the address was accepted

std::string WebAddress(std::string_view link);  // empty if the link would be refused

}  // namespace Engine
