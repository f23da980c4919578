// What a figure's statistics are worth at the moment, including boosts.
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/character/ingame_character_model.h"
#include "match/character/stats/actors_stats_facade.h"
#include "match/character/stats/athlete_shared_settings.h"

namespace Tarnwick::Pellaro::Ingame {

// Reads the figure's statistic from the model on each call, has the stats facade convert it, and
// multiplies in whatever holds only for the moment. No result is kept here, so a changed statistic
// or boost counts from the next call.
class ActorStatsService {
public:
    ActorStatsService(IngameCharacterModel& model, const AthleteSharedSettings& settings, ActorsStatsFacade& stats,
                      IngameBoostsFacade& boosts)
        : model_(model),
          settings_(settings),
          stats_(stats),
          boosts_(boosts)
    {
    }

    float GetBaseVelocity() const { return stats_.GetSpeed(Stat().Sprint.Value) * model_.GetVelocityMultiplier(); }
    float GetStatsShotRange() const { return stats_.GetShotRange(Stat().Shot.Value); }
    // The boost is looked up by team, not by figure. A range of 20 with a ValueOne of 1.5 gives
    // 30; without a boost the factor is 1.
    float GetShotRange() const
    {
        auto* boost = boosts_.FindBoost(model_.TeamData().ID, BoostType::ShootingDistanceBonus);
        return GetStatsShotRange() * (boost ? boost->ValueOne : 1);
    }
    // The one-touch flag is read at the moment of the call, so it must be set before the power is
    // asked for. With the default multiplier of 1.2, a power of 10 becomes 12.
    float GetShotPower() const
    {
        return stats_.GetShotPower(Stat().Shot.Value) *
               (model_.DidOneTouchKick.Value() ? settings_.KickSettings.OneTouchShotForceBaseMultiplier : 1);
    }
    float GetShotAccuracyAngle(float normalizedDistance) const { return stats_.GetShotAccuracy(normalizedDistance, Stat().Shot.Value); }
    float GetPassPower() const { return stats_.GetPassPower(Stat().Pass.Value); }
    float GetPassRange() const { return stats_.GetPassRange(Stat().Pass.Value); }
    float GetLongPassAccuracyAngle() const { return stats_.GetLongPassAccuracy(Stat().Pass.Value); }
    // One statistic feeds the four tackle values. The tackler's power is added to a stun duration
    // and the holder's resistance is taken off it, so they share its unit.
    float GetStandingTacklePower() const { return stats_.GetStandingTacklePower(Stat().Tackles.Value); }
    float GetStandingTackleResistance() const { return stats_.GetStandingTackleResistance(Stat().Tackles.Value); }
    float GetSlidingTacklePower() const { return stats_.GetSlidingTacklePower(Stat().Tackles.Value); }
    float GetSlidingTackleResistance() const { return stats_.GetSlidingTackleResistance(Stat().Tackles.Value); }
    float GetVigorAmount() const { return stats_.GetVigorDuration(Stat().Stamina.Value); }
    float GetWithoutBallSpeedMultiplier() const { return stats_.GetWithoutBallSpeedBonus(Stat().Stamina.Value); }

private:
    const CharacterStatisticsData& Stat() const { return model_.Statistics; }

    IngameCharacterModel& model_;
    const AthleteSharedSettings& settings_;
    ActorsStatsFacade& stats_;
    IngameBoostsFacade& boosts_;
};

}  // namespace Tarnwick::Pellaro::Ingame
