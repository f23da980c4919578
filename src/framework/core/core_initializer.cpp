#include "framework/core/core_initializer.h"

#include "engine/description/classes.h"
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

using Engine::Task;

namespace {
CoreInitializer* current = nullptr;

void ClearScene()
{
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
    EndTasks();
    lastingServices_.clear();
    while (!services_.empty()) services_.pop_back();
    Exceptions::Deinitialize();
    current = nullptr;
}

Task<bool> CoreInitializer::Initialize()
{
    if (isDeinitializing_) return Engine::CompletedTask(false);
    if (isInitialized_) return Engine::CompletedTask(true);
    if (!isInitializing_) {
        started_ = {};
        Start().Forget();
    }
    return started_.Task();
}

Task<> CoreInitializer::Start()
{
    isInitializing_ = true;
    Performance::StartExecution("core_init");
    WillInitialize.Raise();
    bool succeeded = false;
    try {
        co_await StopServices();  // those that an earlier, failed start has left running
        succeeded = co_await StartServices();
    } catch (const std::exception& error) {
        Log::ErrorFormat("Core initialization failed. {0}", error.what());
    }
    Performance::EndExecution("core_init");
    isInitializing_ = false;
    isInitialized_ = succeeded;
    Log::InfoFormat("'Core' initialization finished with {0}.", succeeded ? "success" : "failure");
    if (succeeded)
        if (auto* states = Core::States()) Engine::Guarded([&] { states->StartUp(); });
    (succeeded ? InitializationSucceeded : InitializationFailed).Raise();
    started_.Complete(succeeded);
}

Task<bool> CoreInitializer::StartServices()
{
    auto& config = Core::Config();
    auto settings = config.GetDeserializedPropertyTree<ServicesFacadeConfigNode>(ServicesFacadeConfigNode::ConfigKey);
    co_await StartRemoteConfig(*settings);
    Exceptions::Initialize(config.GetPropertyTree("diagnostics").get());

    auto order = OrderServices(classes_, settings->servicesConfig);
    if (!order) co_return false;
    for (auto* type : *order) services_.push_back({type, Make(*type)});
    for (auto& service : services_) {
        auto& name = service.type->name;
        if (co_await StartService(service) || !service.type->failsCore) continue;
        if (std::ranges::find(settings->ignoredInitializationFailureTypes, name) != settings->ignoredInitializationFailureTypes.end())
            continue;
        Log::ErrorFormat("Core initialization failed. Service that failed to initialize is '{0}'", name);
        co_return false;
    }
    co_return true;
}

std::shared_ptr<ICoreService> CoreInitializer::Make(const ServiceClass& type)
{
    if (!type.lasts) return type.make();
    auto& service = lastingServices_[type.name];
    if (!service) service = type.make();
    return service;
}

Task<> CoreInitializer::StartRemoteConfig(const ServicesFacadeConfigNode& settings)
{
    remoteConfigHandler_ = Engine::Classes::Known().Create<IRemoteConfigHandler>(settings.remoteConfigHandlerTypeName);
    if (!remoteConfigHandler_) co_return;
    auto downloaded = remoteConfigHandler_->Initialize();
    if (settings.waitForRemoteConfig && remoteConfigHandler_->IsAwaitable()) co_await downloaded;
    else std::move(downloaded).Forget();
}

Task<bool> CoreInitializer::StartService(const Service& service)
{
    auto measurement = "core_service_init_" + service.type->interfaceName;
    Log::InfoFormat("Will initialize service: {0}", service.type->name);
    Performance::StartExecution(measurement);
    bool started = false;
    try {
        started = co_await service.instance->Initialize();
    } catch (const std::exception& error) {
        Log::ErrorFormat("'{0}' failed to initialize: {1}", service.type->name, error.what());
    }
    Performance::EndExecution(measurement);
    co_return started;
}

Task<> CoreInitializer::Deinitialize(End end)
{
    if (!isDeinitializing_) {
        stopped_ = {};
        Stop(end).Forget();
    }
    return stopped_.Task();
}

Task<> CoreInitializer::Stop(End end)
{
    isDeinitializing_ = true;
    isShuttingDown_ = end == End::ShutDown;
    WillDeinitialize.Raise();
    if (isInitializing_ || (!isInitialized_ && services_.empty()))
        Log::Warning("Cannot start deinitialization process until Core is initialized.");
    else {
        if (end == End::Restartable) {
            if (auto* states = Core::States(); states && isInitialized_) co_await states->ShutDown();
            ClearScene();
        }
        co_await StopServices();
        isInitialized_ = false;
    }
    isDeinitializing_ = isShuttingDown_ = false;
    Deinitialized.Raise();
    stopped_.Complete();
}

Task<> CoreInitializer::StopServices()
{
    if (services_.empty() && !remoteConfigHandler_) co_return;
    for (auto& service : std::views::reverse(services_)) {
        if (!service.instance->IsInitialized()) continue;
        Log::InfoFormat("Deinitialize service of type '{0}'", service.type->name);
        try {
            co_await service.instance->Deinitialize();
        } catch (const std::exception& error) {
            Log::ErrorFormat("'{0}' failed to deinitialize: {1}", service.type->name, error.what());
        }
    }
    if (remoteConfigHandler_) co_await remoteConfigHandler_->Deinitialize();
    remoteConfigHandler_ = nullptr;
    while (!services_.empty()) services_.pop_back();
    Core::Config().ClearWeakReferences();
}

}  // namespace Halvene
