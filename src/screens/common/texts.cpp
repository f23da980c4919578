/*
 * Writes a remaining time as text, from its largest unit down to at most _maxTimeParts units.
 * Negative times count as 0.
 */
#include "screens/common/texts.h"

#include "framework/localization/localized_text.h"

#include <fmt/format.h>

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

std::string TimeLeft(double seconds, const TimeFormat& format)
{
    auto left = static_cast<long long>(std::max(seconds, 0.0));
    long long days = left / 86400 % 365;
    struct {
        long long value;
        bool showsZero;
        char letter;
    } parts[] = {{days, format._showZeroDays, 'd'},
                 {left / 3600 % 24, format._showZeroHours, 'h'},
                 {left / 60 % 60, format._showZeroMinutes, 'm'},
                 {left % 60, format._showZeroSeconds, 's'}};
    bool hasLetters = format._showLetters || days > 0;
    std::string text;
    int written = 0;
    for (auto& [value, showsZero, letter] : parts) {
        // Zeros are skipped only before the first written unit. By default 3725 seconds give
        // "01:02", and 86400 give "1d00h" with English letters. For 0 seconds the text is empty
        // unless a flag allows a leading zero.
        if (written == format._maxTimeParts || (value == 0 && !showsZero && written == 0)) continue;
        if (written++ > 0 && !hasLetters) text += ':';
        text += letter == 'd' ? std::to_string(value) : fmt::format("{:02}", value);
        if (hasLetters) text += Halvene::Localization::LocalizedEntry::Key({letter}).Value();
    }
    return text;
}

}  // namespace Tarnwick::Pellaro::UI
