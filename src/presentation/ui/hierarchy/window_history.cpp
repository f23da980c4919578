/*
 * Works as a stack: showing a screen puts it on top and makes the one below hide, while hiding the
 * top one pops it and requests the next one again. StartTransition counts these steps in a shared
 * semaphore and EndTransition releases them when their calls are over, so overlapping steps are
 * announced once. Callbacks hold weak handles and check the state again, because windows can go
 * away or change before a call ends.
 */
#include "presentation/ui/hierarchy/window_history.h"

#include "framework/log/log.h"
#include "framework/primitives/exceptions.h"
#include "presentation/ui/standard_window.h"

namespace Halvene::UI {

namespace {
std::string KeyOf(const StandardWindow* window) { return window ? window->Key() : ""; }

bool ChangeTogether(const StandardWindow& a, const StandardWindow& b)
{
    return a.SupportsSimultaneousTransition() && b.SupportsSimultaneousTransition();
}

UICall MakeCall(bool isShow)
{
    auto call = std::make_shared<UICallArgs>(isShow);
    call->callType = CallType::History;
    return call;
}
}  // namespace

void WindowHistory::Add(StandardWindow& window)
{
    Log::InfoFormat("[ui] Window {0} -- will be registered in history.", window.Key());
    // Keeps a window in the list at most once: adding A to [A, B] gives [B, A].
    Remove(window);
    windows_.push_back(&window);
}

void WindowHistory::Show(StandardWindow& window, const UICall& call)
{
    auto* previous = Top();
    if (previous == &window) return window.GoOn(call);
    Add(window);
    StartTransition(*call, previous, &window);
    // StartTransition may have run handlers that changed the history. If the previous window is on
    // top again it must stay, and GoOn then ends the call of the new one.
    if (!previous || previous->IsHidden() || Top() == previous) return window.GoOn(call);

    // A hide that is already running is waited for instead of being requested a second time.
    auto hide = previous->IsHiding() ? previous->running_ : MakeCall(false);
    bool together = ChangeTogether(window, *previous);
    // Registered before the request below, so the callback is in place even if the hide ends at
    // once.
    if (!together) GoOnAfter(*hide, window, call, previous);
    hide->SkipQueue = true;
    if (!previous->IsHiding()) previous->Request(hide);
    if (together) window.GoOn(call);
}

void WindowHistory::GoOnAfter(UICallArgs& hide, Weak window, UICall call, Weak previous)
{
    hide.WhenOver([=, this](bool) {
        if (previous && previous->IsHiding()) return GoOnAfter(*previous->running_, window, call, previous);  // shown and hidden again
        // The hide did not succeed, so the new window gives up its place. GoOn then finds it is
        // not on top and ends its call, which also releases the transition.
        bool isBack = previous && !previous->IsHidden();
        if (window && isBack) Remove(*window);
        if (window) window->GoOn(call);
        else call->End();
        if (previous && previous.Get() == Top()) BringTopBack();  // it made room for a window that does not show
    });
}

void WindowHistory::Hide(StandardWindow& window, UICallArgs& call)
{
    if (Top() != &window) {
        // A hide caused by the history leaves the window in the list, so that it can come back
        // later.
        if (call.callType != CallType::History) Remove(window);
        return;
    }
    Log::InfoFormat("[ui] Window {0} will hide and unregister from history.", window.Key());
    windows_.pop_back();
    auto* next = call.TriggerHierarchyEvents ? Top() : nullptr;
    if (next && !next->IsVisible()) BringBack(*next, &window);
    else StartTransition(call, &window, next);
}

void WindowHistory::BringTopBack()
{
    if (auto* top = Top(); top && !top->IsVisible() && !top->IsShowing()) BringBack(*top, nullptr);
}

void WindowHistory::BringBack(StandardWindow& window, StandardWindow* previous)
{
    auto show = MakeCall(true);
    // Without a window to replace, or if either of the two cannot change together, the request
    // takes its turn in the queue.
    show->SkipQueue = previous && ChangeTogether(window, *previous);
    StartTransition(*show, previous, &window);
    show->WhenOver([this, window = Weak(window)](bool isShown) {
        bool isMissed = !isShown && window && window.Get() == Top() && window->IsHidden();
        if (!isMissed) return;
        windows_.pop_back();  // it was hidden meanwhile, so the one before it comes back
        // The search goes on down the list: if [A, B] fails to bring back B, B is dropped and A is
        // requested.
        if (auto* next = Top()) BringBack(*next, window.Get());
    });
    window.Request(show);
}

void WindowHistory::StartTransition(UICallArgs& call, StandardWindow* from, StandardWindow* to)
{
    // Read before Raise, so only the step that takes the count from 0 to 1 announces the start.
    // Later ones still register their release.
    bool isFirst = transitions_.IsUnlocked();
    transitions_.Raise();
    call.WhenOver([this, from = Weak(from), to = Weak(to)](bool) { EndTransition(from.Get(), to.Get()); });
    if (!isFirst) return;
    Log::InfoFormat("[ui] History transition started from '{0}' to '{1}'.", KeyOf(from), KeyOf(to));
    TransitionWillStart.Raise(from, to);
}

void WindowHistory::EndTransition(StandardWindow* from, StandardWindow* to)
{
    transitions_.Release();
    if (transitions_.IsLocked()) return;
    // Reports the entry below the top rather than the window that the last call began with: for
    // [A, B, C] that is B.
    if (to && windows_.size() > 1) from = windows_[windows_.size() - 2];
    Log::InfoFormat("[ui] History transition ended from '{0}' to '{1}'.", KeyOf(from), KeyOf(to));
    TransitionEnded.Raise(from, to);
}

}  // namespace Halvene::UI
