// One-touch kicks: right after a pass has arrived, or requested shortly before that.
#pragma once
#include "match/kicks/character/character_kicks.h"

namespace Tarnwick::Pellaro::Ingame {

class AthleteOneTouchKickService {
public:
    AthleteOneTouchKickService(IngameCharacterModel& model, const AthleteSharedSettings& settings, KickFacade& kicks, MatchSteps& steps)
        : model_(model),
          settings_(settings.KickSettings),
          kicks_(kicks),
          steps_(steps)
    {
    }

    bool IsOneTouchKick() const { return IsBallHoldDurationValidForOneTouch() || IsActionValidForPendingOneTimeKick(); }  // if it kicks now
    bool IsBallHoldDurationValidForOneTouch() const
    {
        return steps_.Now() - model_.BallData.PassReceiveTime.Value() <= settings_.OneTouchWithBallWindow;
    }
    bool IsActionValidForPendingOneTimeKick() const
    {
        return model_.InputController.HasDirectionSinceAction() && kicks_.HasFinishedPassWithinTimeWindow(model_.ActorId(), 0.1f) &&
               steps_.Now() <= model_.InputController.LastActionTime() + settings_.OneTouchWithoutBallWindow;
    }

private:
    IngameCharacterModel& model_;
    const AthleteSharedKickSettings& settings_;
    KickFacade& kicks_;
    MatchSteps& steps_;
};

// If the player taps before the ball arrives and then points somewhere, the figure kicks there as soon as it has the ball.
class ActorFireActionForPendingOneTimeKickSystem : public Engine::IInitializable {
public:
    ActorFireActionForPendingOneTimeKickSystem(IngameCharacterModel& model, CharacterKicks& kicks, AthleteOneTouchKickService& oneTouch)
        : model_(model),
          kicks_(kicks),
          oneTouch_(oneTouch)
    {
    }
    void Initialize() override { model_.BallData.HasBall.Subscribe({this, &ActorFireActionForPendingOneTimeKickSystem::HandleHasBall}); }

private:
    void HandleHasBall(const bool& hasBall)
    {
        if (!hasBall || !oneTouch_.IsActionValidForPendingOneTimeKick()) return;
        kicks_.DefineKickTarget(Normalized(model_.InputController.LastNonZeroDirection()));
        model_.InputController.FireAction();
    }

    IngameCharacterModel& model_;
    CharacterKicks& kicks_;
    AthleteOneTouchKickService& oneTouch_;
};

}  // namespace Tarnwick::Pellaro::Ingame
