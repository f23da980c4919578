/*
 * Runs the framework's life cycle as coroutines that spread over frames. Initialize and
 * Deinitialize judge by the state flags whether new work is needed and hand later callers the task
 * of the run under way; Start and Stop do the work and raise the signals. A start sets up the
 * remote configuration, orders the classes, creates the services and then starts them one at a
 * time, while a stop walks through them backwards. The shutdown flag is polled during a start and
 * cuts it short, so that Stop can go on.
 */
#include "framework/core/core_initializer.h"

#include "engine/description/classes.h"
#include "engine/flows/waits.h"
#include "engine/log/guard.h"
#include "engine/scenes/scenes.h"
#include "framework/configuration/config_tools.h"
#include "framework/core/core.h"
#include "framework/core/services_facade_config.h"
#include "framework/log/log.h"
#include "framework/neighbours/states.h"
#include "framework/primitives/exceptions.h"
#include "framework/primitives/performance.h"

#include <algorithm>
#include <cassert>
#include <ranges>

namespace Halvene {

using Engine::NextFrame;
using Engine::Task;

namespace {
CoreInitializer* current = nullptr;

void ClearScene()
{
    // Destroying one root may change the scene's list or take other roots with it, so handles are
    // collected first and each is tested before use.
    std::vector<Engine::Handle<Engine::Object>> roots;
    for (auto& root : Core::Scene().Roots()) roots.emplace_back(*root);
    for (auto& root : roots)
        if (root) root->Destroy();
}
}  // namespace

CoreInitializer* CoreInitializer::Current() { return current; }

CoreInitializer::CoreInitializer(ServiceClasses classes) : classes_(std::move(classes))
{
    assert(!current);
    current = this;
}

CoreInitializer::~CoreInitializer()
{
    // Ends this object's coroutines before the members they use are destroyed.
    EndTasks();
    // Drops the map's references first, so that popping from the back also releases the lasting
    // services in reverse order.
    lastingServices_.clear();
    while (!services_.empty()) services_.pop_back();
    Exceptions::Deinitialize();
    // Cleared last, so that a service's destructor can still reach the framework through Core.
    current = nullptr;
}

Task<bool> CoreInitializer::Initialize()
{
    if (isDeinitializing_ || isShuttingDown_) return Engine::CompletedTask(false);
    if (isInitialized_) return Engine::CompletedTask(true);
    if (isInitializing_) return started_.Task();
    Engine::Completion<bool> started;
    // Set before Start runs, because isInitializing_ makes further calls, even one from a
    // WillInitialize handler, return the task of started_.
    started_ = started;
    Start(started).Forget();
    return started.Task();
}

Task<> CoreInitializer::Start(Engine::Completion<bool> started)
{
    isInitializing_ = true;
    Performance::StartExecution("core_init");
    WillInitialize.Raise();
    bool succeeded = false;
    try {
        co_await StopServices();  // those left running by an earlier, failed start
        succeeded = co_await StartServices();
    } catch (const std::exception& error) {
        Log::ErrorFormat("Core initialization failed. {0}", error.what());
    }
    Performance::EndExecution("core_init");
    // The flags take their final values before StartUp and the signals, so code called from there
    // no longer sees a framework that is starting.
    isInitializing_ = false;
    isInitialized_ = succeeded;
    Log::InfoFormat("'Core' initialization finished with {0}.", succeeded ? "success" : "failure");
    if (succeeded)
        if (auto* states = Core::States()) Engine::Guarded([&] { states->StartUp(); });
    (succeeded ? InitializationSucceeded : InitializationFailed).Raise();
    // Completed last, so those who await Initialize resume after StartUp was called and the result
    // was signalled.
    started.Complete(succeeded);
}

Task<bool> CoreInitializer::StartServices()
{
    auto& config = Core::Config();
    auto settings = config.GetDeserializedPropertyTree<ServicesFacadeConfigNode>(ServicesFacadeConfigNode::ConfigKey);
    co_await StartRemoteConfig(*settings);
    Exceptions::Initialize(config.GetPropertyTree("diagnostics").get());

    auto order = OrderServices(classes_, settings->servicesConfig);
    if (!order) co_return false;
    // Creating all of them before the first start lets a service look up a later one through Core,
    // though it may find it not yet initialized.
    for (auto* type : *order) services_.push_back({type, Make(*type)});
    for (auto& service : services_) {
        auto& name = service.type->name;
        // The first test skips the start once a shutdown is requested; the next line catches a
        // shutdown that came while the service was starting.
        bool started = !isShuttingDown_ && co_await StartService(service);
        if (isShuttingDown_) co_return false;
        if (started || !service.type->failsCore) continue;
        if (std::ranges::find(settings->ignoredInitializationFailureTypes, name) != settings->ignoredInitializationFailureTypes.end())
            continue;
        Log::ErrorFormat("Core initialization failed. Service that failed to initialize is '{0}'", name);
        // The services started so far stay in services_. The next Initialize or Deinitialize stops
        // them.
        co_return false;
    }
    co_return true;
}

std::shared_ptr<ICoreService> CoreInitializer::Make(const ServiceClass& type)
{
    if (!type.lasts) return type.make();
    // The first request inserts a null entry, which is then filled; after a restart the entry is
    // found and the same object is returned with its state.
    auto& service = lastingServices_[type.name];
    if (!service) service = type.make();
    return service;
}

Task<> CoreInitializer::StartRemoteConfig(const ServicesFacadeConfigNode& settings)
{
    remoteConfigHandler_ = Engine::Classes::Known().Create<IRemoteConfigHandler>(settings.remoteConfigHandlerTypeName);
    if (!remoteConfigHandler_) co_return;
    try {
        auto downloaded = remoteConfigHandler_->Initialize();
        // Waiting needs the consent of both sides. PluginsRemoteConfigHandler answers false, so
        // with it the services start at once even if waitForRemoteConfig is true.
        if (settings.waitForRemoteConfig && remoteConfigHandler_->IsAwaitable()) {
            if (co_await HasEnded(downloaded)) co_await downloaded;
        } else std::move(downloaded).Forget();
    } catch (const std::exception& error) {
        Log::ErrorFormat("The remote configuration cannot be had: {0}", error.what());
    }
}

Task<bool> CoreInitializer::StartService(const Service& service)
{
    auto measurement = "core_service_init_" + service.type->interfaceName;
    Log::InfoFormat("Will initialize service: {0}", service.type->name);
    Performance::StartExecution(measurement);
    bool started = false;
    try {
        auto starting = service.instance->Initialize();
        // HasEnded is false only if a shutdown cut the wait short; the service then counts as not
        // started and its task is not awaited. Otherwise the second co_await fetches the result or
        // rethrows the step's exception into the catch below.
        started = co_await HasEnded(starting) && co_await starting;
    } catch (const std::exception& error) {
        Log::ErrorFormat("'{0}' failed to initialize: {1}", service.type->name, error.what());
    }
    Performance::EndExecution(measurement);
    co_return started;
}

// Waits for the step and returns whether it has completed. It may depend on the player, so the wait ends when the program shuts down.
template <class T> Task<bool> CoreInitializer::HasEnded(Task<T> step)
{
    while (!step.IsCompleted() && !isShuttingDown_) co_await NextFrame{};
    co_return step.IsCompleted();
}

Task<> CoreInitializer::Deinitialize(End end)
{
    if (end == End::ShutDown) isShuttingDown_ = true;  // for good, even if the framework is just being restarted
    // A request made during a stop gets the task of that stop; no second one begins.
    if (isDeinitializing_) return stopped_.Task();
    Engine::Completion<> stopped;
    stopped_ = stopped;
    Stop(end, stopped).Forget();
    return stopped.Task();
}

Task<> CoreInitializer::Stop(End end, Engine::Completion<> stopped)
{
    isDeinitializing_ = true;
    WillDeinitialize.Raise();
    // A running start still iterates over services_, so the stop waits until it has ended. The
    // state machine and the scene are left as they are here.
    if (end == End::ShutDown) {
        while (isInitializing_) co_await NextFrame{};
        DropUnstartedServices();
        co_await StopServices();
        isInitialized_ = false;
    } else if (isInitializing_ || (!isInitialized_ && services_.empty()))
        Log::Warning("Cannot start deinitialization process until Core is initialized.");
    else {
        // StartUp is called only after a successful start, so after a failed one there is no state
        // machine to shut down. It goes first, while the services it may use still run.
        if (auto* states = Core::States(); states && isInitialized_)
            co_await Finish("The state machine", [=] { return states->ShutDown(); });
        ClearScene();
        co_await StopServices();
        isInitialized_ = false;
    }
    // Reset before the signal, so that a handler of Deinitialized can already call Initialize
    // again after a restartable stop.
    isDeinitializing_ = false;
    Deinitialized.Raise();
    stopped.Complete();
}

void CoreInitializer::DropUnstartedServices()
{
    // Services start in order, so those not reached are at the back. If A runs, B was interrupted
    // and C never began, C and B are dropped and A is left for StopServices. B's own tasks are
    // ended first, as its start may still be suspended.
    while (!services_.empty() && !services_.back().instance->IsInitialized()) {
        if (auto* owner = dynamic_cast<Engine::TaskOwner*>(services_.back().instance.get())) owner->EndTasks();
        // Without this the map would keep a lasting service alive after it is popped.
        lastingServices_.erase(services_.back().type->name);
        services_.pop_back();
    }
}

// If one part fails to stop, the others are still stopped.
template <class Ending> Task<> CoreInitializer::Finish(std::string name, Ending end)
{
    try {
        co_await end();
    } catch (const std::exception& error) {
        Log::ErrorFormat("'{0}' failed to deinitialize: {1}", name, error.what());
    }
}

Task<> CoreInitializer::StopServices()
{
    if (services_.empty() && !remoteConfigHandler_) co_return;
    co_await NextFrame{};  // the caller may be one of the services
    for (auto& service : std::views::reverse(services_)) {
        // Services that failed to start or were not reached need no stop, but are still released
        // below.
        if (!service.instance->IsInitialized()) continue;
        Log::InfoFormat("Deinitialize service of type '{0}'", service.type->name);
        co_await Finish(service.type->name, [&] { return service.instance->Deinitialize(); });
    }
    if (remoteConfigHandler_) co_await Finish("The remote configuration", [&] { return remoteConfigHandler_->Deinitialize(); });
    co_await NextFrame{};  // a service may have resumed this, and must return before it is destroyed
    // Popping from the back releases the services in reverse order, which clear() does not
    // promise. Lasting ones live on in lastingServices_.
    remoteConfigHandler_ = nullptr;
    while (!services_.empty()) services_.pop_back();
    Core::Config().ClearWeakReferences();
}

}  // namespace Halvene
