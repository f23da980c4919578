/*
 * Answers how long a pass will roll by asking the ball itself; without a ball there is no answer.
 */
#include "match/kicks/records.h"

#include "match/ball/ingame_ball_facade.h"

namespace Tarnwick::Pellaro::Ingame {

std::optional<float> PassData::TryGetPredictedDuration() const
{
    if (!Ball) return std::nullopt;
    return Ball->TryGetEstimatedTimeToReachDistance(PredictedDistance, glm::length(KickForce));
}

}  // namespace Tarnwick::Pellaro::Ingame
