#include "framework/metadata/system_locale.h"

#include <cstdlib>
#include <string_view>

namespace Halvene::Metadata {

namespace {
// Of "de_AT.UTF-8@euro" the part behind `separator`.
std::string Code(std::string_view separator)
{
    for (auto* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        auto* value = std::getenv(variable);
        if (!value || !*value) continue;
        std::string_view locale = value;
        locale = locale.substr(0, locale.find_first_of(".@"));
        auto place = locale.find(separator);
        if (place == std::string_view::npos) return {};
        auto code = locale.substr(place + separator.size());
        code = code.substr(0, code.find('_'));
        return code.size() == 2 ? std::string(code) : std::string();
    }
    return {};
}
}  // namespace

std::string SystemLocaleProvider::Language() { return Code(""); }
std::string SystemLocaleProvider::Region() { return Code("_"); }

}  // namespace Halvene::Metadata
