// What makes a shot a good one. Curves go from 0 to 1.
#pragma once
#include "engine/animation/curve.h"
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::Ingame {

struct ShootingSettings {
    Engine::Curve DistanceCurve;  // 0: from the end of his range, 1: from the goal. Half of the chance, like the next one
    Engine::Curve AngleCurve;     // 0: along the line, 1: straight at the goal
    FloatRange ScoreChanceForGoaliePositionMultiplierRange{0.7f, 1.2f};  // at the keeper, far from him
    Engine::Curve FirstTouchShotCurve;                                   // is added; by distance
    Engine::Curve ShortToLongPostAimChangeMultiplierCurve;               // 0: at the post that is nearer to who shoots from the side
    float OpponentDetectionRange = 1;                                    // metres to each side of the ball's way
    float OpponentDetectedShotMultiplier = 0.8f;                         // for each opponent there
    FIELDS(ShootingSettings, DistanceCurve, AngleCurve, ScoreChanceForGoaliePositionMultiplierRange, FirstTouchShotCurve,
           ShortToLongPostAimChangeMultiplierCurve, OpponentDetectionRange, OpponentDetectedShotMultiplier)
};

}  // namespace Tarnwick::Pellaro::Ingame
