/*
 * Counts the callers that have entered and lets one coroutine, Follow, act on that count. Enter
 * and Exit change the count and return tasks, mostly from two shared completions; Follow brings up
 * the state and then the window, waits, takes both down and completes those tasks. The state
 * service reports through events that set state_ and hasStateCome_, and the coroutines look at
 * these once per frame. The count may change during a wait, so IsEntered() is asked again
 * afterwards.
 */
#include "framework/activity/activity_service.h"

#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/primitives/exceptions.h"

#include <utility>

namespace Halvene {

using Engine::NextFrame;
using Engine::Task;
using OnSwitch = Engine::Action<void(States::IState*, States::IState*)>;
using OnExited = Engine::Action<void(States::IState*)>;

void ActivityService::OnInitialize()
{
    settings_ = Core::Config().GetDeserializedPropertyTree<ActivityConfig>(ActivityConfig::ConfigKey);
    if (auto* states = Core::States()) states->ActiveStateChanged().Join(OnSwitch(this, &ActivityService::OnActiveStateChanged));
}

void ActivityService::OnDeinitialize()
{
    EndTasks();
    if (auto* states = Core::States()) states->ActiveStateChanged().Leave(OnSwitch(this, &ActivityService::OnActiveStateChanged));
    // The state is not owned here and may outlive the service, so its event must not keep a
    // delegate to this object.
    if (state_) state_->Exited.Unsubscribe(OnExited(this, &ActivityService::OnStateExited));
}

Task<bool> ActivityService::Enter(bool withTransition)
{
    showWithTransition_ = withTransition;
    // If everyone had left but the window is still being taken down, callers of Exit wait on this
    // completion. They get false now, and a fresh one serves the next Exit.
    if (!IsEntered()) std::exchange(exiting_, {}).Complete(false);
    entered_.Raise();
    if (isUp_) return Engine::CompletedTask(*isUp_);
    // Fetched before Follow starts: should Follow get through without waiting, it has already
    // replaced entering_, and a task taken afterwards would belong to the next round.
    auto entering = entering_.Task();
    if (!isFollowing_) Follow().Forget();
    return entering;
}

Task<bool> ActivityService::Exit(bool withTransition)
{
    if (!IsEntered()) {
        Exceptions::Throw(std::logic_error("Trying to exit Activity when it was not entered"));
        return Engine::CompletedTask(false);
    }
    hideWithTransition_ = withTransition;
    entered_.Release();
    return exiting_.Task();
}

// Brings state and window up, and takes them down after the last caller has left. Starts over if someone enters meanwhile.
Task<> ActivityService::Follow()
{
    isFollowing_ = true;
    while (IsEntered()) {
        bool shown = co_await BringUp();
        isUp_ = shown && IsEntered();
        // The fresh completion is in place before the old one completes, so a caller that resumes
        // here and enters again does not get a finished one.
        std::exchange(entering_, {}).Complete(*isUp_);
        while (IsEntered() && (state_ || !Core::States() || !shown)) co_await NextFrame{};
        // From here on Enter can't answer at once; its callers wait for the next round.
        isUp_.reset();
        bool wasInterrupted = IsEntered();  // a switch of states has removed the activity's own, which returns after that
        bool hidden = co_await TakeDown(!wasInterrupted && hideWithTransition_);
        if (IsEntered()) continue;
        std::exchange(entering_, {}).Complete(false);  // for callers that entered and left meanwhile
        std::exchange(exiting_, {}).Complete(hidden);
    }
    isFollowing_ = false;
}

Task<bool> ActivityService::BringUp()
{
    if (!co_await EnterState()) co_return false;
    auto* ui = Core::UI();
    auto* window = ui ? ui->GetActivityWindow() : nullptr;
    if (!window || window->IsVisible()) co_return true;
    bool shown = co_await (showWithTransition_ ? window->Show() : window->ShowWithoutTransition());
    if (!shown && IsEntered())
        Log::Error("Something is interfering with ActivityWindow while Activity is using it. This should never happen!");
    co_return shown;
}

Task<bool> ActivityService::EnterState()
{
    auto* states = Core::States();
    if (!states || state_) co_return true;
    while (IsEntered() && (!states->IsStarted() || states->IsShuttingDown() || states->IsSwitchingState())) co_await NextFrame{};
    if (!IsEntered()) co_return false;
    if (state_) co_return true;  // entered meanwhile
    if (settings_->activityStateKey.empty()) {
        Log::Error("Activity State in activity config is not configured. Check ActivityConfig.");
        co_return false;
    }
    // Cleared before the request, because the state may become active within EnterState itself;
    // clearing it afterwards would lose that and wait on.
    hasStateCome_ = false;
    states->EnterState(settings_->activityStateKey);
    while (IsEntered() && !hasStateCome_) co_await NextFrame{};
    if (IsEntered() && !state_) co_return co_await EnterState();  // removed in the same frame by a switch of states
    co_return state_ != nullptr;
}

Task<bool> ActivityService::TakeDown(bool withTransition)
{
    auto* states = Core::States();
    while (!IsEntered() && states && states->IsSwitchingState()) co_await NextFrame{};
    if (IsEntered() && state_) co_return false;  // someone has entered again
    auto* ui = Core::UI();
    auto* window = ui ? ui->GetActivityWindow() : nullptr;
    bool hidden = !window || window->IsHidden() || co_await (withTransition ? window->Hide() : window->HideWithoutTransition());
    // state_ is emptied and the subscription ended before the exit, since OnStateExited uses
    // state_ and would find null.
    if (auto* state = std::exchange(state_, nullptr)) {
        state->Exited.Unsubscribe(OnExited(this, &ActivityService::OnStateExited));
        states->ExitState(*state);
    }
    co_return hidden;
}

void ActivityService::OnActiveStateChanged(States::IState*, States::IState* current)
{
    // While a state is held, later switches are ignored; its end is noticed through Exited alone.
    if (state_ || !current || current->Identifier() != settings_->activityStateKey) return;
    if (!isFollowing_)
        return Log::Warning("Activity State became active without use of Core.Activity service. This is not recommended."
                            "Use 'Core.Activity.Enter' instead of manipulating ActivityState yourself.");
    state_ = current;
    hasStateCome_ = true;
    state_->Exited.Subscribe(OnExited(this, &ActivityService::OnStateExited));
}

void ActivityService::OnStateExited(States::IState*)
{
    state_->Exited.Unsubscribe(OnExited(this, &ActivityService::OnStateExited));
    state_ = nullptr;
}

}  // namespace Halvene
