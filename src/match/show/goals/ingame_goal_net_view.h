// The net of a goal: it bulges where a ball hits it.
#pragma once
#include "engine/animation/animation.h"
#include "engine/graphics/solids/solid.h"
#include "match/ball/balls_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalNetView final : public Engine::Component {
public:
    void Inject(BallsFacade& balls) { balls_ = &balls; }
    void OnCreated() override;

private:
    void Watch(IngameBallFacade& ball) { ball.Body().OnBounce.Join({this, &IngameGoalNetView::HandleBounce}); }
    void HandleBounce(const Physics::Bounce& bounce);

    Engine::Handle<Engine::Animation> _animation;
    Engine::Handle<Engine::Solid> _back;  // its height is how far a hard shot bulges it
    float _hardSpeed = 12;                // metres a second

    BallsFacade* balls_ = nullptr;
    float height_ = 0;

public:
    FIELDS(IngameGoalNetView, _animation, _back, _hardSpeed)
};

}  // namespace Tarnwick::Pellaro::Ingame
