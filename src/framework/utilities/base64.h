// Bytes as letters, digits, "+" and "/", with "=" at the end.
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace Halvene::Utility {

std::string EncodeBase64(std::string_view bytes);
std::optional<std::string> DecodeBase64(std::string_view text);  // none when the text is no such form

}  // namespace Halvene::Utility
