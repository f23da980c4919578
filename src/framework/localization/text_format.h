#pragma once
#include <optional>
#include <span>
#include <string>
#include <string_view>

namespace Halvene::Localization {

// Replaces the placeholders "{0}", "{1}"… with the values; "{{" stands for a brace. Empty if a placeholder has no value or is not closed.
std::optional<std::string> FormatText(std::string_view format, std::span<const std::string> values);

}  // namespace Halvene::Localization
