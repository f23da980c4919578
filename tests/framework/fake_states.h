// States without scenes: a menu and, once it is entered, the activity on top of it.
#pragma once
#include "framework/neighbours/states.h"

#include <string>

namespace Halvene {

struct FakeState : States::IState {
    explicit FakeState(std::string name) : identifier(std::move(name)) {}
    const std::string& Identifier() const override { return identifier; }
    std::string identifier;
};

struct FakeStates : CoreService, States::IStateService {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    // Sets the flag without raising StartSucceeded. A test that needs the signal raises started
    // itself.
    void StartUp() override { isStarted = true; }
    Engine::Task<> ShutDown() override { return Engine::CompletedTask(); }
    bool IsStarted() const override { return isStarted; }
    bool IsShuttingDown() const override { return false; }
    bool IsSwitchingState() const override { return isSwitching; }
    void SwitchState(const std::type_info&, States::LoadingWindowBehaviour) override {}
    // Any name leads to the one activity. The flag is set before the signal, so listeners already
    // find the activity on.
    void EnterState(const std::string&) override
    {
        isActivityOn = true;
        changed.Raise(&menu, &activity);
    }
    // Announces the end through the Exited signal of the activity, with the menu as the state that
    // follows; ActiveStateChanged stays silent here.
    void ExitState(States::IState&) override
    {
        isActivityOn = false;
        activity.Exited.Raise(&menu);
    }
    void ProcessBackRequest() override {}
    Engine::Signal<>& StartSucceeded() override { return started; }
    Engine::Signal<>& StateWasLoaded() override { return loaded; }
    Engine::Signal<States::IState*, States::IState*>& ActiveStateChanged() override { return changed; }

    // Members of the service, so the pointers passed in the signals hold for as long as the
    // service lives.
    FakeState menu{"menu"}, activity{"activity"};
    Engine::Signal<> started, loaded;
    Engine::Signal<States::IState*, States::IState*> changed;
    bool isStarted = false, isSwitching = false, isActivityOn = false;
};

}  // namespace Halvene
