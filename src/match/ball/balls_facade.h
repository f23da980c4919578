// The balls of a match. There is one at a time, as a rule; lessons have more.
#pragma once
#include "match/ball/ingame_ball_facade.h"
#include "match/pitch/pitch_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class BallsFacade : public Engine::Kernel {
public:
    BallsFacade(Engine::Container& module, MatchSteps& steps, PitchFacade& pitch, const BallSettings& settings)
        : Kernel(module),
          steps_(steps),
          pitch_(pitch),
          settings_(settings)
    {
    }

    const std::vector<std::unique_ptr<IngameBallFacade>>& AllBalls() const { return balls_; }  // the oldest first
    IReadOnlyObservableEvent<IngameBallFacade&>& OnBallCreated() const { return onBallCreated_; }
    IReadOnlyObservableEvent<IngameBallFacade&>& OnBallDestroyRequest() const { return onBallDestroyRequest_; }  // the ball still exists

    IngameBallFacade& CreateBall(Engine::Vector3 position);
    IngameBallFacade* TryGetMainBall() const { return balls_.empty() ? nullptr : balls_.front().get(); }
    IngameBallFacade* TryGetBall(BallId id) const;
    void DestroyBall(IngameBallFacade& ball);
    void DestroyAllBalls();
    void StopAllBalls();

    void Initialize() override;

private:
    void Carry(float seconds);

    MatchSteps& steps_;
    PitchFacade& pitch_;
    const BallSettings& settings_;
    std::vector<std::unique_ptr<IngameBallFacade>> balls_;
    std::vector<std::unique_ptr<IngameBallFacade>> destroyed_;  // until the next step: one of their own calls may have destroyed them
    ObservableEvent<IngameBallFacade&> onBallCreated_, onBallDestroyRequest_;
    BallId lastId_ = 0;
};

}  // namespace Tarnwick::Pellaro::Ingame
