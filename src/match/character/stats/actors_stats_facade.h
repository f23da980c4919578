// Turns the statistics of players into speeds, powers, ranges and angles.
#pragma once
#include "engine/container/kernel.h"
#include "match/character/stats/actors_stats_catalog.h"

namespace Tarnwick::Pellaro::Ingame {

// Each answer depends only on the arguments and the catalog. Boosts and other passing effects are
// multiplied in by ActorStatsService, so a value taken from here directly lacks them.
class ActorsStatsFacade : public Engine::Kernel {
public:
    ActorsStatsFacade(Engine::Container& module, ActorsStatsCatalog& catalog) : Kernel(module), catalog_(catalog) {}

    float GetSpeed(int stat) const { return catalog_.SpeedStat.GetValue(stat); }
    float GetWithoutBallSpeedBonus(int stat) const { return catalog_.WithoutBallSpeedBonusStat.GetValue(stat); }
    float GetVigorDuration(int stat) const { return catalog_.VigorDuration.GetValue(stat); }
    // The one conversion with two inputs: the distance picks a point on a low and a high curve,
    // and the statistic decides how far to go from one to the other.
    float GetShotAccuracy(float normalizedDistance, int stat) const { return catalog_.ShotAccuracyStat.GetValue(normalizedDistance, stat); }
    float GetShotRange(int stat) const { return catalog_.ShotRange.GetValue(stat); }
    float GetShotPower(int stat) const { return catalog_.ShotPower.GetValue(stat); }
    float GetPassPower(int stat) const { return catalog_.PassPower.GetValue(stat); }
    float GetPassRange(int stat) const { return catalog_.PassRange.GetValue(stat); }
    float GetLongPassAccuracy(int stat) const { return catalog_.LongPassAccuracy.GetValue(stat); }
    float GetStandingTacklePower(int stat) const { return catalog_.StandingTacklePower.GetValue(stat); }
    float GetStandingTackleResistance(int stat) const { return catalog_.StandingTackleResistance.GetValue(stat); }
    float GetSlidingTacklePower(int stat) const { return catalog_.SlidingTacklePower.GetValue(stat); }
    float GetSlidingTackleResistance(int stat) const { return catalog_.SlidingTackleResistance.GetValue(stat); }

private:
    // Only a reference is kept, so the catalog must outlive the facade. Reading through const
    // still fills the mutable tables inside the plain entries on their first use.
    const ActorsStatsCatalog& catalog_;
};

}  // namespace Tarnwick::Pellaro::Ingame
