#include "match/character/services/actor_ball_service.h"

#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

void ActorBallService::TakeControlOverBall(IngameBallFacade& ball)
{
    auto& owned = model_.BallData.BallFacade;
    if (!model_.IsEnabled || ball.Stopped() || ball.IsHeldBy(*this)) return;
    if (owned && owned->IsHeldBy(*this)) EndControllingBall();
    owned = ball;
    if (!ball.AssignFollowTarget(*this)) return;
    SetSafely(model_.BallData.BallReceiveTime, steps_.Now());
    RefreshHasBall();
}

void ActorBallService::EndControllingBall()
{
    if (auto& ball = model_.BallData.BallFacade) ball->ClearFollowTarget(*this);
    RefreshHasBall();
    if (!model_.BallData.HasBall.Value()) SetSafely(model_.LastReceivedPass, nullptr);
}

// Subscribers may take the ball away again or give it back, so the ball itself tells who holds it.
void ActorBallService::RefreshHasBall()
{
    auto& ball = model_.BallData.BallFacade;
    SetSafely(model_.BallData.HasBall, ball && ball->IsHeldBy(*this));
}

}  // namespace Tarnwick::Pellaro::Ingame
