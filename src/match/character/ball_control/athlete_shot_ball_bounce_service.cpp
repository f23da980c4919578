/*
 * Makes a figure's body act on an opponent's shot that hits it. The shooters' boosts decide: a
 * freeze boost stuns the figure, and unless they have piercing shots, the ball is sent back as a
 * new kick by this figure. Freezing does not rule out deflecting. Super shots, shots by the own
 * team and those that are over have no effect.
 */
#include "match/character/ball_control/athlete_shot_ball_bounce_service.h"

#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

AthleteShotBallBounceService::AthleteShotBallBounceService(IngameCharacterModel& model, KickFacade& kicks, IngameBoostsFacade& boosts,
                                                           MatchTeams& teams, MatchSteps& steps, const AthleteSharedSettings& settings)
    : model_(model),
      kicks_(kicks),
      boosts_(boosts),
      teams_(teams),
      steps_(steps),
      settings_(settings)
{
}

void AthleteShotBallBounceService::HandleBall(IngameBallFacade& ball, const ShotData& shot)
{
    bool isOver = steps_.Now() - shot.CreateTime >= settings_.BallControlSettings.SkipShotDuration;
    if (isOver || shot.ShotType == ShotType::Super || shot.KickTeamId == model_.TeamData().ID) return;
    auto shooters = teams_.Opponent(model_.TeamData().ID).data.ID;
    if (auto* freeze = boosts_.FindBoost(shooters, BoostType::OpponentFreeze)) Freeze(shot, freeze->ValueOne);
    if (!boosts_.FindBoost(shooters, BoostType::PiercingShot)) Deflect(ball);
}

void AthleteShotBallBounceService::Freeze(const ShotData& shot, double duration)
{
    // The exchange stores this shot and yields the previous one, so a repeated call finds the same
    // address and adds no stun.
    if (std::exchange(frozenBy_, &shot) != &shot) model_.Stuns.Add({{CharacterStunData::FrozenId, steps_.Now(), duration}});
}

void AthleteShotBallBounceService::Deflect(IngameBallFacade& ball)
{
    auto velocity = ball.Velocity();
    float power = glm::length(velocity) * settings_.KickSettings.ShotBounceForceMultiplier;
    // Back along the flight path, give or take the angle range. A speed of 10 and a multiplier of
    // 0.5 give a power of 5 and a predicted distance of 10.
    auto direction = RandomDirectionWithinAngle(-velocity, settings_.KickSettings.ShotBounceReflectAngleRange, steps_.Random());
    model_.OnShotBounce.Fire();
    kicks_.Kick({{.KickCharacterId = model_.ActorId(),
                  .KickTeamId = model_.TeamData().ID,
                  .Ball = ball,
                  .KickForce = direction * power,
                  .PredictedDistance = 2 * power},
                 settings_.BallControlSettings.SkipShotBounceDuration});
}

}  // namespace Tarnwick::Pellaro::Ingame
