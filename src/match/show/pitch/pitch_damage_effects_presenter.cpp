/*
 * Keeps a damage presenter for each half of the pitch. Setup has to run before ShowDamage, which
 * picks one of them by team.
 */
#include "match/show/pitch/pitch_damage_effects_presenter.h"

#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"

namespace Tarnwick::Pellaro::Ingame {

void PitchDamageEffectsPresenter::Setup(const std::string& damageEffects)
{
    // The new name is stored as the old one is compared. The same name only clears the presenters;
    // another one replaces them.
    if (std::exchange(template_, damageEffects) == damageEffects) {
        for (auto& shown : shown_) shown->Clear();
        return;
    }
    for (std::size_t half = 0; half < shown_.size(); ++half) {
        if (shown_[half]) shown_[half]->GetObject().Destroy();
        auto& next = Engine::Instantiate(Engine::Templates::Current().Get(template_), _halves[half].Get());
        next.SetActive(true);
        shown_[half] = next.Get<TeamDamageEffectsPresenter>();
        shown_[half]->Clear();
    }
}

void PitchDamageEffectsPresenter::ShowDamage(TeamId team, Engine::Vector3 source)
{
    // The order of _halves matters, as the first belongs to TeamA.
    shown_[team == TeamId::TeamA ? 0 : 1]->ShowDamage(source);
}

}  // namespace Tarnwick::Pellaro::Ingame
