/*
 * Drains or restores a figure's vigor each step and derives a speed multiplier from whether some
 * is left. Refill sets the level from the stats whenever the create data changes; ChangeSpeed then
 * eases the multiplier to its target instead of jumping.
 */
#include "match/character/running/actor_vigor_system.h"

#include "engine/animation/easing.h"

namespace Tarnwick::Pellaro::Ingame {

void ActorVigorSystem::Refill()
{
    auto& vigor = model_.VigorData;
    vigor.MaxVigorDuration = stats_.GetVigorAmount();
    vigor.VigorLeft.SetValue(vigor.MaxVigorDuration);
    vigor.HasVigor.SetValue(vigor.MaxVigorDuration > 0);
}

void ActorVigorSystem::Step(float seconds)
{
    auto& vigor = model_.VigorData;
    vigor.VigorLeft.SetValue(std::clamp(vigor.VigorLeft.Value() + Recovery() * seconds, 0.0f, vigor.MaxVigorDuration));
    vigor.HasVigor.SetValue(vigor.VigorLeft.Value() > 0);
    ChangeSpeed(seconds);
}

float ActorVigorSystem::Recovery() const
{
    if (!model_.BallData.HasBall.Value()) return settings_.VigorMoveWithoutBallRecoverySpeed;
    return model_.IsMoving.Value() ? -settings_.VigorUseSpeed : settings_.VigorIdleRecoverySpeed;
}

void ActorVigorSystem::ChangeSpeed(float seconds)
{
    constexpr float duration = 0.2f;
    float wanted = model_.VigorData.HasVigor.Value() ? 1 : settings_.NoVigorVelocityMultiplier;
    if (wanted != to_) {
        // Starting from the value reached so far keeps the speed continuous when the target flips
        // halfway through a change.
        from_ = multiplier_;
        to_ = wanted;
        changeTime_ = 0;
    }
    if (multiplier_ == to_) return;
    changeTime_ += seconds;
    // Ends on exactly to_, so the comparison above holds and the entry is left alone until the
    // target changes.
    multiplier_ = changeTime_ < duration ? glm::mix(from_, to_, Engine::Ease(Engine::Easing::OutSine, changeTime_ / duration)) : to_;
    Replace(model_.VelocityMultipliers, {{"Vigor", 0, endless}, multiplier_});
}

}  // namespace Tarnwick::Pellaro::Ingame
