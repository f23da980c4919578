/*
 * Derives language and region from the first locale variable of the environment that has a value.
 */
#include "framework/metadata/system_locale.h"

#include <cstdlib>
#include <string_view>

namespace Halvene::Metadata {

namespace {
std::string_view DeviceLocale()  // "de_AT"
{
    // In POSIX order of precedence: LC_ALL overrides the other two, and LANG is the fallback.
    for (auto* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        auto* value = std::getenv(variable);
        if (!value || !*value) continue;
        std::string_view locale = value;
        // Drops encoding and modifier: de_AT.UTF-8 becomes de_AT.
        return locale.substr(0, locale.find_first_of(".@"));
    }
    return {};
}
}  // namespace

std::string SystemLocaleProvider::Language()
{
    auto locale = DeviceLocale();
    auto language = locale.substr(0, locale.find('_'));
    // Rejects names such as C or POSIX, which are no language codes.
    return language.size() == 2 ? std::string(language) : std::string();
}

std::string SystemLocaleProvider::Region()
{
    auto locale = DeviceLocale();
    auto separator = locale.find('_');
    return separator == std::string_view::npos ? std::string() : std::string(locale.substr(separator + 1));
}

}  // namespace Halvene::Metadata
