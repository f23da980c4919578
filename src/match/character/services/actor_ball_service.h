// How a figure holds a ball and lets go of it.
#pragma once
#include "match/ball/ingame_ball_facade.h"
#include "match/character/ingame_character_model.h"
#include "match/character/ingame_character_view.h"

namespace Tarnwick::Pellaro::Ingame {

// Keeps no position of its own: both position methods ask the view on every call.
class ActorBallService : public IBallHolder {
public:
    ActorBallService(IngameCharacterModel& model, IngameCharacterView& view, MatchSteps& steps) : model_(model), view_(view), steps_(steps)
    {
    }

    void TakeControlOverBall(IngameBallFacade& ball);
    void EndControllingBall();

    Engine::Vector3 Position() const override { return view_.Position(); }
    Engine::Vector3 BallControlPosition() const override { return view_.BallControlPosition(); }
    // Losing the ball through the holder interface takes the same path as a direct call to
    // EndControllingBall, so both leave the figure in the same state.
    void LoseBall() override { EndControllingBall(); }

private:
    void RefreshHasBall();

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    MatchSteps& steps_;
};

}  // namespace Tarnwick::Pellaro::Ingame
