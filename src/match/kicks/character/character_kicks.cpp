#include "match/kicks/character/character_kicks.h"

#include "match/kicks/character/kick_service.h"

namespace Tarnwick::Pellaro::Ingame {

void CharacterKicks::DefineKickTarget(Engine::Vector3) {}

void CharacterKicks::KickWithCurrentKickService()
{
    PrepareForKick();
    if (model_.CurrentKickService) model_.CurrentKickService->PerformKick();
}

void CharacterKicks::PrepareForKick()
{
    if (model_.BallData.HasBall.Value()) ball_.EndControllingBall();
}

void CharacterKicks::MakeKick(IngameBallFacade& ball, Engine::Vector3 force, float uncontrolableDuration, float predictedDistance)
{
    PrepareForKick();
    KickData kick;
    kick.KickCharacterId = model_.ActorId();
    kick.KickTeamId = model_.TeamData().ID;
    kick.Ball = ball;
    kick.KickForce = force;
    kick.PredictedDistance = predictedDistance;
    kick.UncontrolableDuration = uncontrolableDuration;
    kicks_.Kick(kick);
}

}  // namespace Tarnwick::Pellaro::Ingame
