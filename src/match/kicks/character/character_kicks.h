// The kicks of one figure: at whom it aims, and how it lets go of the ball.
#pragma once
#include "match/character/services/actor_ball_service.h"
#include "match/kicks/kick_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class CharacterKicks {
public:
    CharacterKicks(IngameCharacterModel& model, ActorBallService& ball, KickFacade& kicks) : model_(model), ball_(ball), kicks_(kicks) {}

    void DefineKickTarget(Engine::Vector3 direction);  // the best one there
    void KickWithCurrentKickService();                 // at the current target
    void PrepareForKick();                             // lets go of the ball, and cannot take it again at once
    void MakeKick(IngameBallFacade& ball, Engine::Vector3 force, float uncontrolableDuration, float predictedDistance);

private:
    IngameCharacterModel& model_;
    ActorBallService& ball_;
    KickFacade& kicks_;
};

}  // namespace Tarnwick::Pellaro::Ingame
