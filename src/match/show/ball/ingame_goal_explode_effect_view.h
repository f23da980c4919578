#pragma once
#include "engine/graphics/flat/sprites.h"
#include "match/kicks/records.h"
#include "toolkit/effects/vfx_effect.h"

#include <fmt/format.h>

namespace Tarnwick::Pellaro::Ingame {

// The ball bursts in the goal and shows the damage that it deals.
class IngameGoalExplodeEffectView final : public Engine::Component {
public:
    void Setup(const GoalDamageData& damage)
    {
        _damage->text = std::to_string(damage.BaseDamage);
        if (_extraDamage) _extraDamage->text = fmt::format("+{0}", damage.DealtDamage - damage.BaseDamage);
    }
    VfxEffect& Effect() const { return *_effect; }

private:
    Engine::Handle<VfxEffect> _effect;
    Engine::Handle<Engine::WorldText> _damage;
    Engine::Handle<Engine::WorldText> _extraDamage;  // only if a goal deals more than the shot's damage

public:
    FIELDS(IngameGoalExplodeEffectView, _effect, _damage, _extraDamage)
};

}  // namespace Tarnwick::Pellaro::Ingame
