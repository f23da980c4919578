// Kicks at once on receiving a pass: right after the ball has come, or asked for shortly before.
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

    bool IsOneTouchKick() const { return IsBallHoldDurationValidForOneTouch() || IsActionValidForPendingOneTimeKick(); }  // if he kicks now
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

// Who taps before the ball comes, and then points, kicks there as soon as he has it.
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
