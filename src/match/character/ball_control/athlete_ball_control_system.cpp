/*
 * Decides for one figure what to do with a ball that one of its three triggers reports. The catch
 * and magnet handlers both ask CanTake, then look up the pass or kick the ball belongs to; they
 * hand passes to the pass service and take other balls directly. The body handler cares only for
 * shots and leaves them to the bounce service. No verdict is stored, so each call judges afresh
 * from the model, the kicks and the clock.
 */
#include "match/character/ball_control/athlete_ball_control_system.h"

namespace Tarnwick::Pellaro::Ingame {

AthleteBallControlSystem::AthleteBallControlSystem(IngameCharacterModel& model, ActorBallService& balls, KickFacade& kicks,
                                                   IngameBoostsFacade& boosts, MatchSteps& steps, const AthleteSharedSettings& settings,
                                                   AthletePassBallControlService& passes, AthleteShotBallBounceService& bounces,
                                                   IngameCharacterCatchBallTriggerProxy& catching, ActorMagnetCatchBallTriggerProxy& magnet,
                                                   IngameCharacterShotBounceTriggerProxy& body)
    : model_(model),
      balls_(balls),
      kicks_(kicks),
      boosts_(boosts),
      steps_(steps),
      settings_(settings.BallControlSettings),
      passes_(passes),
      bounces_(bounces),
      catching_(catching),
      magnet_(magnet),
      body_(body)
{
}

void AthleteBallControlSystem::Initialize()
{
    catching_.OnBallInRange().Subscribe({this, &AthleteBallControlSystem::HandleBallCatchInRange});
    magnet_.OnBallInRange().Subscribe({this, &AthleteBallControlSystem::HandleBallInMagnetRange});
    body_.OnBallInRange().Subscribe({this, &AthleteBallControlSystem::HandleBallBounceInRange});
}

bool AthleteBallControlSystem::CanTake(const IngameBallFacade& ball) const
{
    // A figure that has just kicked is refused too, or it could catch its own kick while the ball
    // is still in range.
    auto& hand = model_.BallData;
    return !ball.HasOwner().Value() && !hand.HasBall.Value() && !hand.JustKickedBall.Value() && !model_.HasStun.Value() &&
           !model_.Tackle.IsTackling.Value();
}

// Nobody stops a super shot, but one that has missed must not lie there for ever.
bool AthleteBallControlSystem::IsOver(const ShotData& shot) const
{
    // Speed decides here, not age. Any other shot made at 10 s with a SkipShotDuration of 0.5 is
    // over from 10.5 s on.
    if (shot.ShotType == ShotType::Super) return glm::length(shot.Ball->Velocity()) < 1;
    return steps_.Now() - shot.CreateTime >= settings_.SkipShotDuration;
}

bool AthleteBallControlSystem::IsControllable(const KickData& kick) const
{
    // Strictly later: a kick made at 10 s and locked for 0.5 s is still closed at exactly 10.5 s.
    return steps_.Now() > kick.CreateTime + kick.UncontrolableDuration;
}

void AthleteBallControlSystem::HandleBallCatchInRange(IngameBallFacade& ball)
{
    if (!CanTake(ball)) return;
    auto* shot = kicks_.TryGetShotForBall(ball);
    auto* pass = kicks_.TryGetPassForBall(ball);
    auto* kick = kicks_.TryGetKickForBall(ball);
    // A pass goes by its service's rules alone. Otherwise the shot and the kick must both permit
    // it, where there are any; a ball with neither is free to take.
    if (pass) passes_.HandleBall(ball, *pass);
    else if ((!shot || IsOver(*shot)) && (!kick || IsControllable(*kick))) Take(ball);
}

void AthleteBallControlSystem::HandleBallInMagnetRange(IngameBallFacade& ball)
{
    auto* boost = boosts_.FindBoost(model_.TeamData().ID, BoostType::Magnet);
    if (!boost || !CanTake(ball)) return;
    auto* pass = kicks_.TryGetPassForBall(ball);
    auto* kick = kicks_.TryGetKickForBall(ball);
    // Only a pass meant for this figure is received here. Any other ball needs a kick record whose
    // lock has run out and a speed of at most ValueTwo.
    if (pass && pass->TargetCharacter == model_.ActorId()) passes_.HandleBall(ball, *pass);
    else if (kick && IsControllable(*kick) && glm::length(ball.Velocity()) <= boost->ValueTwo) Take(ball);
}

void AthleteBallControlSystem::HandleBallBounceInRange(IngameBallFacade& ball)
{
    auto* shot = kicks_.TryGetShotForBall(ball);
    // Without the second condition, a shot leaving this figure's own foot would count as hitting
    // it.
    if (shot && !model_.BallData.JustKickedBall.Value()) bounces_.HandleBall(ball, *shot);
}

void AthleteBallControlSystem::Take(IngameBallFacade& ball)
{
    // Otherwise the provider of an earlier pass would stay attached to this ball.
    model_.LastPassProviderId = 0;
    balls_.TakeControlOverBall(ball);
}

}  // namespace Tarnwick::Pellaro::Ingame
