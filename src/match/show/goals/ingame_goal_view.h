// The picture of a goal, as wide as the goal is in play.
#pragma once
#include "match/pitch/goals/ingame_goals_facade.h"
#include "match/show/goals/ingame_goal_damage_presenter.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalView final : public Engine::Component {
public:
    void Inject(IngameGoalsFacade& goals) { goals_ = &goals; }
    void OnUpdate() override
    {
        auto& frame = _frame->GetTransform();
        frame.SetLocalScale(SetX(frame.LocalScale(), 2 * goals_->GetGoalForTeam(_team).PostsExtend() / _frameWidth));
    }

    IngameGoalDamagePresenter& Damage() const { return *_damage; }
    void ShowGoalEffect() { _goalEffect->ShowAsync().Forget(); }  // fireworks

private:
    TeamId _team = TeamId::TeamA;  // that defends it
    Engine::Handle<Engine::Object> _frame;
    float _frameWidth = 4;  // before it is scaled
    Engine::Handle<IngameGoalDamagePresenter> _damage;
    Engine::Handle<VfxEffect> _goalEffect;

    IngameGoalsFacade* goals_ = nullptr;

public:
    FIELDS(IngameGoalView, _team, _frame, _frameWidth, _damage, _goalEffect)
};

}  // namespace Tarnwick::Pellaro::Ingame
