// Durations in words, and changes between upper and lower case.
#pragma once
#include "engine/time/clock.h"

#include <string>
#include <string_view>

namespace Tarnwick::inline Utilities {

std::string ToReadableString(Engine::Ticks span);  // "1 day, 2 hours, 5 seconds"
std::string ToReadableStringShort(Engine::Ticks span, bool showDays, bool showHours, bool showMinutes, bool showSeconds);  // "2h, 5s"

std::string ToSnakeCase(std::string_view text);  // "PlayerHP2": "player_h_p_2"
std::string FirstCharToUpper(std::string_view text);

}  // namespace Tarnwick::inline Utilities
