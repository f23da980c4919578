// A state of the game: the menu, a match. The state service makes one from its class's name in the configuration, loads its scenes and
// tells it where it stands. Most states only exist to be named; what happens in them is up to the modules in their scenes.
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
    // What a state can do about its life, in the order of the calls. An override that leaves out the base's OnLoaded or OnUnloaded loses
    // the mark that its scenes are there.
    virtual void OnCreated();
    virtual Engine::Task<> ProcessLoad();  // its scenes are there
    virtual void OnLoaded();
    virtual void OnEntered(State* previous);
    virtual void OnEnter(State* previous);
    virtual void OnActivated(State* previous);  // the topmost now; substates come and go on top of it
    virtual void BecameActive(State* previous);
    virtual void OnDeactivated(State* next);
    virtual void BecameInactive(State* next);
    virtual void OnExited(State* next);
    virtual void OnExit(State* next);
    virtual Engine::Task<> ProcessUnload(State* next);  // its scenes are still there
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
    std::vector<std::shared_ptr<const void>> scenes_;  // hold its scenes loaded
    bool hasResourcesLoaded_ = false;
    bool isActive_ = false;
};

// Lies on top of the main state, which stays loaded below it.
class SubState : public State {
public:
    void Leave();

    Event<SubState&> WillLeave;
    Event<SubState&> WillAbort;  // the main state changes

protected:
    virtual void Aborted() {}

private:
    friend class StateService;
    StateService* service_ = nullptr;  // while it is entered
    Engine::Completion<bool> left_;
};

}  // namespace Halvene::States
