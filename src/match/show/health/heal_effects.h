/*
 * HealEffects listens for recoveries and makes a copy of its template for each, and the
 * MatchHealEffectView on that copy writes the number and plays the effect.
 */
#pragma once
#include "engine/graphics/flat/sprites.h"
#include "match/flow/ingame_match_facade.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick::Pellaro::Ingame {

// Shows health that a shot has restored.
class MatchHealEffectView final : public Engine::Component {
public:
    // The text is set before the effect starts, so 5 reads "+5" from the beginning. The task goes
    // back to the caller, who needs it to know when to remove the copy.
    Engine::Task<> ShowAsync(int health)
    {
        _text->text = fmt::format("+{0}", health);
        return _effect->ShowAsync();
    }

private:
    Engine::Handle<VfxEffect> _effect;
    Engine::Handle<Engine::WorldText> _text;

public:
    FIELDS(MatchHealEffectView, _effect, _text)
};

// Shows restored health where the shot was taken.
class HealEffects final : public Engine::Component {
public:
    void Inject(IngameMatchFacade& match) { match_ = &match; }
    void OnCreated() override { match_->OnShotRecovery().Subscribe({this, &HealEffects::Show}); }

private:
    void Show(const ShotRecoveryData& recovery);

    Engine::Handle<MatchHealEffectView> _effect;
    IngameMatchFacade* match_ = nullptr;

public:
    FIELDS(HealEffects, _effect)
};

}  // namespace Tarnwick::Pellaro::Ingame
