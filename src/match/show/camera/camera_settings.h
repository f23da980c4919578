#pragma once
#include "match/records/camera_shake_data.h"

namespace Tarnwick::Pellaro::Ingame {

struct CameraSettings {
    float MaxDistanceFromPlayer = 5;  // metres towards the ball
    float DampSpeed = 0.5f;           // seconds to catch up
    FIELDS(CameraSettings, MaxDistanceFromPlayer, DampSpeed)
};

struct CameraShakeSettings {
    CameraShakeData LightShake;   // a pass
    CameraShakeData MediumShake;  // a shot
    FIELDS(CameraShakeSettings, LightShake, MediumShake)
};

}  // namespace Tarnwick::Pellaro::Ingame
