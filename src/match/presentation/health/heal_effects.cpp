#include "match/presentation/health/heal_effects.h"

#include "engine/templates/instantiate.h"

namespace Tarnwick::Pellaro::Ingame::Presentation {

void HealEffects::Show(const ShotRecoveryData& recovery)
{
    auto& effect = Engine::Instantiate(*_effect, &GetObject());
    effect.GetTransform().SetPosition(recovery.Position);
    effect.GetObject().SetActive(true);
    Play(effect, recovery.Health).Forget();
}

Engine::Task<> HealEffects::Play(Engine::Handle<MatchHealEffectView> effect, int health)
{
    co_await effect->ShowAsync(health);
    if (effect) effect->GetObject().Destroy();
}

}  // namespace Tarnwick::Pellaro::Ingame::Presentation
