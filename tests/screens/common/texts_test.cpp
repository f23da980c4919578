/*
 * Checks the text that TimeLeft makes of a number of seconds under different TimeFormat options.
 * One table drives the whole test: a loop formats the duration of a row, compares it with the
 * expected text and prints the duration when they differ.
 */
#include "screens/common/texts.h"

#include <gtest/gtest.h>

using Tarnwick::Pellaro::UI::TimeFormat;
using Tarnwick::Pellaro::UI::TimeLeft;

namespace {

TEST(Texts, SayHowMuchTimeIsLeft)
{
    constexpr double minute = 60, hour = 60 * minute, day = 24 * hour;
    const TimeFormat plain, letters{._showLetters = true}, minutes{._showZeroMinutes = true}, hours{._showZeroHours = true},
        all{._maxTimeParts = 3, ._showZeroHours = true}, seconds{._showZeroSeconds = true};
    struct Case {
        double left;
        const TimeFormat& format;
        const char* text;
    };
    // Units beyond the allowed parts are dropped, not rounded: 3725 seconds in the plain format is
    // 01:02, without the 5, and 59.9 is 59. Zero gives an empty text in the plain format, and a
    // negative time counts as zero.
    for (auto& [left, format, text] : std::initializer_list<Case>{{hour + 2 * minute + 5, plain, "01:02"},
                                                                  {59.9, plain, "59"},
                                                                  {0, plain, ""},
                                                                  {-5, seconds, "00"},
                                                                  {59, minutes, "00:59"},
                                                                  {59, hours, "00:00"},
                                                                  {59, all, "00:00:59"},
                                                                  {hour, all, "01:00:00"},
                                                                  {hour + 2 * minute, letters, "01h02m"},
                                                                  {day + hour + minute, plain, "1d01h"},
                                                                  {day + 5 * minute, plain, "1d00h"}})
        EXPECT_EQ(TimeLeft(left, format), text) << left;
}

}  // namespace
