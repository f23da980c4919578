// What the statistics of a player, 0 to 99, are worth on the pitch.
#pragma once
#include "engine/animation/curve.h"
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::Ingame {

class ActorBaseStatData {
public:
    ActorBaseStatData() = default;
    ActorBaseStatData(FloatRange range, Engine::Curve curve) : _range(range), _curve(std::move(curve)) {}

    float GetValue(int stat) const;

private:
    FloatRange _range;
    Engine::Curve _curve;
    mutable std::vector<float> values_;  // for every value of the statistic, cached on first use: figures ask many times in each step

public:
    FIELDS(ActorBaseStatData, _range, _curve)
};

// An angle that also grows with the distance: 0 is near, 1 is the longest range.
class ActorAccuracyStatData {
public:
    ActorAccuracyStatData() = default;
    ActorAccuracyStatData(Engine::Curve lowStatCurve, Engine::Curve highStatCurve)
        : _lowStatCurve(std::move(lowStatCurve)),
          _highStatCurve(std::move(highStatCurve))
    {
    }

    float GetValue(float normalizedDistance, int stat) const;

private:
    FloatRange _range{10, 60};
    Engine::Curve _lowStatCurve;
    Engine::Curve _highStatCurve;

public:
    FIELDS(ActorAccuracyStatData, _range, _lowStatCurve, _highStatCurve)
};

struct ActorsStatsCatalog {
    ActorBaseStatData SpeedStat;
    ActorBaseStatData WithoutBallSpeedBonusStat;
    ActorBaseStatData VigorDuration;
    ActorAccuracyStatData ShotAccuracyStat;
    ActorBaseStatData ShotRange;
    ActorBaseStatData ShotPower;
    ActorBaseStatData PassPower;
    ActorBaseStatData PassRange;
    ActorBaseStatData LongPassAccuracy;
    ActorBaseStatData StandingTacklePower;
    ActorBaseStatData StandingTackleResistance;
    ActorBaseStatData SlidingTacklePower;
    ActorBaseStatData SlidingTackleResistance;
    FIELDS(ActorsStatsCatalog, SpeedStat, WithoutBallSpeedBonusStat, VigorDuration, ShotAccuracyStat, ShotRange, ShotPower, PassPower,
           PassRange, LongPassAccuracy, StandingTacklePower, StandingTackleResistance, SlidingTacklePower, SlidingTackleResistance)
};

}  // namespace Tarnwick::Pellaro::Ingame
