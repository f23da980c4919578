/*
 * Reads the number and picks a rule by the start of the culture code. The results are literals, so
 * they outlive the arguments.
 */
#include "presentation/localization/plural.h"

#include <charconv>

namespace Halvene::Localization {

namespace {
std::string_view RussianForm(unsigned number)
{
    // 21 gives "one" and 22 "few", but 11 and 111 give "many", since their tens digit is 1.
    auto tens = number / 10 % 10, ones = number % 10;
    if (tens == 1 || ones == 0 || ones > 4) return "many";
    return ones == 1 ? "one" : "few";
}

std::string_view ArabicForm(unsigned number)
{
    if (number < 3) return number == 0 ? "zero" : number == 1 ? "one" : "two";
    // 103 gives "few", 111 "many" and 100 "other".
    auto rest = number % 100;
    if (rest < 3) return "other";
    return rest <= 10 ? "few" : "many";
}
}  // namespace

std::string_view PluralForm(std::string_view number, std::string_view culture)
{
    unsigned value = 0;
    auto* end = number.data() + number.size();
    // "1.5" leaves a rest, "-1" has a sign, and too large a number fails, so all are "other".
    if (auto [rest, error] = std::from_chars(number.data(), end, value); error != std::errc() || rest != end) return "other";
    if (culture.starts_with("ru")) return RussianForm(value);
    if (culture.starts_with("ar")) return ArabicForm(value);
    return value == 1 ? "one" : "other";
}

}  // namespace Halvene::Localization
