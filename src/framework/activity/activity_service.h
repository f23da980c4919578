// Shows that the game is busy: while anyone has entered the activity, its window covers the screen and its state is on top of the others.
#pragma once
#include "framework/configuration/config_node.h"
#include "framework/core/service_class.h"
#include "framework/neighbours/states.h"
#include "framework/neighbours/ui.h"
#include "framework/primitives/semaphore.h"

namespace Halvene {

struct ILoggerConfiguratorService;

struct IActivityService {
    static constexpr ServiceTypeKey TypeKey{"activityModuleType", "Halvene.ActivityService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;

    virtual ~IActivityService() = default;
    virtual bool IsEntered() const = 0;
    // Completes when the window is shown: false if it could not be, or if all callers left before.
    virtual Engine::Task<bool> Enter(bool withTransition = true) = 0;
    // Once for each Enter. Completes when the last caller has left and the window is hidden: false if someone enters before that.
    virtual Engine::Task<bool> Exit(bool withTransition = true) = 0;
};

struct ActivityConfig final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "activityConfig";
    std::string_view Key() const override { return ConfigKey; }
    std::string activityStateKey = "activity";  // the state that is on top meanwhile
    FIELDS(ActivityConfig, activityStateKey)
};

class ActivityService final : public CoreService, public IActivityService {
public:
    using RequiredServices = ServiceTypes<>;
    using InitializeAfterServices = ServiceTypes<ILoggerConfiguratorService, States::IStateService, UI::IUIService>;

    bool IsEntered() const override { return entered_.IsLocked(); }
    Engine::Task<bool> Enter(bool withTransition = true) override;
    Engine::Task<bool> Exit(bool withTransition = true) override;

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    Engine::Task<> Follow();
    Engine::Task<bool> BringUp();
    Engine::Task<bool> TakeDown(bool withTransition);
    Engine::Task<bool> EnterState();
    void OnActiveStateChanged(States::IState* previous, States::IState* current);
    void OnStateExited(States::IState* next);

    std::shared_ptr<ActivityConfig> settings_;
    Semaphore entered_;
    Engine::Completion<bool> entering_;  // returned by Enter until the window is shown
    Engine::Completion<bool> exiting_;   // returned by Exit
    States::IState* state_ = nullptr;    // the activity's own, while it is entered
    bool hasStateCome_ = false;          // since it was last requested
    bool isFollowing_ = false;
    std::optional<bool> isUp_;  // whether the window could be shown; empty until that is known
    bool showWithTransition_ = true;
    bool hideWithTransition_ = true;
};

}  // namespace Halvene
