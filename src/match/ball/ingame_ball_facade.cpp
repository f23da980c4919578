#include "match/ball/ingame_ball_facade.h"

#include "toolkit/math/geometry.h"

namespace Tarnwick::Pellaro::Ingame {

IngameBallFacade::IngameBallFacade(BallId id, Physics::Ground& ground, Engine::Vector3 position)
    : id_(id),
      body_(ground, {}, Physics::OnGround(position))
{
    body_.SetOwner(*this);
}

void IngameBallFacade::AssignFollowTarget(IBallHolder& holder)
{
    if (Stopped()) return;
    LeaveHolder();
    holder_ = &holder;
    body_.Hold();
    hasOwner_.SetValue(true);
}

void IngameBallFacade::ClearFollowTarget(const IBallHolder& holder)
{
    if (holder_ != &holder) return;
    holder_ = nullptr;
    body_.Release();
    hasOwner_.SetValue(false);
}

void IngameBallFacade::LeaveHolder()
{
    if (holder_) holder_->LoseBall();
}

void IngameBallFacade::Kick(const IKickData& kick)
{
    if (Stopped()) return;
    LeaveHolder();
    lastKickingCharacterId_ = kick.KickCharacterId;
    body_.Kick(Physics::OnGround(kick.KickForce));
}

void IngameBallFacade::Shot(const ShotData& shot)
{
    currentDamage_ = shot.Damage;
    Kick(shot);
}

void IngameBallFacade::Stop()
{
    LeaveHolder();
    body_.Stop();
}

void IngameBallFacade::DoGoalEffect(const GoalData& goal)
{
    Stop();
    onGoalEffect_.Fire(goal);
}

std::optional<float> IngameBallFacade::TryGetEstimatedTimeToReachDistance(float distance, float force) const
{
    return Math::TryGetEstimatedTimeToReachDistance(distance, force, Drag());
}

void IngameBallFacade::Step()
{
    if (holder_) body_.Carry(Physics::OnGround(holder_->BallControlPosition()));
}

}  // namespace Tarnwick::Pellaro::Ingame
