// How numbers and times are written on screens. Amounts with little room: ToFormattedNumber (toolkit/text/numbers.h).
#pragma once
#include "engine/description/fields.h"

#include <string>

namespace Tarnwick::Pellaro::UI {

// Levels and places are stored counting from 0 and shown counting from 1.
inline std::string LevelText(int level) { return std::to_string(level + 1); }

// A time is written with its greatest parts: "01:02", "1d00h", in German "1T00h".
struct TimeFormat {
    bool _showLetters = false;  // "01h02m"; with days always
    int _maxTimeParts = 2;
    // Whether a greatest part of 0 is written too.
    bool _showZeroSeconds = false, _showZeroMinutes = false, _showZeroHours = false, _showZeroDays = false;
    FIELDS(TimeFormat, _showLetters, _maxTimeParts, _showZeroSeconds, _showZeroMinutes, _showZeroHours, _showZeroDays)
};
std::string TimeLeft(double seconds, const TimeFormat& format);

}  // namespace Tarnwick::Pellaro::UI
