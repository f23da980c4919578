/*
 * Turns a distance into the signed strength of one steering force: the curve shapes how far the
 * distance lies within the range, and ForceMax scales the result.
 */
#include "match_ai/balancing/steering_force_data.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Ingame {

namespace {
float Evaluate(SteeringForceCurveType curve, float t)
{
    switch (curve) {
    case SteeringForceCurveType::None:
        return 0;
    case SteeringForceCurveType::Constant:
        return 1;
    case SteeringForceCurveType::LinearDown:
        return 1 - t;
    case SteeringForceCurveType::LinearUp:
        return t;
    case SteeringForceCurveType::SmoothDown:
        return 1 - t * t * (3 - 2 * t);
    case SteeringForceCurveType::SmoothUp:
        return t * t * (3 - 2 * t);
    }
    return 0;
}
}  // namespace

float SteeringForceData::GetStrength(float distance) const
{
    // A range of no width would divide by zero. Distances outside the range count as its nearer
    // end; from 2 to 6 metres, a distance of 3 gives 0.25.
    float t = RangeMin == RangeMax ? 0 : std::clamp((distance - RangeMin) / (RangeMax - RangeMin), 0.0f, 1.0f);
    return ForceMax * Evaluate(CurveType, t);
}

}  // namespace Tarnwick::Pellaro::Ingame
