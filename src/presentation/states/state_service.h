// Switches the game from state to state. Only the scenes that the current state and its substates need stay loaded; while they change, the
// loading window covers the screen. One switch runs at a time: requests made meanwhile are refused and logged as errors.
#pragma once
#include "presentation/states/built_in_states.h"
#include "presentation/states/needed_scenes.h"
#include "presentation/states/states_config.h"

#include <functional>
#include <map>

namespace Halvene {

struct ILoggerConfiguratorService;

namespace States {

class StateService final : public CoreService, public IStateService {
public:
    using RequiredServices = ServiceTypes<>;
    using InitializeAfterServices = ServiceTypes<ILoggerConfiguratorService>;
    using StateSwitch = Engine::Signal<IState*, IState*>;  // the previous and the next one
    using Stack = std::vector<std::shared_ptr<State>>;
    ~StateService() override;

    void StartUp() override;
    Engine::Task<> ShutDown() override;  // waits for a running switch, then leaves all states and unloads their scenes
    bool IsStarted() const override { return isStarted_; }
    bool IsShuttingDown() const override { return isShuttingDown_; }
    bool IsSwitchingState() const override { return isSwitchingState_; }

    const Stack& StateStack() const { return stack_; }       // the main state, then its substates; empty while the main state is switched
    State* CurrentState() const { return current_.get(); }   // the main state; during a switch still the previous one
    State* Active() const { return active_.get(); }          // receives the back key: the topmost, or one that ignores it during a switch
    float Progress() const { return progress_.Progress(); }  // of the running operation, 0 to 1

    using IStateService::SwitchState;
    void SwitchState(const std::type_info& state, LoadingWindowBehaviour behaviour) override;
    // Both return whether the game has reached the state.
    Engine::Task<bool> SwitchState(const std::string& identifier, LoadingWindowBehaviour behaviour = LoadingWindowBehaviour::Default);
    Engine::Task<bool> ReloadCurrentState(LoadingWindowBehaviour behaviour = LoadingWindowBehaviour::Default);

    // Completes when the substate is over: false if it was refused, or ended by a switch of the main state.
    Engine::Task<bool> EnterSubstate(const std::string& key);
    template <class Substate> Engine::Task<bool> EnterSubstate() { return EnterSubstate(config_->GetSubstateKeyForType(typeid(Substate))); }
    Engine::Task<> UnloadSubstate(std::string key);  // leaves it first

    void EnterState(const std::string& identifier) override;
    void ExitState(IState& state) override;
    void ExitCurrentState();  // the topmost; without its main state the game is idle
    void ProcessBackRequest() override;

    Engine::Signal<>& StartSucceeded() override { return startSucceeded_; }
    Engine::Signal<>& StateWasLoaded() override { return stateWasLoaded_; }
    Engine::Signal<>& ScenesWereUpdated() { return scenes_.WereUpdated; }
    StateSwitch& ActiveStateWillChange() { return activeStateWillChange_; }
    StateSwitch& ActiveStateChanged() override { return activeStateChanged_; }  // raised before the next one itself is notified
    Event<float>& ProgressChangedTo() { return progress_.ProgressChangedTo; }
    Event<>& OperationCompleted() { return progress_.OperationCompleted; }

private:
    friend class SubState;
    // A switch of the main state.
    struct Transition {
        std::shared_ptr<State> next;
        StateData settings;
        LoadingWindowBehaviour behaviour = LoadingWindowBehaviour::Default;
        bool releasesScenesFirst = false;  // even those that the next state needs

        std::shared_ptr<State> last = nullptr;
        bool isLastUnloaded = false;
        std::vector<std::shared_ptr<SubState>> unneeded = {};  // kept alive until listeners have been told of the next state

        bool IsFirst() const { return dynamic_cast<CoreInitState*>(last.get()) != nullptr; }
        bool Keeps(const std::string& substate) const;
    };
    // Exists while hooks and listeners are called; the next change waits until they have returned.
    class Change {
    public:
        explicit Change(StateService& service) : changes_(service.changes_) { ++changes_; }
        Change(const Change&) = delete;
        ~Change() { --changes_; }

    private:
        int& changes_;
    };
    template <class Kind> using Known = std::map<std::string, std::shared_ptr<Kind>>;

    void OnInitialize() override;
    void OnDeinitialize() override;
    void EndModules();
    Engine::Task<> LeaveAll();
    std::shared_ptr<State> GetInstance(const StateData& settings);
    std::shared_ptr<SubState> GetInstance(const SubStateData& settings);
    template <class Kind> static std::shared_ptr<Kind> GetInstance(Known<Kind>& known, const std::string& key, const std::string& type);
    bool IsBusy() const { return !isStarted_ || isShuttingDown_ || isSwitchingState_; }
    Engine::Task<> Turn();
    Engine::Task<> Attempt(std::function<Engine::Task<>()> work);
    Engine::Task<> Load(std::shared_ptr<State> state);
    void MakeActive(std::shared_ptr<State> state, std::shared_ptr<State> last, bool isEntered);

    Engine::Task<bool> Switch(Transition transition);
    Engine::Task<> LeaveLast(Transition& transition);
    Engine::Task<> LoadNext(Transition& transition);

    Engine::Task<> Enter(std::shared_ptr<SubState> substate, SubStateData settings);
    bool IsEntered(const SubState& substate) const;
    void Leave(SubState& substate);
    Engine::Task<> Finalize(std::shared_ptr<SubState> substate);
    void AbortSubstates();
    Engine::Task<> Preload(const Transition& transition);
    Engine::Task<> ReleaseUnneeded(Transition& transition);
    Engine::Task<> Release(SubState& substate, State* next);

    std::unique_ptr<ConfigReader> config_;
    Known<State> states_;
    Known<SubState> substates_;
    Stack stack_;
    std::shared_ptr<State> active_;
    std::shared_ptr<State> current_;
    OperationsProgressTracker progress_;
    NeededScenes scenes_{progress_};
    Engine::Completion<> stopped_;
    int changes_ = 0;
    bool isStarted_ = false;
    bool isShuttingDown_ = false;
    bool isSwitchingState_ = false;

    Engine::Signal<> startSucceeded_;
    Engine::Signal<> stateWasLoaded_;
    StateSwitch activeStateWillChange_;
    StateSwitch activeStateChanged_;
};

}  // namespace States
}  // namespace Halvene
