#pragma once
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::Ingame {

// What holds for everybody whom the computer plays, however well. Distances in metres, times in seconds.
struct AiGlobalSettings {
    float MinPassDistance = 2;
    float MaxPassDistance = 6;
    float OpponentBlockingDetectionRange = 0.5f;       // how wide the way of a pass must be
    FloatRange BallDistanceRangeToBotFocus{1.2f, 4};   // a defender faces a ball that is as far away
    FloatRange WithoutBallInertiaRange{0.03f, 0.09f};  // how long he takes to see that the ball has changed sides
    float DefenderMarkingMinDistanceFromGoal = 2.5f;
    float DefenderMarkingMinDistanceFromHero = 1.5f;
    FIELDS(AiGlobalSettings, MinPassDistance, MaxPassDistance, OpponentBlockingDetectionRange, BallDistanceRangeToBotFocus,
           WithoutBallInertiaRange, DefenderMarkingMinDistanceFromGoal, DefenderMarkingMinDistanceFromHero)
};

}  // namespace Tarnwick::Pellaro::Ingame
