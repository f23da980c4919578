// The effects that show and hide one UI element, driven together. They are made for the shown end: a show runs them from 0 to 1, a hide
// from 1 back to 0. Who changes its mind half-way turns the transition around from where it is; the interrupted call fails.
//
//     effects_.ShowTransitionTime = 0.25f;
//     showing_ = effects_.PlayShowTransition([this] { ShowSuccessful(); }, [this] { ShowFailed(); });
//     …
//     effects_.StopTransition(showing_);
#pragma once
#include "engine/actions/action.h"
#include "engine/objects/component.h"

namespace Halvene::Effects {

class EffectGroup {
public:
    using Callback = Engine::Action<void()>;

    explicit EffectGroup(Engine::Component& element) : element_(element) {}  // lives as long as its element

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
    Engine::Handle<Engine::Component> element_;
    int lastTransition_ = 0;
};

}  // namespace Halvene::Effects
