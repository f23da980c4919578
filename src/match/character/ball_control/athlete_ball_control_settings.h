// Who may take a ball, and when. Times are in seconds, distances in metres, angles in degrees.
#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::Pellaro::Ingame {

struct AthleteBallControlSettings {
    float SkipPassDuration = 0.3f;  // in which figures other than the receiver take a pass only if that is easy
    float ShortSkipPassDuration = 0.3f;
    float SkipPassDurationLocalPlayer = 0.3f;
    float SkipShotDuration = 0.6f;        // in which a shot can be deflected, but not taken
    float SkipShotBounceDuration = 0.3f;  // in which nobody can take a deflected shot
    float TakePassMaxDistance = 0.8f;     // beyond this it is impossible, like the next two
    float TakePassMaxAngle = 60;          // between the figure's facing and the ball
    float TakePassMaxFacingAngle = 60;    // between its facing and the direction from which the ball comes
    float TakePassMaxDifficulty = 0.5f;   // 0: easy, 1: impossible
    float DistanceToKickOutReceivedPass = 1.33f;
    FIELDS(AthleteBallControlSettings, SkipPassDuration, ShortSkipPassDuration, SkipPassDurationLocalPlayer, SkipShotDuration,
           SkipShotBounceDuration, TakePassMaxDistance, TakePassMaxAngle, TakePassMaxFacingAngle, TakePassMaxDifficulty,
           DistanceToKickOutReceivedPass)
};

// How opponents are pushed away by a figure that takes the ball, if its team has the boost for it.
struct AthletePushOnBallControlSettings {
    float Range = 2;
    float Velocity = 5;
    float Duration = 0.3f;
    FIELDS(AthletePushOnBallControlSettings, Range, Velocity, Duration)
};

}  // namespace Tarnwick::Pellaro::Ingame
