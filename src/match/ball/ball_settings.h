#pragma once
#include "match/pitch/physics/ball_body.h"

namespace Tarnwick::Pellaro::Ingame {

struct BallSettings {
    float MaxLerpToHoldPositionDurationPerUnit = 0.4f;  // seconds per metre between the ball and the foot of the figure that takes it
    Physics::BallTraits Body;
    FIELDS(BallSettings, MaxLerpToHoldPositionDurationPerUnit, Body)
};

}  // namespace Tarnwick::Pellaro::Ingame
