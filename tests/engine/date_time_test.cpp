/*
 * Runs a table of texts through ParseDateTime and compares the ticks, or nullopt where a text must
 * be refused.
 */
#include "engine/time/date_time.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

TEST(DateTime, IsReadInTheFormsThatServersUse)
{
    constexpr Ticks evening = 638'739'450'050'000'000;  // 31 January 2025, 18:30:05 UTC
    // Results are in UTC: 20:30:05 at +02:00 and 13:00:05 at -0530 both mean 18:30:05. A text
    // without a zone counts as UTC, and one without a time as midnight. An impossible day or
    // trailing words refuse the whole text.
    const struct {
        const char* text;
        std::optional<Ticks> ticks;
    } cases[] = {
        {"2025-01-31T18:30:05Z", evening},
        {" 2025-01-31 18:30:05.25\n", evening + ticksPerSecond / 4},
        {"2025-01-31T20:30:05+02:00", evening},
        {"2025-01-31T13:00:05-0530", evening},
        {"2025-01-31T18:30Z", evening - 5 * ticksPerSecond},
        {"01/31/2025 18:30:05", evening},
        {"Fri, 31 Jan 2025 18:30:05 GMT", evening},
        {"2025-01-31", evening - (18 * 3600 + 30 * 60 + 5) * ticksPerSecond},
        {"2025-02-30T00:00:00Z", std::nullopt},
        {"2025-01-31T18:30:05 soon", std::nullopt},
        {"<html>", std::nullopt},
        {"", std::nullopt},
    };
    for (auto& [text, ticks] : cases) EXPECT_EQ(ParseDateTime(text), ticks) << text;
}

}  // namespace
