// What the framework needs from the state machine, which a higher layer implements.
#pragma once
#include "engine/actions/signal.h"
#include "engine/flows/task.h"
#include "framework/core/service_class.h"
#include "framework/primitives/event.h"

namespace Halvene::States {

enum class LoadingWindowBehaviour { Default, ForceShow, ForceDontShow };  // Default: as the new state is configured
ENUMERATORS(LoadingWindowBehaviour, Default, ForceShow, ForceDontShow)

struct IState {
    virtual ~IState() = default;
    virtual const std::string& Identifier() const = 0;

    Event<> Created, Loaded, Unloaded, Destroyed;
    Event<IState*> Entered, Activated;   // with the previous state
    Event<IState*> Deactivated, Exited;  // with the next state
};

struct IStateService {
    static constexpr ServiceTypeKey TypeKey{"stateServiceType", "Halvene.States.StateService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;

    virtual ~IStateService() = default;
    virtual void StartUp() = 0;             // enters the first state
    virtual Engine::Task<> ShutDown() = 0;  // leaves all states
    virtual bool IsStarted() const = 0;
    virtual bool IsShuttingDown() const = 0;
    virtual bool IsSwitchingState() const = 0;

    // By the state's class: SwitchState<MenuState>().
    virtual void SwitchState(const std::type_info& state, LoadingWindowBehaviour behaviour) = 0;
    template <class State> void SwitchState(LoadingWindowBehaviour behaviour = LoadingWindowBehaviour::Default)
    {
        SwitchState(typeid(State), behaviour);
    }
    virtual void EnterState(const std::string& identifier) = 0;  // a substate goes on top of the current state
    virtual void ExitState(IState& state) = 0;
    virtual void ProcessBackRequest() = 0;

    virtual Engine::Signal<>& StartSucceeded() = 0;
    virtual Engine::Signal<>& StateWasLoaded() = 0;                      // the scenes of a state or substate are loaded
    virtual Engine::Signal<IState*, IState*>& ActiveStateChanged() = 0;  // the previous and the current state; either can be null
};

}  // namespace Halvene::States
