#include "framework/localization/text_format.h"

#include <charconv>

namespace Halvene::Localization {

std::optional<std::string> FormatText(std::string_view format, std::span<const std::string> values)
{
    std::string text;
    while (!format.empty()) {
        auto brace = format.find_first_of("{}");
        text += format.substr(0, brace);
        if (brace == std::string_view::npos) return text;
        format.remove_prefix(brace);
        if (format.size() > 1 && format[1] == format[0]) {
            text += format[0];
            format.remove_prefix(2);
            continue;
        }
        std::size_t index = 0;
        auto end = format.find('}');
        if (end == 0 || end == std::string_view::npos) return std::nullopt;
        auto [rest, error] = std::from_chars(format.data() + 1, format.data() + end, index);
        bool isNumber = error == std::errc() && (rest == format.data() + end || *rest == ':' || *rest == ',');
        if (!isNumber || index >= values.size()) return std::nullopt;
        text += values[index];
        format.remove_prefix(end + 1);
    }
    return text;
}

}  // namespace Halvene::Localization
