// Drives the effects that show and hide one UI element together. At 1 the element is fully shown: showing runs them from 0 to 1, hiding
// from 1 to 0. The opposite call during a transition reverses it from its current position; the interrupted call fails.
//
//     effects_.ShowTransitionTime = 0.25f;
//     showing_ = effects_.PlayShowTransition([this] { ShowSuccessful(); }, [this] { ShowFailed(); });
//     …
//     effects_.StopTransition(showing_);
#pragma once
#include "engine/actions/action.h"
#include "engine/objects/component.h"
#include "engine/routines/routine.h"
#include "presentation/effects/effect.h"

namespace Halvene::Effects {

class EffectGroup : public Engine::TaskOwner {
public:
    using Callback = Engine::Action<void()>;

    // The element owns the group and must stop its transition when it is removed; otherwise no callback would be called.
    explicit EffectGroup(Engine::Component& element) : element_(element) {}

    float ShowTransitionTime = 0.25f;  // seconds
    float HideTransitionTime = 0.25f;

    // Calls one of the callbacks at the end, possibly before returning. A transition that already runs in that direction continues, but
    // with the new callbacks. Returns a unique number for StopTransition.
    int PlayShowTransition(Callback succeeded = {}, Callback failed = {});
    int PlayHideTransition(Callback succeeded = {}, Callback failed = {});

    // Jump to the end; a running transition fails first.
    void PlayImmediateShowTransition();
    void PlayImmediateHideTransition();

    // Lets it fail and leaves the effects where they are. Does nothing if it is no longer running.
    void StopTransition(int transition);
    void StopTransition();  // whichever is running
    void ResetStatus();     // the same without calling a callback

private:
    int Play(EffectState direction, Callback succeeded, Callback failed);
    void PlayImmediately(EffectState direction);
    Engine::Routine Steps();
    void End(Callback EffectGroup::* outcome);

    void CacheEffects();
    bool CacheEffects(const Engine::Object& object);
    bool ShouldApplyEffect(const Effect& effect) const;
    void RestOthers();
    void SetProgress(float position);

    Engine::Handle<Engine::Component> element_;
    std::vector<Engine::Handle<Effect>> effects_;

    EffectState direction_ = EffectState::Idle;
    EffectState firstDirection_ = EffectState::Idle;  // decides which effects move, even after a reversal
    float progress_ = 0;
    int lastTransition_ = 0;
    Engine::Routine run_;
    Callback succeeded_, failed_;
};

}  // namespace Halvene::Effects
