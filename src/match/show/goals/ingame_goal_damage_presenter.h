// What happens to a goal's frame when a goal is scored: it flashes, and breaks on a knock-out.
#pragma once
#include "engine/animation/tween.h"
#include "engine/graphics/solids/solid.h"
#include "match/kicks/records.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalDamagePresenter final : public Engine::Component {
public:
    void ShowDamage(const GoalData& goal);
    void Reset();

private:
    void SetDestroyed(bool isDestroyed);
    void SetColor(Engine::Color color);

    std::vector<Engine::Handle<Engine::Solid>> _frame;  // posts and crossbar
    Engine::Handle<Engine::Object> _crossbar;
    Engine::Handle<Engine::Object> _destroyedCrossbar;
    Engine::Color _damagedColor;
    float _damageEffectDuration = 1.5f;  // seconds
    Engine::Handle<VfxEffect> _destroyEffect;

    Engine::Tween flashing_;

public:
    FIELDS(IngameGoalDamagePresenter, _frame, _crossbar, _destroyedCrossbar, _damagedColor, _damageEffectDuration, _destroyEffect)
};

}  // namespace Tarnwick::Pellaro::Ingame
