// How a figure holds a ball and lets go of it.
#pragma once
#include "match/ball/ingame_ball_facade.h"
#include "match/character/ingame_character_model.h"
#include "match/character/ingame_character_view.h"

namespace Tarnwick::Pellaro::Ingame {

class ActorBallService : public IBallHolder {
public:
    ActorBallService(IngameCharacterModel& model, IngameCharacterView& view) : model_(model), view_(view) {}

    void TakeControlOverBall(IngameBallFacade& ball)
    {
        if (ball.Stopped()) return;
        ball.AssignFollowTarget(*this);
        model_.BallData.BallFacade = ball;
        model_.BallData.HasBall.SetValue(true);
    }
    void EndControllingBall()
    {
        if (auto& ball = model_.BallData.BallFacade) ball->ClearFollowTarget(*this);
        model_.BallData.HasBall.SetValue(false);
        model_.LastReceivedPass.SetValue(nullptr);
    }

    Engine::Vector3 BallControlPosition() const override { return view_.BallControlPosition(); }
    void LoseBall() override { EndControllingBall(); }

private:
    IngameCharacterModel& model_;
    IngameCharacterView& view_;
};

}  // namespace Tarnwick::Pellaro::Ingame
