/*
 * Writes numbers for display and takes the decimal sign from the localization at each call, so a
 * result is not updated when the language changes.
 */
#include "toolkit/text/numbers.h"

#include "framework/localization/localized_text.h"

#include <fmt/format.h>

namespace Tarnwick::inline Ui {

namespace {
constexpr std::size_t MaxDigitsInNumber = 3;

std::string DecimalSign() { return Halvene::Localization::LocalizedEntry::Key(".").Value(); }

std::string Format(int number, int base, char suffix)
{
    auto digits = std::to_string(number), whole = std::to_string(number / base);
    std::string fraction;
    // Three digits in all: 12345 has the whole part "12" and takes one more digit, "3", which
    // gives "12.3k".
    if (whole.size() < MaxDigitsInNumber) fraction = digits.substr(whole.size(), MaxDigitsInNumber - whole.size());
    // Drops trailing zeros: 1200 becomes "1.2k". If all are zeros, npos + 1 wraps to 0 and
    // everything goes, so 1000 becomes "1k".
    fraction.erase(fraction.find_last_not_of('0') + 1);
    return whole + (fraction.empty() ? "" : DecimalSign() + fraction) + suffix;
}
}  // namespace

std::string ToDecimal(float number)
{
    auto text = fmt::format("{}", number);
    auto point = text.find('.');
    return point == text.npos ? text : text.replace(point, 1, DecimalSign());
}

std::string ToFormattedNumber(int number)
{
    // Negative numbers also end here and are written in full.
    if (number < 1000) return std::to_string(number);
    return number < 1'000'000 ? Format(number, 1000, 'k') : Format(number, 1'000'000, 'M');
}

}  // namespace Tarnwick::inline Ui
