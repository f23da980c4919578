/*
 * Runs the press as a gauge that Step fills or drains, with the gauge, the last target and the
 * time of the press kept in the model's PressingModel. Each step first ends an expired press, then
 * checks whether the figure may press, and only then looks for a target. Once the gauge passes its
 * threshold, ActorTackleService takes the ball, CharacterKicks knocks it away and a move lock
 * holds the figure.
 */
#include "match/character/tackles/athlete_pressing_system.h"

#include "match/character/team_members.h"
#include "match/records/directions.h"
#include "meta/game/general_constants.h"
#include "toolkit/math/geometry.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

void AthletePressingSystem::Step(float seconds)
{
    auto& press = model_.PressingModel;
    if (press.IsPerformingPress.Value()) EndPress();
    if (!MayPress()) {
        press.CurrentTarget = nullptr;
        return press.PressingDuration.SetValue(0);
    }
    auto* target = FindTarget();
    // The last target is remembered while none is found, so the gauge drains instead of being
    // cleared. Only a different carrier makes it start from zero.
    bool isAnother = target && press.CurrentTarget && press.CurrentTarget != target;
    if (target) press.CurrentTarget = target;
    float gain = target ? GetGain(*target) : 0;
    // With the defaults, a gain of 1 over 0.02 seconds adds 0.02, already above the threshold of
    // 0.01. No gain takes 0.02 off, never below 0.
    float change = gain > 0 ? gain : -settings_.DecreasingSpeedMultiplier;
    press.PressingDuration.SetValue(std::max((isAnother ? 0 : press.PressingDuration.Value()) + change * seconds, 0.0f));
    // The gauge also fills against an invincible target, so the tackle follows as soon as the
    // invincibility ends.
    if (target && !target->IsInvincibility() && press.PressingDuration.Value() > settings_.RequiredAmountToTakeBall)
        PerformPressTackle(*target);
}

void AthletePressingSystem::EndPress()
{
    auto& press = model_.PressingModel;
    if (steps_.Now() - press.PressPerformedTime <= settings_.AfterPressLockDuration) return;
    press.PressPerformedTime = 0;
    press.IsPerformingPress.SetValue(false);
}

bool AthletePressingSystem::MayPress() const
{
    if (!model_.IsSelected.Value() || !model_.IsPressingEnabled || model_.IsLocked.Value()) return false;
    return !model_.BallData.HasBall.Value() && !model_.HasStun.Value() && !model_.Tackle.IsTackling.Value();
}

// In the player's team, the computer presses only a hero that is being steered, and anybody left alone with the ball.
IngameCharacterFacade* AthletePressingSystem::FindTarget() const
{
    auto team = model_.TeamData().ID;
    auto* carrier = FindCarrier(teams_.Get(team)) ? nullptr : FindCarrier(teams_.Opponent(team));
    if (!carrier || glm::distance(view_.Position(), carrier->Position()) > GetReach(*carrier)) return nullptr;
    // Comes before the checks below, so a carrier left alone is spared neither by its team, nor by
    // a fresh ball, nor by its facing. Reach still counts.
    if (IsLeftAloneWithBall(*carrier, steps_.Now())) return carrier;
    bool isOfPlayer = carrier->TeamData().IsPlayerTeam;
    bool isSpared = isOfPlayer && !(carrier->IsHero().Value() && carrier->IsSelected().Value());
    bool isNew = steps_.Now() - carrier->ReceiveBallTime().Value() < settings_.MinDurationWithBallToBePressed;
    float most = isOfPlayer ? settings_.MaxDirectionDotProductToPressLocalHero : settings_.MaxDirectionDotProductToPress;
    // With a limit of 0 the facings must be at least 90 degrees apart; chasing from behind gives
    // about 1 and is refused.
    bool isFacing = glm::dot(view_.FacingDirection(), carrier->FacingDirection()) <= most;
    return !isSpared && !isNew && isFacing ? carrier : nullptr;
}

float AthletePressingSystem::GetReach(const IngameCharacterFacade& target) const
{
    return target.TeamData().IsPlayerTeam ? settings_.MaxDistanceToPressLocalHero : settings_.MaxDistanceToPress;
}

float AthletePressingSystem::GetGain(const IngameCharacterFacade& target) const
{
    auto facing = view_.FacingDirection();
    float reach = GetReach(target), cone = settings_.ConeMaxAngle * (model_.IsLocalHero() ? settings_.MainPlayerConeMultiplier : 1);
    if (!Math::IsPositionInsideCone(view_.Position(), target.Position(), facing, cone, reach)) return 0;
    float angle = std::abs(SignedAngle(facing, target.FacingDirection()));
    // At 0.3 from the target with a reach of 1.2, closeness is 0.75.
    float closeness = reach > 0 ? 1 - glm::distance(view_.Position(), target.Position()) / reach : 0;
    return settings_.AngleMultiplierCurve.At(angle / 180) * settings_.DistanceMultiplierCurve.At(std::clamp(closeness, 0.0f, 1.0f));
}

void AthletePressingSystem::PerformPressTackle(IngameCharacterFacade& target)
{
    using namespace IngameConstants;
    auto& press = model_.PressingModel;
    press.PressPerformedTime = steps_.Now();
    press.PressingDuration.SetValue(0);
    float stunDuration = stats_.GetStandingTacklePower() + DefaultPressStunDuration - target.GetStandingTackleResistance();
    if (auto* ball = tackles_.TakeBall(target, std::max(stunDuration, MinPressStunDuration))) {
        auto direction = RandomDirectionWithinAngle(ball->Position() - view_.Position(), settings_.KickAngleRange, steps_.Random());
        kicks_.MakeKick(*ball, direction * settings_.KickForce, settings_.KickUncontrolableDuration, settings_.KickForce);
    }
    // The lock and the flag follow even when no ball was won, so a failed press costs the same
    // pause.
    control_.AddMoveLock("pressing", settings_.AfterPressLockDuration);
    press.IsPerformingPress.SetValue(true);
}

}  // namespace Tarnwick::Pellaro::Ingame
