// What makes a shot a good one. Curves are defined from 0 to 1.
#pragma once
#include "engine/animation/curve.h"
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::Ingame {

struct ShootingSettings {
    Engine::Curve DistanceCurve;  // 0: from the end of the shooter's range, 1: from the goal; half of the chance, like the next one
    Engine::Curve AngleCurve;     // 0: along the goal line, 1: straight at the goal
    FloatRange ScoreChanceForGoaliePositionMultiplierRange{0.7f, 1.2f};  // from a shot straight at the keeper to one far beside
    Engine::Curve FirstTouchShotCurve;                                   // added to one-touch shots; by distance
    Engine::Curve ShortToLongPostAimChangeMultiplierCurve;               // for shots from the side; 0: at the near post, 1: at the far one
    float OpponentDetectionRange = 1;                                    // metres to each side of the ball's path
    float OpponentDetectedShotMultiplier = 0.8f;                         // for each opponent there
    FIELDS(ShootingSettings, DistanceCurve, AngleCurve, ScoreChanceForGoaliePositionMultiplierRange, FirstTouchShotCurve,
           ShortToLongPostAimChangeMultiplierCurve, OpponentDetectionRange, OpponentDetectedShotMultiplier)
};

}  // namespace Tarnwick::Pellaro::Ingame
