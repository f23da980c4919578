// The screens that the player has come through, the present one last. Each hides as the next one shows, and comes back as that one hides.
#pragma once
#include "engine/objects/handle.h"
#include "framework/primitives/semaphore.h"
#include "presentation/ui/call_args.h"

namespace Halvene::UI {

class StandardWindow;

class WindowHistory {
public:
    using Change = Event<StandardWindow*, StandardWindow*>;  // from and to; either can be none

    // From the first request that follows from another one until all that belongs together is over.
    Change TransitionWillStart, TransitionEnded;
    bool IsInTransition() const { return transitions_.IsLocked(); }

    const std::vector<StandardWindow*>& Windows() const { return windows_; }
    StandardWindow* Top() const { return windows_.empty() ? nullptr : windows_.back(); }

    void Add(StandardWindow& window);  // on top, without showing it
    void Remove(const StandardWindow& window) { std::erase(windows_, &window); }
    void Rebuild(StandardWindow& window) { windows_ = {&window}; }
    void BringTopBack();  // if it is not there

    // What a window asks for as it comes and goes.
    void Show(StandardWindow& window, const UICall& call);
    void Hide(StandardWindow& window, UICallArgs& call);

private:
    using Weak = Engine::Handle<StandardWindow>;
    void GoOnAfter(UICallArgs& hide, Weak window, UICall call, Weak previous);
    void BringBack(StandardWindow& window, StandardWindow* previous);  // none: the one that was to come has gone
    void StartTransition(UICallArgs& call, StandardWindow* from, StandardWindow* to);
    void EndTransition(StandardWindow* from, StandardWindow* to);

    std::vector<StandardWindow*> windows_;
    Semaphore transitions_;
};

}  // namespace Halvene::UI
