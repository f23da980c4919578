/*
 * Calls a state's hooks and then raises the matching event; the default hooks do little more than
 * write to the log. The service drives a state through its private methods, of which Activate and
 * Deactivate use isActive_ to drop repeated calls. A substate begins its own end in Leave, which
 * hands it back to the service that entered it.
 */
#include "presentation/states/state.h"

#include "engine/log/guard.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/neighbours/ui.h"
#include "presentation/states/state_service.h"

#include <utility>

namespace Halvene::States {

using Engine::Guarded;

void State::ProcessBackRequest()
{
    if (auto* ui = Core::UI()) ui->HideCurrentFocusedWindow();
}

void State::OnCreated() { Log::InfoFormat("State '{0}' created.", identifier_); }
Engine::Task<> State::ProcessLoad() { return Engine::CompletedTask(); }
void State::OnLoaded()
{
    Log::InfoFormat("State '{0}' loaded.", identifier_);
    // The service reads this flag before it enters or preloads a substate, and skips the loading
    // if it is set.
    hasResourcesLoaded_ = true;
}
void State::OnEntered(State*) { Log::InfoFormat("State '{0}' entered.", identifier_); }
void State::OnEnter(State*) {}
void State::OnActivated(State*) { Log::InfoFormat("State '{0}' activated.", identifier_); }
void State::BecameActive(State*) { Log::InfoFormat("State '{0}' became active.", identifier_); }
void State::OnDeactivated(State*) { Log::InfoFormat("State '{0}' deactivated.", identifier_); }
void State::BecameInactive(State*) { Log::InfoFormat("State '{0}' became inactive.", identifier_); }
void State::OnExited(State*) { Log::InfoFormat("State '{0}' exited.", identifier_); }
void State::OnExit(State*) {}
Engine::Task<> State::ProcessUnload(State*) { return Engine::CompletedTask(); }
void State::OnUnloaded()
{
    Log::InfoFormat("State '{0}' unloaded.", identifier_);
    hasResourcesLoaded_ = false;
}
void State::OnDestroyed() { Log::InfoFormat("State '{0}' destroyed.", identifier_); }

void State::Activate(State* previous)
{
    if (!std::exchange(isActive_, true)) Call({&State::OnActivated, &State::BecameActive}, Activated, previous);
}

void State::Deactivate(State* next)
{
    // A substate entered beneath another one has not been activated yet. If it is aborted then,
    // the exchange returns false and it gets neither these hooks nor the event.
    if (std::exchange(isActive_, false)) Call({&State::OnDeactivated, &State::BecameInactive}, Deactivated, next);
}

void State::Call(std::initializer_list<Hook> hooks, Event<>& event)
{
    for (auto hook : hooks) Guarded([&] { (this->*hook)(); });
    event.Raise();
}

void State::Call(std::initializer_list<HookWithOther> hooks, Event<IState*>& event, State* other)
{
    for (auto hook : hooks) Guarded([&] { (this->*hook)(other); });
    event.Raise(other);
}

void SubState::Leave()
{
    // Cleared before the listeners run, so the service is asked only once for each time the
    // substate is entered. Enter sets it again.
    auto* service = std::exchange(service_, nullptr);
    WillLeave.Raise(*this);
    if (service) service->Leave(*this);
    else Log::Error("This substate was not initialised yet, but Leave was called!");
}

}  // namespace Halvene::States
