/*
 * Lays a line of dots for a goal that has a targeting mark. OnUpdate calls Show, which places dots
 * from the goal end back towards the figure and returns how many it used; the rest are switched
 * off. GetDot makes dots when they are first needed, and dots_ keeps them for later frames.
 */
#include "match/show/goals/ingame_goal_targeting_mark_view.h"

#include "engine/templates/instantiate.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;

void IngameGoalTargetingMarkDotView::Show(Vector3 position, float scale, float alpha)
{
    GetTransform().SetPosition(position);
    GetTransform().SetLocalScale(Vector3(scale));
    _dot->color.a = alpha;
    GetObject().SetActive(true);
}

void IngameGoalTargetingMarkDotView::SetBoosted(bool isBoosted, bool isBoostDot)
{
    _highlight->SetActive(isBoosted);
    // The new colour would overwrite the alpha that Show has set, so that alpha is carried over.
    _dot->color = (isBoostDot ? _boostedColor : _defaultColor).WithAlpha(_dot->color.a);
}

void IngameGoalTargetingMarkView::OnUpdate()
{
    std::size_t shown = 0;
    for (auto& goal : goals_->AllGoals())
        if (auto mark = goal.FindTargetingMark()) shown = Show(goal, *mark);
    for (; shown < dots_.size(); ++shown) dots_[shown]->GetObject().SetActive(false);
}

std::size_t IngameGoalTargetingMarkView::Show(const IngameGoalFacade& goal, const TargetingMark& mark)
{
    constexpr std::size_t mostDots = 30;
    bool isBoosted = mark.MaxDistance > mark.MaxDistanceWithoutBoost;
    float whole = glm::distance(mark.Origin, goal.Position()), nearest = _minDistanceFromPlayer + _markDistanceFromCenter;
    // With the default distances and a goal 10 away, nearest is 3 and length 7, so seven dots
    // stand at 0.5 to 6.5 from the pivot. At 3.5 or less there are none.
    float length = whole - nearest, place = _firstDotDistanceFromPivot;
    auto direction = DirectionTo(mark.Origin, mark.Target);
    auto pivot = mark.Origin + direction * (whole - _markDistanceFromCenter) + Vector3(0, _pivotHeight, 0);
    std::size_t index = 0;
    for (; place < length && index < mostDots; ++index, place += _dotsDistance) {
        float share = 1 - std::min(1.0f, (place + _dotsDistance) / length);
        auto& dot = GetDot(index);
        dot.Show(pivot - direction * place, _scaleCurve.At(share), mark.CanScore ? _alphaCurve.At(share) : _cantScoreAlpha);
        dot.SetBoosted(isBoosted, isBoosted && place > mark.MaxDistanceWithoutBoost - nearest);
    }
    return index;
}

IngameGoalTargetingMarkDotView& IngameGoalTargetingMarkView::GetDot(std::size_t index)
{
    // Show asks for dots in order from 0, so index is at most one past the end and one new dot is
    // enough.
    if (index == dots_.size()) dots_.emplace_back(Engine::Instantiate(*_dot, &GetObject()));
    return *dots_[index];
}

}  // namespace Tarnwick::Pellaro::Ingame
