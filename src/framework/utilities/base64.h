// Bytes as letters, digits, "+" and "/", padded with "=" at the end.
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace Halvene::Utility {

std::string EncodeBase64(std::string_view bytes);
std::optional<std::string> DecodeBase64(std::string_view text);  // empty if the text is not valid Base64

}  // namespace Halvene::Utility
