#pragma once
#include <optional>
#include <span>
#include <string>
#include <string_view>

namespace Halvene::Localization {

// Puts the values in the places "{0}", "{1}"…; "{{" stands for a brace. None when a place has no value or is not closed.
std::optional<std::string> FormatText(std::string_view format, std::span<const std::string> values);

}  // namespace Halvene::Localization
