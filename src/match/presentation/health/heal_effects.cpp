/*
 * Shows a copy of the healing effect where health was recovered, and destroys the copy when it is
 * over.
 */
#include "match/presentation/health/heal_effects.h"

#include "match/presentation/show_once.h"

namespace Tarnwick::Pellaro::Ingame::Presentation {

void HealEffects::Show(const ShotRecoveryData& recovery)
{
    auto& effect = Engine::Instantiate(*_effect, &GetObject());
    // Placed before it is switched on, so it does not appear elsewhere first.
    effect.GetTransform().SetPosition(recovery.Position);
    effect.GetObject().SetActive(true);
    DestroyAfter(effect.ShowAsync(recovery.Health), effect.GetObject()).Forget();
}

}  // namespace Tarnwick::Pellaro::Ingame::Presentation
