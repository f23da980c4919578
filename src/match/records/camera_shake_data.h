#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::Pellaro::Ingame {

struct CameraShakeData {
    float Amplitude = 0;
    float Duration = 0;  // seconds
    float Frequency = 0;
    int Priority = 0;  // a running shake gives way only to a higher one
    FIELDS(CameraShakeData, Amplitude, Duration, Frequency, Priority)
};

}  // namespace Tarnwick::Pellaro::Ingame
