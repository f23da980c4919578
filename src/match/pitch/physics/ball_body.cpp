/*
 * Moves a ball over the ground. A free ball rolls and bounces in Roll, a held one is carried until
 * Kick or Release frees it, and a stopped one ignores Kick, Hold and RollOut. Kicks, set positions
 * and changes of state raise changes_, so a caller can compare the count to see whether the ball
 * was interfered with; Roll does not raise it.
 */
#include "match/pitch/physics/ground.h"
#include "match/pitch/physics/slide.h"

namespace Tarnwick::Pellaro::Ingame::Physics {

BallBody::BallBody(Ground& ground, BallTraits traits, Vector2 position)
    : Body(Layer::Balls, Shape::Disc(traits.radius), {position}),
      ground_(&ground),
      traits_(traits),
      way_{position}
{
    ground.balls_.Join(*this);
}

BallBody::~BallBody()
{
    if (ground_) ground_->Forget(*this);
}

void BallBody::SetPosition(Vector2 position)
{
    place_.position = position;
    way_.assign(1, position);
    ++changes_;
}

void BallBody::Kick(Vector2 force)
{
    if (IsStopped()) return;
    Release();
    // The force replaces the velocity; what speed was left is lost.
    velocity_ = force;
    ++changes_;
}

void BallBody::Hold()
{
    if (!IsStopped()) LeaveTheGame(State::Held);
}

void BallBody::Stop() { LeaveTheGame(State::Stopped); }

void BallBody::RollOut()
{
    if (IsStopped()) return;
    // Saved because LeaveTheGame clears it, and this ball has to roll on.
    auto velocity = velocity_;
    LeaveTheGame(State::RollingOut);
    velocity_ = velocity;
}

void BallBody::LeaveTheGame(State state)
{
    state_ = state;
    isActive_ = false;
    velocity_ = {0, 0};
    ++changes_;
    if (ground_) ground_->LeaveSensors(*this);
}

void BallBody::Release()
{
    if (!IsHeld()) return;
    state_ = State::Free;
    isActive_ = true;
    ++changes_;
}

void BallBody::Carry(Vector2 to)
{
    if (IsHeld()) SlideTo(to);
}

void BallBody::SlideTo(Vector2 position)
{
    if (!ground_) return;
    SetPosition(Slide(Position(), position - Position(), Radius(), [&](Vector2& target, Vector2 from) {
        bool isClear = true;
        // Goes through all obstacles even after one is in the way, as `target` is handed on from
        // one to the next.
        for (auto* obstacle : ground_->obstacles_)
            if (IsStoppedBy(obstacle, target, Radius())) isClear &= IsClear(target, from, Radius(), *obstacle);
        return isClear;
    }));
}

bool BallBody::IsStoppedBy(const Obstacle* obstacle, Vector2 point, float reach)
{
    return obstacle && obstacle->IsActive() && obstacle->GetLayer() & (Layer::Walls | Layer::Nets) && obstacle->IsNear(point, reach);
}

void BallBody::Roll(float seconds)
{
    // Bounded by 0, so that a strong drag or a long step halts the ball instead of turning it
    // back.
    velocity_ *= std::max(0.0f, 1 - traits_.drag * seconds);
    Vector2 move = velocity_ * seconds;
    way_.assign(1, Position());
    meetings_.clear();
    // After four touches the rest of the move is dropped, and the ball ends the step at the last
    // one.
    for (int bounces = 0; bounces < 4; ++bounces) {
        std::optional<Touch> first;
        std::size_t met = 0;
        for (std::size_t i = 0; i < ground_->obstacles_.Size(); ++i) {
            auto* obstacle = ground_->obstacles_[i];
            if (!IsStoppedBy(obstacle, Position(), Radius() + glm::length(move))) continue;
            // Growing the obstacle by the radius lets the ball be treated as a point.
            auto touch = FirstTouch(obstacle->GetShape().Grown(Radius()), obstacle->GetPlace(), Position(), move);
            if (touch && (!first || touch->share < first->share)) first = touch, met = i;
        }
        place_.position += move * (first ? first->share : 1);
        way_.push_back(Position());
        if (!first) break;
        // Records the speed before the bounce, so it must come before velocity_ changes below.
        meetings_.push_back({met, Position() - first->normal * Radius(), first->normal, glm::length(velocity_)});
        // It leaves at the angle at which it came, as players expect of a wall pass, but loses as much speed as in a real bounce.
        float into = glm::dot(velocity_, first->normal), speed = glm::length(velocity_);
        float kept = traits_.bounciness * ground_->obstacles_[met]->Bounciness();
        // With velocity (3, -4), normal (0, 1) and kept 0.5 this is the root of 0.52, 0.72: the
        // speed falls from 5 to 3.6, as for (3, 2), but the direction is that of (3, 4).
        float share = speed > 0 ? std::sqrt(std::max(0.0f, 1 - into * into * (1 - kept * kept) / (speed * speed))) : 0;
        velocity_ = glm::reflect(velocity_, first->normal) * share;
        // The rest of the move shrinks by the same share as the speed.
        move = glm::reflect(move * (1 - first->share), first->normal) * share;
    }
}

}  // namespace Tarnwick::Pellaro::Ingame::Physics
