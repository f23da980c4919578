// The effects that show and hide one UI element, driven together. They are made for the shown end: a show runs them from 0 to 1, a hide
// from 1 back to 0. The opposite call half-way turns the transition around from where it is; the interrupted call fails.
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

    // It lives as long as its element, which stops it when it ends: nobody else would tell those who wait.
    explicit EffectGroup(Engine::Component& element) : element_(element) {}

    float ShowTransitionTime = 0.25f;  // seconds
    float HideTransitionTime = 0.25f;

    // Ends with one of its callbacks, perhaps within this call. A start in the direction that runs already goes on with its callbacks.
    // Answers a number for StopTransition, which no other start has.
    int PlayShowTransition(Callback succeeded = {}, Callback failed = {});
    int PlayHideTransition(Callback succeeded = {}, Callback failed = {});

    // At the end at once; a transition that still runs fails first.
    void PlayImmediateShowTransition();
    void PlayImmediateHideTransition();

    // Ends it as failed and leaves the effects where they are. Nothing happens when it does not run any more.
    void StopTransition(int transition);
    void StopTransition();  // whichever runs
    void ResetStatus();     // the same, and nobody is told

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
    EffectState firstDirection_ = EffectState::Idle;  // whose effects move, also when it is turned around
    float progress_ = 0;
    int lastTransition_ = 0;
    Engine::Routine run_;
    Callback succeeded_, failed_;
};

}  // namespace Halvene::Effects
