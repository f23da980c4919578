// Lets a figure take balls that come near it, if it may. All rules are checked again in every step while the ball is there.
#pragma once
#include "match/character/ball_control/athlete_pass_ball_control_service.h"
#include "match/character/ball_control/athlete_shot_ball_bounce_service.h"
#include "match/character/triggers.h"

namespace Tarnwick::Pellaro::Ingame {

// Holds only references, and its subscriptions point back to it, so the order of lifetimes
// matters: the collaborators must outlive it.
class AthleteBallControlSystem : public Engine::IInitializable {
public:
    AthleteBallControlSystem(IngameCharacterModel& model, ActorBallService& balls, KickFacade& kicks, IngameBoostsFacade& boosts,
                             MatchSteps& steps, const AthleteSharedSettings& settings, AthletePassBallControlService& passes,
                             AthleteShotBallBounceService& bounces, IngameCharacterCatchBallTriggerProxy& catching,
                             ActorMagnetCatchBallTriggerProxy& magnet, IngameCharacterShotBounceTriggerProxy& body);
    void Initialize() override;

private:
    void HandleBallCatchInRange(IngameBallFacade& ball);
    // Does nothing unless the team has the magnet boost, which is looked up on each call.
    void HandleBallInMagnetRange(IngameBallFacade& ball);
    void HandleBallBounceInRange(IngameBallFacade& ball);
    // Concerns the ball's owner and the figure's own state, not how the ball was kicked; IsOver
    // and IsControllable judge that.
    bool CanTake(const IngameBallFacade& ball) const;
    bool IsOver(const ShotData& shot) const;
    bool IsControllable(const KickData& kick) const;
    // For balls that do not go through the pass service; callers have checked CanTake.
    void Take(IngameBallFacade& ball);

    IngameCharacterModel& model_;
    ActorBallService& balls_;
    KickFacade& kicks_;
    IngameBoostsFacade& boosts_;
    MatchSteps& steps_;
    // Refers to a part of the shared settings given to the constructor, not to a copy.
    const AthleteBallControlSettings& settings_;
    AthletePassBallControlService& passes_;
    AthleteShotBallBounceService& bounces_;
    IngameCharacterCatchBallTriggerProxy& catching_;
    ActorMagnetCatchBallTriggerProxy& magnet_;
    IngameCharacterShotBounceTriggerProxy& body_;
};

}  // namespace Tarnwick::Pellaro::Ingame
