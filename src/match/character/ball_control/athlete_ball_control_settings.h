// Who may take a ball, and when. Times are in seconds, distances in metres, angles in degrees.
#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::Pellaro::Ingame {

struct AthleteBallControlSettings {
    float SkipPassDuration = 0.3f;  // in which others than its receiver take a pass only when that is easy
    float ShortSkipPassDuration = 0.3f;
    float SkipPassDurationLocalPlayer = 0.3f;
    float SkipShotDuration = 0.6f;        // in which a shot cannot be taken, but deflected
    float SkipShotBounceDuration = 0.3f;  // in which nobody takes a deflected one
    float TakePassMaxDistance = 0.8f;     // beyond this it is impossible, like the next two
    float TakePassMaxAngle = 60;          // between where he looks and the ball
    float TakePassMaxFacingAngle = 60;    // between where he looks and where the ball comes from
    float TakePassMaxDifficulty = 0.5f;   // of 1
    float DistanceToKickOutReceivedPass = 1.33f;
    FIELDS(AthleteBallControlSettings, SkipPassDuration, ShortSkipPassDuration, SkipPassDurationLocalPlayer, SkipShotDuration,
           SkipShotBounceDuration, TakePassMaxDistance, TakePassMaxAngle, TakePassMaxFacingAngle, TakePassMaxDifficulty,
           DistanceToKickOutReceivedPass)
};

// Of opponents, by who takes the ball under the boost for it.
struct AthletePushOnBallControlSettings {
    float Range = 2;
    float Velocity = 5;
    float Duration = 0.3f;
    FIELDS(AthletePushOnBallControlSettings, Range, Velocity, Duration)
};

}  // namespace Tarnwick::Pellaro::Ingame
