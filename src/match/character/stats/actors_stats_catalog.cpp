/*
 * Converts a statistic through curves and a range: the plain kind from a table, the accuracy kind
 * afresh, because distance is continuous.
 */
#include "match/character/stats/actors_stats_catalog.h"

#include "meta/game/general_constants.h"

namespace Tarnwick::Pellaro::Ingame {

using namespace GeneralConstants;

float ActorBaseStatData::GetValue(int stat) const
{
    // Filled once, so later changes to the range or curve do not reach the table.
    if (values_.empty())
        for (int i = 0; i <= CharacterStatMax; ++i) values_.push_back(_range.Evaluate(_curve.At(float(i) / CharacterStatMax)));
    return values_[static_cast<std::size_t>(std::clamp(stat, 0, CharacterStatMax))];
}

float ActorAccuracyStatData::GetValue(float normalizedDistance, int stat) const
{
    float low = _lowStatCurve.At(normalizedDistance), high = _highStatCurve.At(normalizedDistance);
    float share = std::clamp(float(stat) / CharacterStatLevelsCount, 0.0f, 1.0f);
    return _range.Evaluate(low + (high - low) * share);
}

}  // namespace Tarnwick::Pellaro::Ingame
