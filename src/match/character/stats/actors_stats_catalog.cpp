#include "match/character/stats/actors_stats_catalog.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
constexpr float highestStat = 99, statLevels = 100;
}

float ActorBaseStatData::GetValue(int stat) const { return _range.Evaluate(_curve.At(float(stat) / highestStat)); }

float ActorAccuracyStatData::GetValue(float normalizedDistance, int stat) const
{
    float low = _lowStatCurve.At(normalizedDistance), high = _highStatCurve.At(normalizedDistance);
    float share = std::clamp(float(stat) / statLevels, 0.0f, 1.0f);
    return _range.Evaluate(low + (high - low) * share);
}

}  // namespace Tarnwick::Pellaro::Ingame
