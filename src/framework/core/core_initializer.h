// Starts the framework's services one by one and stops them in reverse order. There is one initializer at a time, used through Core.
#pragma once
#include "engine/actions/signal.h"
#include "framework/core/remote_config_handler.h"
#include "framework/core/service_class.h"

#include <map>

namespace Halvene {

struct ServicesFacadeConfigNode;

// Owns the services and the state of the framework. As a TaskOwner it can end its own coroutines,
// which the destructor does before the members go.
class CoreInitializer : public Engine::TaskOwner {
public:
    explicit CoreInitializer(ServiceClasses classes);
    // A copy would be a second initializer that Current() knows nothing of.
    CoreInitializer(const CoreInitializer&) = delete;
    CoreInitializer& operator=(const CoreInitializer&) = delete;
    ~CoreInitializer();
    static CoreInitializer* Current();

    struct Service {
        // Points into classes_, which must therefore stay unchanged while services exist.
        const ServiceClass* type;
        std::shared_ptr<ICoreService> instance;
    };
    const std::vector<Service>& Services() const { return services_; }  // in their starting order; all exist before the first one starts

    // Restartable also shuts down the state machine and clears the scene, and Initialize may
    // follow. ShutDown skips both, interrupts a running start and makes every later Initialize
    // return false.
    enum class End { Restartable, ShutDown };
    Engine::Task<bool> Initialize();
    Engine::Task<> Deinitialize(End end);

    bool IsInitialized() const { return isInitialized_; }
    bool IsInitializing() const { return isInitializing_; }
    bool IsDeinitializing() const { return isDeinitializing_; }
    bool IsShuttingDown() const { return isShuttingDown_; }

    // A start raises this first and, when it ends, one of the next two.
    Engine::Signal<> WillInitialize;
    Engine::Signal<> InitializationSucceeded;
    Engine::Signal<> InitializationFailed;
    Engine::Signal<> WillDeinitialize;
    Engine::Signal<> Deinitialized;

private:
    Engine::Task<> Start(Engine::Completion<bool> started);
    Engine::Task<bool> StartServices();
    Engine::Task<bool> StartService(const Service& service);
    Engine::Task<> StartRemoteConfig(const ServicesFacadeConfigNode& settings);
    template <class T> Engine::Task<bool> HasEnded(Engine::Task<T> step);
    Engine::Task<> Stop(End end, Engine::Completion<> stopped);
    Engine::Task<> StopServices();
    template <class Ending> Engine::Task<> Finish(std::string name, Ending end);
    void DropUnstartedServices();
    std::shared_ptr<ICoreService> Make(const ServiceClass& type);

    // Declared before services_ and so destroyed after it, which keeps the type pointers valid.
    ServiceClasses classes_;
    std::map<std::string, std::shared_ptr<ICoreService>> lastingServices_;  // by class; reused after a restart
    std::vector<Service> services_;
    std::shared_ptr<IRemoteConfigHandler> remoteConfigHandler_;
    // Replaced at each new start, as stopped_ is at each new stop; callers who join a run get
    // their task from here.
    Engine::Completion<bool> started_;
    Engine::Completion<> stopped_;
    // Stays true while the services are being stopped, so it can be true together with
    // isDeinitializing_.
    bool isInitialized_ = false;
    bool isInitializing_ = false;
    bool isDeinitializing_ = false;
    bool isShuttingDown_ = false;
};

}  // namespace Halvene
