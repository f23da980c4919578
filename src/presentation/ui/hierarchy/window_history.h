// The screens that led to the current one, which comes last. Each hides when the next one shows, and comes back when that one hides.
#pragma once
#include "engine/objects/handle.h"
#include "framework/primitives/semaphore.h"
#include "presentation/ui/call_args.h"

namespace Halvene::UI {

class StandardWindow;

class WindowHistory {
public:
    using Change = Event<StandardWindow*, StandardWindow*>;  // from and to; either can be null

    // Overlapping requests are one transition: it starts with the first of them and ends with the last.
    Change TransitionWillStart, TransitionEnded;
    bool IsInTransition() const { return transitions_.IsLocked(); }

    const std::vector<StandardWindow*>& Windows() const { return windows_; }
    StandardWindow* Top() const { return windows_.empty() ? nullptr : windows_.back(); }

    void Add(StandardWindow& window);  // on top, without showing it
    void Remove(const StandardWindow& window) { std::erase(windows_, &window); }
    void Rebuild(StandardWindow& window) { windows_ = {&window}; }
    void BringTopBack();  // if it is not visible

    // Called by windows as they show and hide.
    void Show(StandardWindow& window, const UICall& call);
    void Hide(StandardWindow& window, UICallArgs& call);

private:
    using Weak = Engine::Handle<StandardWindow>;
    void GoOnAfter(UICallArgs& hide, Weak window, UICall call, Weak previous);
    void BringBack(StandardWindow& window, StandardWindow* previous);  // `previous` is the one that it replaces; can be null
    void StartTransition(UICallArgs& call, StandardWindow* from, StandardWindow* to);
    void EndTransition(StandardWindow* from, StandardWindow* to);

    std::vector<StandardWindow*> windows_;
    Semaphore transitions_;
};

}  // namespace Halvene::UI
