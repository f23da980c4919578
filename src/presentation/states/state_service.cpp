/*
 * Starts and stops the state machine, accepts or refuses requests, and creates state objects on
 * first use. A request is checked first and then handed to a coroutine that can run over many
 * frames. Two guards keep these apart: isSwitchingState_ refuses new requests, while changes_
 * makes an accepted one wait until running hooks have returned. stack_ holds the main state at the
 * bottom with its substates above it, and active_ is replaced by a placeholder during a switch of
 * the main state. StartUp has to come first, and shutting down is itself a switch, to a state
 * without scenes.
 */
#include "presentation/states/state_service.h"

#include "engine/description/classes.h"
#include "engine/flows/waits.h"
#include "engine/log/guard.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

#include <algorithm>
#include <utility>

namespace Halvene::States {

using Engine::CompletedTask;
using Engine::NextFrame;
using Engine::Task;

StateService::~StateService()
{
    EndTasks();
    scenes_.EndTasks();
}

void StateService::OnInitialize()
{
    config_ = std::make_unique<ConfigReader>();
    Core::WillDeinitialize().Join({this, &StateService::EndModules});
}

// When the program closes, whatever it is doing, the scenes' modules end while all services still exist.
void StateService::EndModules()
{
    // The signal alone is not enough: unless the program is closing, the scenes are left alone
    // here and OnDeinitialize does the rest.
    if (!Core::IsShuttingDown()) return;
    EndTasks();
    scenes_.EndTasks();
    isStarted_ = false;
    Engine::Scenes::Current().Clear(&Core::Scene());
}

void StateService::OnDeinitialize()
{
    EndTasks();
    scenes_.EndTasks();
    isStarted_ = false;
    // The exchange empties the map before the first hook runs, so a hook that reaches the service
    // can't change the map this loop walks through.
    for (auto& [key, substate] : std::exchange(substates_, {})) substate->Destroy();
    for (auto& [identifier, state] : std::exchange(states_, {})) state->Destroy();
}

void StateService::StartUp()
{
    if (isShuttingDown_) return Log::Warning("State machine cannot be started up while process of shutting it down is in progress.");
    if (isStarted_) return Log::Warning("States Service already started. Redundant StartUp call.");
    isStarted_ = true;
    Engine::Scenes::Current().SetActive(Core::Scene());
    auto initialState = config_->ConfigNode().initialState;
    if (initialState.empty()) {
        Log::Warning("Could not resolve state identifier for startup. The initial state key is not set in the config.");
        // Without an initial state no switch follows, so this state stays both current and active.
        // Otherwise CoreInitState stands in until the first switch replaces it; its type is what
        // IsFirst looks for, so that substates marked for the application start get preloaded.
        active_ = std::make_shared<CoreIdleState>();
    } else active_ = std::make_shared<CoreInitState>();
    current_ = active_;
    stack_ = {active_};
    if (!initialState.empty()) SwitchState(initialState).Forget();
    startSucceeded_.Raise();
    // With an initial state, the switch raises this signal when it makes that state active.
    if (initialState.empty()) activeStateChanged_.Raise(nullptr, active_.get());
}

Task<> StateService::ShutDown()
{
    if (!isStarted_) {
        Log::Warning("State machine cannot be shut down while it is not started.");
        return CompletedTask();
    }
    if (isShuttingDown_) {
        Log::Warning("State machine is already shutting down. Redundant call.");
        // Both callers wait for the same completion, so the second one also learns when the
        // shutdown is over.
        return stopped_.Task();
    }
    // From here on IsBusy refuses new switches and substates. One that is already running goes on,
    // and LeaveAll waits for it.
    isShuttingDown_ = true;
    // A new completion for each shutdown, since the one of an earlier run is already complete. Its
    // task is taken before LeaveAll starts, which may replace or complete things in its turn.
    stopped_ = {};
    auto stopped = stopped_.Task();
    LeaveAll().Forget();
    return stopped;
}

Task<> StateService::LeaveAll()
{
    while (isSwitchingState_) co_await NextFrame{};
    auto behaviour =
        config_->ConfigNode().showLoadingWindowOnShutdown ? LoadingWindowBehaviour::ForceShow : LoadingWindowBehaviour::ForceDontShow;
    // Calls Switch directly, because SwitchState would refuse while isShuttingDown_ is set. The
    // flag must stay set until the switch is over: ReleaseUnneeded and Preload read it to let go
    // of the substates that otherwise last until the end.
    co_await Switch({std::make_shared<CoreInitState>(), {}, behaviour, true});
    // Both flags change before the completion, so whoever waited for it can call StartUp at once.
    isStarted_ = isShuttingDown_ = false;
    stopped_.Complete();
}

void StateService::SwitchState(const std::type_info& state, LoadingWindowBehaviour behaviour)
{
    auto identifier = config_->GetStateKeyForType(state);
    // An empty key means that no record has this class; the lookup has already logged that.
    if (!identifier.empty()) SwitchState(identifier, behaviour).Forget();
}

Task<bool> StateService::SwitchState(const std::string& identifier, LoadingWindowBehaviour behaviour)
{
    if (IsBusy()) {
        Log::ErrorFormat("Can't switch state to '{0}', because is currently in state switching progress", identifier);
        return CompletedTask(false);
    }
    if (config_->ConfigNode().IsDefaultConfig()) {
        Log::Error("Used config is default config. Please make sure you have a config created, before using State Machine.");
        return CompletedTask(false);
    }
    isSwitchingState_ = true;  // refuses requests that the hooks of a new state make
    auto settings = config_->GetStateData(identifier);
    auto state = settings ? GetInstance(*settings) : nullptr;
    // If the state is unknown or can't be created, the lock is lifted again. Otherwise it stays
    // until Switch has put the new state on the stack.
    isSwitchingState_ = state != nullptr;
    if (!state) return CompletedTask(false);
    Log::InfoFormat("Will switch state to '{0}'.", identifier);
    return Switch({state, *settings, behaviour});
}

Task<bool> StateService::ReloadCurrentState(LoadingWindowBehaviour behaviour)
{
    // The same object is passed as the next state, and the last argument has its scenes released
    // before they are asked for again. LeaveLast recognises this case by last == next and does not
    // destroy the object.
    if (IsBusy()) Log::Error("Can't switch state, because is currently in state switching progress");
    else if (active_ != current_) Log::Error("Can't reload state, as the current active state is a substate");
    else if (auto settings = config_->GetStateData(current_->Identifier())) return Switch({current_, *settings, behaviour, true});
    return CompletedTask(false);
}

void StateService::EnterState(const std::string& identifier)
{
    if (config_->IsSubstate(identifier)) EnterSubstate(identifier).Forget();
    else SwitchState(identifier).Forget();
}

void StateService::ExitState(IState& state)
{
    // A state that is not on the stack is ignored without a message. One that is there but not on
    // top is refused with an error.
    auto place = std::ranges::find(stack_, &state, [](auto& entry) -> IState* { return entry.get(); });
    if (place == stack_.end()) return;
    if (place + 1 == stack_.end()) ExitCurrentState();
    else Log::ErrorFormat("Cannot exit inactive State '{0}'", state.Identifier());
}

void StateService::ExitCurrentState()
{
    // The stack is also empty while the main state is being switched, so a request made then ends
    // here.
    if (stack_.empty()) return;
    if (auto* substate = dynamic_cast<SubState*>(stack_.back().get())) substate->Leave();
    else if (IsBusy()) Log::Error("Can't switch state to IdleState, because is currently in state switching progress");
    else Switch({std::make_shared<CoreIdleState>(), {}, LoadingWindowBehaviour::ForceShow}).Forget();
}

void StateService::ProcessBackRequest()
{
    if (active_) active_->ProcessBackRequest();
}

// Returns the one with that key, creating it on first use. Only classes that are registered can be created.
template <class Kind> std::shared_ptr<Kind> StateService::GetInstance(Known<Kind>& known, const std::string& key, const std::string& type)
{
    // Objects are kept by configuration key, not by class: two records with the same type get an
    // object each.
    if (auto place = known.find(key); place != known.end()) return place->second;
    auto& classes = Engine::Classes::Known();
    std::shared_ptr<Kind> state;
    Engine::Guarded([&] { state = classes.Create<Kind>(type); });
    if (!state) {
        Log::ErrorFormat("Can't create state instance of type: '{0}'{1}", type,
                         classes.Find(type) ? "! The type can't be casted to State!" : "");
        return nullptr;
    }
    // The key is set and the object stored before Create runs its hooks, so OnCreated can log the
    // identifier and a lookup made from a hook finds this object instead of creating a second one.
    state->identifier_ = key;
    known.emplace(key, state);
    state->Create();
    return state;
}

std::shared_ptr<State> StateService::GetInstance(const StateData& settings)
{
    return GetInstance(states_, settings.identifier, settings.type);
}

std::shared_ptr<SubState> StateService::GetInstance(const SubStateData& settings)
{
    return GetInstance(substates_, settings.key, settings.type);
}

// Waits until no Change exists. A hook may request the next switch, and its coroutine then pauses
// here until the hooks and listeners of the present one have returned. If changes_ is 0 already,
// it goes on without waiting for a frame.
Task<> StateService::Turn()
{
    while (changes_ > 0) co_await NextFrame{};
}

// If a state's own work fails, the error is reported and the switch goes on.
Task<> StateService::Attempt(std::function<Task<>()> work)
{
    // The work is started inside the try block, so an error thrown before it returns a task is
    // caught as well.
    try {
        co_await work();
    } catch (...) {
        Engine::ReportUnobservedError(std::current_exception());
    }
}

Task<> StateService::Load(std::shared_ptr<State> state)
{
    co_await Attempt([&] { return state->ProcessLoad(); });
    stateWasLoaded_.Raise();
    co_await FreeMemory();
    // Comes last, since it sets the flag that marks the resources as loaded and tells listeners
    // so; the state's own ProcessLoad has ended by then, even if it failed.
    state->Load();
}

void StateService::MakeActive(std::shared_ptr<State> state, std::shared_ptr<State> last, bool isEntered)
{
    // Set before the signal, so listeners that ask for the active state get the new one. isEntered
    // is false when a state comes back to the top after a substate has left: it is activated
    // again, but not entered a second time.
    active_ = state;
    activeStateChanged_.Raise(last.get(), state.get());
    if (isEntered) state->Enter(last.get());
    state->Activate(last.get());
    Log::InfoFormat("Switched active state to '{0}'", state->Identifier());
}

}  // namespace Halvene::States
