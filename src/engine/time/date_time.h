#pragma once
#include "engine/time/clock.h"

#include <optional>
#include <string_view>

namespace Engine {

// Parses times as servers and build tools write them: "2025-01-31T18:30:05.25Z", also with a space instead of the T, with an offset such as
// "+02:00", or without the seconds or the time of day; "01/31/2025 18:30:05" (month first); "Fri, 31 Jan 2025 18:30:05 GMT". Without a zone
// it is UTC.
std::optional<Ticks> ParseDateTime(std::string_view text);

}  // namespace Engine
