// A state of the game, such as the menu or a match. The state service creates it by its class name in the configuration, loads its scenes
// and calls its hooks. Most states are only names; what happens in them is up to the modules in their scenes.
#pragma once
#include "engine/flows/completion.h"
#include "framework/neighbours/states.h"

#include <initializer_list>
#include <memory>
#include <vector>

namespace Halvene::States {

class StateService;

class State : public IState, public Engine::TaskOwner {
public:
    explicit State(std::string identifier = {}) : identifier_(std::move(identifier)) {}
    const std::string& Identifier() const final { return identifier_; }
    bool HasResourcesLoaded() const { return hasResourcesLoaded_; }
    virtual void ProcessBackRequest();  // hides the focused window

protected:
    // Hooks for derived classes, in the order of the calls. Overrides of OnLoaded and OnUnloaded must call the base version, which keeps
    // track of whether the scenes are loaded.
    virtual void OnCreated();
    virtual Engine::Task<> ProcessLoad();  // its scenes are loaded
    virtual void OnLoaded();
    virtual void OnEntered(State* previous);
    virtual void OnEnter(State* previous);
    virtual void OnActivated(State* previous);  // now the topmost; called again after each substate
    virtual void BecameActive(State* previous);
    virtual void OnDeactivated(State* next);
    virtual void BecameInactive(State* next);
    virtual void OnExited(State* next);
    virtual void OnExit(State* next);
    virtual Engine::Task<> ProcessUnload(State* next);  // its scenes are still loaded
    virtual void OnUnloaded();
    virtual void OnDestroyed();

private:
    friend class StateService;
    using Hook = void (State::*)();
    using HookWithOther = void (State::*)(State*);

    // Hooks first, then the event.
    void Create() { Call({&State::OnCreated}, Created); }
    void Load() { Call({&State::OnLoaded}, Loaded); }
    void Enter(State* previous) { Call({&State::OnEntered, &State::OnEnter}, Entered, previous); }
    void Activate(State* previous);
    void Deactivate(State* next);
    void Exit(State* next) { Call({&State::OnExited, &State::OnExit}, Exited, next); }
    void Unload() { Call({&State::OnUnloaded}, Unloaded); }
    void Destroy() { Call({&State::OnDestroyed}, Destroyed); }
    void Call(std::initializer_list<Hook> hooks, Event<>& event);
    void Call(std::initializer_list<HookWithOther> hooks, Event<IState*>& event, State* other);

    std::string identifier_;
    std::vector<std::shared_ptr<const void>> scenes_;  // keep its scenes loaded
    bool hasResourcesLoaded_ = false;
    bool isActive_ = false;
};

// A state on top of the main state, which stays loaded.
class SubState : public State {
public:
    void Leave();

    Event<SubState&> WillLeave;
    Event<SubState&> WillAbort;  // because the main state changes

protected:
    virtual void Aborted() {}

private:
    friend class StateService;
    StateService* service_ = nullptr;  // while it is entered
    Engine::Completion<bool> left_;
};

}  // namespace Halvene::States
