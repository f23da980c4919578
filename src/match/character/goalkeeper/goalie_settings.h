#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::Pellaro::Ingame {

struct GoalieSettings {
    float ReflectAngleRange = 120;                    // degrees over which saved balls spread
    float ReflectForce = 7;                           // metres a second
    float AfterSaveBallUncontrolableDuration = 0.3f;  // seconds
    float SlideDuration = 0.9f;                       // until the keeper stands again; the same after a miss
    FIELDS(GoalieSettings, ReflectAngleRange, ReflectForce, AfterSaveBallUncontrolableDuration, SlideDuration)
};

}  // namespace Tarnwick::Pellaro::Ingame
