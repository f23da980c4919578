// Says that the game is busy: while somebody has entered the activity, its window covers the screen and its state lies over the others.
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
    // Ends when the window is shown; false when it could not be, or everybody has left before.
    virtual Engine::Task<bool> Enter(bool withTransition = true) = 0;
    // Once for each Enter. Ends when the last one has left and the window is hidden; false when somebody enters before that.
    virtual Engine::Task<bool> Exit(bool withTransition = true) = 0;
};

struct ActivityConfig final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "activityConfig";
    std::string_view Key() const override { return ConfigKey; }
    std::string activityStateKey = "activity";  // the state that lies over the others meanwhile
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
    Engine::Completion<bool> entering_;  // answers those who have entered, until the window is shown
    Engine::Completion<bool> exiting_;   // answers those who have left
    States::IState* state_ = nullptr;    // the activity's own, while it is on
    bool hasStateCome_ = false;          // since it was last asked for
    bool isFollowing_ = false;
    std::optional<bool> isUp_;  // whether the window could be shown; none until that is known
    bool showWithTransition_ = true;
    bool hideWithTransition_ = true;
};

}  // namespace Halvene
