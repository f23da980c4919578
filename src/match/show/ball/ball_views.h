// Shows every ball of a match from its creation on.
#pragma once
#include "match/show/ball/ingame_ball_view.h"

namespace Tarnwick::Pellaro::Ingame {

class BallViews final : public Engine::Component {
public:
    void Inject(Engine::Container& modules, BallsFacade& balls, MatchSteps& steps);
    void OnCreated() override;
    void OnUpdate() override;

private:
    void Show(IngameBallFacade& ball);
    void Hide(IngameBallFacade& ball);
    void Step(float seconds);

    Engine::Handle<IngameBallView> _ball;

    Engine::Container* modules_ = nullptr;
    BallsFacade* balls_ = nullptr;
    MatchSteps* steps_ = nullptr;
    std::vector<Engine::Handle<IngameBallView>> views_;  // a new ball reuses the view of one that has gone

public:
    FIELDS(BallViews, _ball)
};

}  // namespace Tarnwick::Pellaro::Ingame
