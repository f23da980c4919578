/*
 * Each recovery gets its own copy of the effect, so several can play at once.
 */
#include "match/show/health/heal_effects.h"

#include "match/show/show_once.h"

namespace Tarnwick::Pellaro::Ingame {

void HealEffects::Show(const ShotRecoveryData& recovery)
{
    auto& effect = Engine::Instantiate(*_effect, &GetObject());
    effect.GetTransform().SetPosition(recovery.Position);
    effect.GetObject().SetActive(true);
    // The copy has to live until its effect has played.
    DestroyAfter(effect.ShowAsync(recovery.Health), effect.GetObject()).Forget();
}

}  // namespace Tarnwick::Pellaro::Ingame
