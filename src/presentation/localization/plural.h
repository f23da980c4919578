#pragma once
#include <string_view>

namespace Halvene::Localization {

// The form that words take next to a number: "zero", "one", "two", "few", "many" or "other", the usual names in locale data. Languages
// without rules of their own have "one" for 1 and "other" for everything else. Anything but a whole number always gives "other".
std::string_view PluralForm(std::string_view number, std::string_view culture);

}  // namespace Halvene::Localization
