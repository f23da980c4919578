// The kicks of one figure: what it aims at, and how it lets go of the ball.
#pragma once
#include "match/character/character_parts.h"
#include "match/character/services/actor_ball_service.h"
#include "match/kicks/character/kick_service.h"
#include "match/kicks/kick_facade.h"
#include "match/kicks/targets/kick_targets_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class CharacterKicks : public ICharacterSystem {
public:
    CharacterKicks(IngameCharacterFacade& character, IngameCharacterModel& model, IngameCharacterView& view, ActorBallService& ball,
                   KickFacade& kicks, KickTargetsFacade& targets, Engine::All<IIngameCharacterKickService> services);

    void DefineKickTarget(Engine::Vector3 direction);  // aims at the best one there; at none without the ball
    KickTarget* TryFindBestTarget(Engine::Vector3 from, Engine::Vector3 direction) const;

    void KickWithCurrentKickService();  // at the current target
    void PrepareForKick();              // lets go of the ball, and cannot take it again at once
    void MakeKick(IngameBallFacade& ball, Engine::Vector3 force, float uncontrolableDuration, float predictedDistance);

    void Step(float seconds) override;

private:
    IIngameCharacterKickService* GetServiceForTarget(const KickTarget* target) const;
    void AssignKickTarget(KickTarget* target);

    IngameCharacterFacade& character_;
    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    ActorBallService& ball_;
    KickFacade& kicks_;
    KickTargetsFacade& targets_;
    Engine::All<IIngameCharacterKickService> services_;
    float justKicked_ = 0;  // seconds left
};

}  // namespace Tarnwick::Pellaro::Ingame
