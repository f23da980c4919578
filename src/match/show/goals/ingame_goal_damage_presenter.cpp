/*
 * Flashes the frame of a goal, or swaps its crossbar for the broken one. ShowDamage begins with
 * Reset, so that nothing of an earlier goal is left.
 */
#include "match/show/goals/ingame_goal_damage_presenter.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameGoalDamagePresenter::ShowDamage(const GoalData& goal)
{
    Reset();
    if (goal.IsKo) {
        SetDestroyed(true);
        return _destroyEffect->ShowAsync().Forget();
    }
    // The absolute value of rest goes from 1 to 0 and back to 1, so the frame starts plain, is
    // fully _damagedColor halfway, and ends plain.
    flashing_ = Engine::TweenValue(*this, 1, -1, _damageEffectDuration,
                                   [this](float rest) { SetColor(Engine::Mix(_damagedColor, {}, std::abs(rest))); });
}

void IngameGoalDamagePresenter::Reset()
{
    flashing_.Kill();
    SetColor({});
    SetDestroyed(false);
    _destroyEffect->Stop();
}

void IngameGoalDamagePresenter::SetDestroyed(bool isDestroyed)
{
    _crossbar->SetActive(!isDestroyed);
    _destroyedCrossbar->SetActive(isDestroyed);
}

void IngameGoalDamagePresenter::SetColor(Engine::Color color)
{
    for (auto& part : _frame) part->color = color;
}

}  // namespace Tarnwick::Pellaro::Ingame
