#pragma once
#include <string_view>

namespace Halvene::Localization {

// Which form words take beside a number: "zero", "one", "two", "few", "many" or "other", as the world's locale data call them. A language
// that is not named here has one for 1 and another for all else; for what is no whole number it is "other" everywhere.
std::string_view PluralForm(std::string_view number, std::string_view culture);

}  // namespace Halvene::Localization
