// How numbers and times are written on screens. ToFormattedNumber (toolkit/text/numbers.h) shortens large amounts.
#pragma once
#include "engine/description/fields.h"

#include <string>

namespace Tarnwick::Pellaro::UI {

// Levels and places count from 0 in data and from 1 on screens.
inline std::string LevelText(int level) { return std::to_string(level + 1); }

// A time is written with its largest units: "01:02", "1d00h", in German "1T00h".
struct TimeFormat {
    bool _showLetters = false;  // "01h02m"; times with days always have them
    int _maxTimeParts = 2;
    // Whether the text may begin with a unit whose value is 0.
    bool _showZeroSeconds = false, _showZeroMinutes = false, _showZeroHours = false, _showZeroDays = false;
    FIELDS(TimeFormat, _showLetters, _maxTimeParts, _showZeroSeconds, _showZeroMinutes, _showZeroHours, _showZeroDays)
};
std::string TimeLeft(double seconds, const TimeFormat& format);

}  // namespace Tarnwick::Pellaro::UI
