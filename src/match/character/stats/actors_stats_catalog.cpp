#include "match/character/stats/actors_stats_catalog.h"

#include "meta/game/general_constants.h"

namespace Tarnwick::Pellaro::Ingame {

using namespace GeneralConstants;

float ActorBaseStatData::GetValue(int stat) const { return _range.Evaluate(_curve.At(float(stat) / CharacterStatMax)); }

float ActorAccuracyStatData::GetValue(float normalizedDistance, int stat) const
{
    float low = _lowStatCurve.At(normalizedDistance), high = _highStatCurve.At(normalizedDistance);
    float share = std::clamp(float(stat) / CharacterStatLevelsCount, 0.0f, 1.0f);
    return _range.Evaluate(low + (high - low) * share);
}

}  // namespace Tarnwick::Pellaro::Ingame
