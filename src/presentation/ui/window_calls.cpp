// How windows show and hide. A listener may start another transition or remove the window, so a call continues only while it is still the
// running one.
#include "engine/canvas/canvas_group.h"
#include "engine/flows/completion.h"
#include "engine/objects/component_updates.h"
#include "framework/log/log.h"
#include "presentation/ui/hierarchy/hierarchy.h"
#include "presentation/ui/window.h"

#include <algorithm>

namespace Halvene::UI {

// One step in a window's life in all the forms in which it is made known: the window's own event,
// the hierarchy's event, the hook and the log text. Member pointers let Announce handle all six
// steps with the same code.
struct Window::Happening {
    Event<> UIElement::* event;
    Hierarchy::WindowEvent Hierarchy::* news;
    void (UIElement::*hook)();
    std::string_view text;

    static const Happening willShow, shown, willHide, hidden, enabled, disabled;
};
using H = Hierarchy;
const Window::Happening Window::Happening::willShow{&Window::WillShow, &H::WindowWillShow, &Window::OnWillShow, "Will show"};
const Window::Happening Window::Happening::shown{&Window::Shown, &H::WindowShown, &Window::OnShown, "Shown"};
const Window::Happening Window::Happening::willHide{&Window::WillHide, &H::WindowWillHide, &Window::OnWillHide, "Will hide"};
const Window::Happening Window::Happening::hidden{&Window::Hidden, &H::WindowHidden, &Window::OnHidden, "Hidden"};
const Window::Happening Window::Happening::enabled{&Window::Enabled, &H::WindowEnabled, &Window::OnInputEnabled, "Enabled"};
const Window::Happening Window::Happening::disabled{&Window::Disabled, &H::WindowDisabled, &Window::OnInputDisabled, "Disabled"};

void Window::Announce(const Happening& happening)
{
    LogElementEvent(happening.text);
    (this->*happening.event).Raise();
    // Checked only now, because a listener of the event above may have taken the window out of its
    // hierarchy.
    if (hierarchy_) (hierarchy_->*happening.news).Raise(*this);
    Engine::CallHook(*this, static_cast<void (Component::*)()>(happening.hook));
}

Engine::Task<bool> Window::Show() { return Ask(true, true); }
Engine::Task<bool> Window::Hide() { return Ask(false, true); }
Engine::Task<bool> Window::ShowWithoutTransition() { return Ask(true, false); }
Engine::Task<bool> Window::HideWithoutTransition() { return Ask(false, false); }

Engine::Task<bool> Window::Ask(bool isShow, bool withTransition)
{
    auto call = std::make_shared<UICallArgs>(isShow);
    // A request without a transition also goes past the queue.
    call->SkipTransition = call->SkipQueue = !withTransition;
    Engine::Completion<bool> answer;
    // Attached before the request is made, since Request may end the call at once, for example
    // when there is no hierarchy.
    call->WhenOver([answer](bool isDone) { answer.Complete(isDone); });
    if (!hierarchy_) Log::ErrorFormat("[ui] Window '{0}' is asked to come or go, but it is not registered.", Key());
    Request(call);
    return answer.Task();
}

// Decides whether a call waits in the queue or runs now. It runs now if it skips the queue, or if
// it reverses a transition under way and nothing else is queued for this window. For example,
// Hide() during the show transition interrupts it, but with another request already waiting it
// lines up behind that one.
void Window::Request(const UICall& call)
{
    if (!hierarchy_) return call->End();
    if (IsPoolOrigin()) return hierarchy_->pools.GetInstance(*this, call->isShow).Request(call);
    auto& queue = hierarchy_->queue;
    bool overrides = (call->isShow ? IsHiding() : IsShowing()) && !queue.HasTasksFor(*this);
    if (!call->SkipQueue && !overrides) {
        LogElementEvent(call->isShow ? "Show call will be registered in the queue" : "Hide call will be registered in the queue");
        return queue.Add(*this, call);
    }
    // A reversal does not wait for its turn, but it holds up the queue until it is over, so that
    // transitions still run one at a time.
    if (!call->SkipQueue) queue.LockUntilOver(*call);
    else if (call->callType == CallType::Manual) {
        queue.Cancel(*this, !call->isShow);                         // an earlier request would undo it
        bool isOnItsWay = IsHidden() && IsRegisteredInShowQueue();  // it waits for another one to hide
        // Invoke would drop this call, as the window is still hidden, and the pending show would
        // come afterwards. In the queue, the hide follows it.
        if (isOnItsWay && !call->isShow) return queue.Add(*this, call);
    }
    Invoke(call);
}

bool Window::WaitsInQueue(bool isShow) const { return !running_ && hierarchy_ && hierarchy_->queue.Has(*this, isShow); }

void Window::Invoke(const UICall& call)
{
    // A call for what is already so, or already on its way, ends without isDone being set.
    bool isSoAlready = call->isShow ? IsShowing() || IsVisible() : IsHiding() || IsHidden();
    if (!hierarchy_ || isSoAlready) {
        LogElementEvent(call->isShow ? "Show invoke aborted" : "Hide invoke aborted");
        return call->End();
    }
    if (call->isShow) ExecuteShow(call);
    else ExecuteHide(call);
}

void Window::ExecuteShow(const UICall& call)
{
    // Set before anything is announced, so that listeners already see IsShowing() as true.
    // WindowAnimation relies on this when its object first becomes active.
    auto interrupted = std::exchange(running_, call);
    Announce(Happening::willShow);
    if (running_ == call) BeginShow(*hierarchy_);
    if (running_ == call) {
        // The drawing order is settled before the object becomes active.
        hierarchy_->UpdateRenderQueue(*this);
        GetObject().SetActive(true);
    }
    // Ended only once the new call is in place. Whoever waited for the old one may react with a
    // new request, so running_ is checked again afterwards.
    if (interrupted) interrupted->End();
    if (running_ == call) PlayTransition(call);
}

void Window::ExecuteHide(const UICall& call)
{
    auto interrupted = std::exchange(running_, call);
    Announce(Happening::willHide);
    // Input stops before the transition starts, so a window that is on its way out cannot be
    // clicked.
    if (running_ == call) Disable();
    if (interrupted) interrupted->End();
    if (running_ == call) BeginHide(*hierarchy_, *call);
    if (running_ == call) PlayTransition(call);
}

// Times are read here, after the will-show and will-hide announcements, so hooks can still change
// them. With equalTransitionTime, a show time of 0.02 and a hide time of 0.4, hiding takes
// max(0.02, 0.05) = 0.05 seconds. Without a transition, the window reaches its final state before
// this returns.
void Window::PlayTransition(const UICall& call)
{
    constexpr float shortest = 0.05f;
    if (call->isShow) {
        effects_.ShowTransitionTime = std::max(showTransitionTime, shortest);
        if (!call->SkipTransition) effects_.PlayShowTransition([this, call] { ShowSuccessful(call); });
        else effects_.PlayImmediateShowTransition(), ShowSuccessful(call);
    } else {
        effects_.HideTransitionTime = std::max(equalTransitionTime ? showTransitionTime : hideTransitionTime, shortest);
        if (!call->SkipTransition) effects_.PlayHideTransition([this, call] { HideSuccessful(call); });
        else effects_.PlayImmediateHideTransition(), HideSuccessful(call);
    }
}

// Takes the call by value, so it survives the clearing of running_ and the loss of the callback
// that held it. A call that has been replaced in the meantime does nothing here.
void Window::ShowSuccessful(UICall call)
{
    if (running_ != call) return;
    running_ = nullptr;
    isShown_ = call->isDone = true;
    EndShow(*hierarchy_, *call);
    Announce(Happening::shown);
    call->End();
    // Comes last and checks the state itself: if a listener of Shown has started to hide the
    // window, it stays disabled.
    Enable();
}

void Window::HideSuccessful(UICall call)
{
    // Switching the object off can run other code, so the call is checked again before the state
    // changes.
    if (running_ == call) GetObject().SetActive(false);
    if (running_ != call) return;
    running_ = nullptr;
    isShown_ = false;
    call->isDone = true;
    auto& hierarchy = *hierarchy_;
    // The window leaves the visible ones before Hidden is announced, and the focus is settled
    // afterwards. A listener may show the window again in between, so the steps below apply only
    // if it is still hidden.
    hierarchy.RemoveVisibleWindow(*this);
    Announce(Happening::hidden);
    hierarchy.SettleFocus();
    if (IsHidden()) EndHide(hierarchy);
    // A copy from a pool is taken out of the hierarchy after each use.
    if (isInstance_ && IsHidden()) hierarchy.RemoveWindow(*this);
    call->End();
}

bool Window::MayBeEnabled() const { return !hierarchy_ || !hierarchy_->IsLockedByModal() || !ObeysModalLock(); }

void Window::Enable()
{
    // Ignored during a transition, as IsVisible() is false then; ShowSuccessful calls it again at
    // the end.
    if (!takesInput_ && IsVisible() && MayBeEnabled()) SetTakesInput(true);
}

void Window::Disable()
{
    if (takesInput_) SetTakesInput(false);
}

void Window::SetTakesInput(bool takesInput)
{
    if (group_) {  // when the window's object is destroyed, the group may go first
        group_->SetInteractable(takesInput);
        group_->SetBlocksTouches(takesInput);
    }
    // The group is written every time, but the change is announced only if there is one.
    // JoinHierarchy can therefore switch off a new group without raising Disabled.
    if (std::exchange(takesInput_, takesInput) != takesInput) Announce(takesInput ? Happening::enabled : Happening::disabled);
}

}  // namespace Halvene::UI
