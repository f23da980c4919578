// Shows the player where their shot would go: a line of dots from the figure to the goal.
#pragma once
#include "engine/animation/curve.h"
#include "engine/graphics/flat/sprites.h"
#include "match/pitch/goals/ingame_goals_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalTargetingMarkDotView final : public Engine::Component {
public:
    void Show(Engine::Vector3 position, float scale, float alpha);
    void SetBoosted(bool isBoosted, bool isBoostDot);  // isBoosted: a boost extends the range; isBoostDot: beyond the range without it

private:
    Engine::Handle<Engine::SpriteRenderer> _dot;
    Engine::Handle<Engine::Object> _highlight;
    Engine::Color _defaultColor;
    Engine::Color _boostedColor;

public:
    FIELDS(IngameGoalTargetingMarkDotView, _dot, _highlight, _defaultColor, _boostedColor)
};

class IngameGoalTargetingMarkView final : public Engine::Component {
public:
    void Inject(IngameGoalsFacade& goals) { goals_ = &goals; }
    void OnUpdate() override;

private:
    std::size_t Show(const IngameGoalFacade& goal, const TargetingMark& mark);  // returns the number of dots
    IngameGoalTargetingMarkDotView& GetDot(std::size_t index);

    Engine::Handle<IngameGoalTargetingMarkDotView> _dot;
    float _markDistanceFromCenter = 2;  // metres in front of the goal
    float _minDistanceFromPlayer = 1;
    float _firstDotDistanceFromPivot = 0.5f;
    float _dotsDistance = 1;
    float _pivotHeight = 0.2f;
    float _cantScoreAlpha = 0.25f;
    Engine::Curve _alphaCurve;  // 0: at the player, 1: at the goal
    Engine::Curve _scaleCurve;

    IngameGoalsFacade* goals_ = nullptr;
    std::vector<Engine::Handle<IngameGoalTargetingMarkDotView>> dots_;  // unused ones are switched off

public:
    FIELDS(IngameGoalTargetingMarkView, _dot, _markDistanceFromCenter, _minDistanceFromPlayer, _firstDotDistanceFromPivot, _dotsDistance,
           _pivotHeight, _cantScoreAlpha, _alphaCurve, _scaleCurve)
};

}  // namespace Tarnwick::Pellaro::Ingame
