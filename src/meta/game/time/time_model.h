#pragma once
#include "engine/time/clock.h"
#include "toolkit/observable/observable_property.h"

namespace Tarnwick::Pellaro {

struct TimeModel {
    Engine::Ticks BackendLoginTicks = 0;       // when the player logged in; 0 until the backend is ready
    double BackendLoginRealtimeTimestamp = 0;  // the same moment in real seconds since the program's start
    ObservableProperty<float> RealTimeDelta{alwaysNotify};
};

}  // namespace Tarnwick::Pellaro
