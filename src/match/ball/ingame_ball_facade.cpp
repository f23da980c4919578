/*
 * Moves a ball between free, held and stopped, and keeps its body, the holder pointer and the
 * observable owner flag in step. Taking and kicking first go through LeaveHolder, which asks the
 * holder to lose the ball; the holder answers through ClearFollowTarget. While the ball is held,
 * Step carries the body towards the holder's control position.
 */
#include "match/ball/ingame_ball_facade.h"

#include "framework/log/log.h"
#include "toolkit/math/geometry.h"
#include "toolkit/observable/set_safely.h"

#include <glm/common.hpp>

namespace Tarnwick::Pellaro::Ingame {

using Halvene::Log;

IngameBallFacade::IngameBallFacade(BallId id, Physics::Ground& ground, const BallSettings& settings, Engine::Vector3 position)
    : id_(id),
      settings_(settings),
      body_(ground, settings.Body, Physics::OnGround(position))
{
    body_.SetOwner(*this);
}

bool IngameBallFacade::AssignFollowTarget(IBallHolder& holder)
{
    if (Stopped()) Log::Error("ball is stopped! assigned ignored");
    // Comes before LeaveHolder, so that a holder taking its own ball again neither loses it nor
    // restarts the approach.
    if (IsHeldBy(holder)) return true;
    if (Stopped() || !LeaveHolder()) return false;
    holder_ = &holder;
    heldDuration_ = 0;
    startDistance_ = glm::distance(Position(), holder.BallControlPosition());
    body_.Hold();
    TellOwner(true);
    // Subscribers to the owner flag may already have moved the ball on, hence a second look at the
    // holder.
    return IsHeldBy(holder);
}

void IngameBallFacade::ClearFollowTarget(const IBallHolder& holder)
{
    // A late call from a former holder must not take the ball from the present one.
    if (!IsHeldBy(holder)) return;
    holder_ = nullptr;
    body_.Release();
    TellOwner(false);
}

bool IngameBallFacade::LeaveHolder()
{
    // A nested action raises the count again: this call notes 5, a subscriber's kick makes it 6,
    // and the outer action gives up.
    auto change = ++changes_;
    if (holder_) Engine::Guarded([&] { holder_->LoseBall(); });
    return changes_ == change;
}

void IngameBallFacade::TellOwner(bool hasOwner) { SetSafely(hasOwner_, hasOwner); }

bool IngameBallFacade::Kick(const IKickData& kick)
{
    if (Stopped() || !LeaveHolder()) return false;
    lastKickingCharacterId_ = kick.KickCharacterId;
    body_.Kick(Physics::OnGround(kick.KickForce));
    return true;
}

bool IngameBallFacade::Shot(const ShotData& shot)
{
    if (!Kick(shot)) return false;
    currentDamage_ = shot.Damage;
    return true;
}

void IngameBallFacade::Stop()
{
    // Stopped first, so that whoever reacts to the loss can no longer kick or take the ball.
    body_.Stop();
    LeaveHolder();
}

void IngameBallFacade::RollOut()
{
    body_.RollOut();
    LeaveHolder();
}

void IngameBallFacade::DoGoalEffect(const GoalData& goal)
{
    Stop();
    Engine::Guarded([&] { onGoalEffect_.Fire(goal); });
}

std::optional<float> IngameBallFacade::TryGetEstimatedTimeToReachDistance(float distance, float force) const
{
    return Math::TryGetEstimatedTimeToReachDistance(distance, force, Drag());
}

// The ball comes to the foot a little faster with each step, and arrives after a time that grows with the distance.
void IngameBallFacade::Step(float seconds)
{
    if (!holder_) return;
    heldDuration_ += seconds;
    float duration = settings_.MaxLerpToHoldPositionDurationPerUnit * startDistance_;
    // A share of the way still left, not of the whole: with 0.1 s per unit and 2 units at the
    // start, it is 0.25 after 0.05 s. A duration of zero gives 1 without dividing.
    float share = heldDuration_ < duration ? heldDuration_ / duration : 1;
    body_.Carry(glm::mix(body_.Position(), Physics::OnGround(holder_->BallControlPosition()), share));
}

void IngameBallFacade::End()
{
    // The holder has to let go while handles to the ball still work.
    Stop();
    EndLife();
}

}  // namespace Tarnwick::Pellaro::Ingame
