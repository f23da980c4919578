// A point in time as the records keep it: ticks of 100 ns since the start of year 1.
#pragma once
#include "engine/description/fields.h"
#include "engine/time/clock.h"

#include <compare>

namespace Tarnwick::BackendModel {

struct DateTimeTicks {
    Engine::Ticks Ticks = 0;

    DateTimeTicks operator+(Engine::Ticks ticks) const { return {Ticks + ticks}; }
    auto operator<=>(const DateTimeTicks&) const = default;
    FIELDS(DateTimeTicks, Ticks)
};

}  // namespace Tarnwick::BackendModel
