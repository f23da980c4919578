/*
 * Turns the team's boosts into entries of the model's velocity multipliers. The permanent one is
 * refreshed by Reset whenever a boost is added, while events of tackling, pressing and stun add
 * others that start at the current match time and last a limited while.
 */
#include "match/character/running/velocity_boosts_system.h"

namespace Tarnwick::Pellaro::Ingame {

void ActorVelocityBoostsSystem::Initialize()
{
    MatchRestartable::Initialize();
    boosts_.OnNewBoostAdded().Subscribe({this, &ActorVelocityBoostsSystem::Reset});
    model_.Tackle.OnSuccessfulTacklePerformed.Subscribe({this, &ActorVelocityBoostsSystem::SpeedUpAfterTackle});
    model_.PressingModel.IsPerformingPress.Subscribe({this, &ActorVelocityBoostsSystem::SpeedUpAfterTackle});
    model_.HasStun.Subscribe({this, &ActorVelocityBoostsSystem::SpeedUpAfterRecovery});
}

void ActorVelocityBoostsSystem::Reset()
{
    constexpr auto id = ActorVelocityMultiplierData::SpeedBoostId;
    // Without the boost the entry is removed, so a bonus set earlier does not linger.
    if (auto* boost = Find(BoostType::SpeedBonus)) Replace(model_.VelocityMultipliers, {{id, 0, endless}, boost->ValueOne});
    else RemoveById(model_.VelocityMultipliers, id);
}

void ActorVelocityBoostsSystem::SpeedUpAfterTackle()
{
    auto* boost = Find(BoostType::KickOutSpeedBoost);
    if (boost)
        Replace(model_.VelocityMultipliers, {{ActorVelocityMultiplierData::AfterTackleId, steps_.Now(), boost->ValueTwo}, boost->ValueOne});
}

void ActorVelocityBoostsSystem::SpeedUpAfterRecovery(const bool& hasStun)
{
    constexpr double duration = 2;
    // The subscription reports both changes of HasStun; only its end, when the figure recovers,
    // earns the bonus.
    if (hasStun) return;
    if (auto* boost = Find(BoostType::QuickRecovery))
        model_.VelocityMultipliers.Add({{ActorVelocityMultiplierData::QuickRecoveryId, steps_.Now(), duration}, boost->ValueTwo});
}

}  // namespace Tarnwick::Pellaro::Ingame
