/*
 * Static entrance to the framework. Starting, stopping and the signals go to the one current
 * CoreInitializer, which must exist by then; state queries and service lookups also work without
 * it and then answer false or null. The configuration comes from ConfigTools and the framework's
 * scene from the engine. A back request is offered to the focused window first and to the state
 * machine after it.
 */
#include "framework/core/core.h"

#include "engine/scenes/scenes.h"
#include "framework/configuration/config_tools.h"
#include "framework/core/services_facade_config.h"
#include "framework/neighbours/states.h"
#include "framework/neighbours/ui.h"

#include <cassert>

namespace Halvene {

namespace {
CoreInitializer& Initializer()
{
    assert(CoreInitializer::Current() && "the framework is used before it is made");
    return *CoreInitializer::Current();
}

// Takes the query as a member pointer so that the state checks share one null test, where
// Initializer() would assert.
bool Is(bool (CoreInitializer::*state)() const)
{
    auto* initializer = CoreInitializer::Current();
    return initializer && (initializer->*state)();
}
}  // namespace

void Core::Activate()
{
    auto settings = Config().GetDeserializedPropertyTree<ServicesFacadeConfigNode>(ServicesFacadeConfigNode::ConfigKey);
    // Nobody awaits this task, so the outcome is learned from the signals or from IsInitialized().
    if (settings->initializeCoreAutomatically) Initialize().Forget();
}
Engine::Task<bool> Core::Initialize() { return Initializer().Initialize(); }
Engine::Task<> Core::Deinitialize() { return Initializer().Deinitialize(CoreInitializer::End::Restartable); }
Engine::Task<> Core::ShutDown() { return Initializer().Deinitialize(CoreInitializer::End::ShutDown); }

bool Core::IsInitialized() { return Is(&CoreInitializer::IsInitialized); }
bool Core::IsInitializing() { return Is(&CoreInitializer::IsInitializing); }
bool Core::IsDeinitializing() { return Is(&CoreInitializer::IsDeinitializing); }
// The initializer's own flag stays set once a shutdown is requested; the first test narrows the
// answer to the time while the stop is running.
bool Core::IsShuttingDown() { return IsDeinitializing() && Is(&CoreInitializer::IsShuttingDown); }

Engine::Signal<>& Core::WillInitialize() { return Initializer().WillInitialize; }
Engine::Signal<>& Core::InitializationSucceeded() { return Initializer().InitializationSucceeded; }
Engine::Signal<>& Core::InitializationFailed() { return Initializer().InitializationFailed; }
Engine::Signal<>& Core::WillDeinitialize() { return Initializer().WillDeinitialize; }
Engine::Signal<>& Core::Deinitialized() { return Initializer().Deinitialized; }

Config::Config& Core::Config() { return Config::ConfigTools::LoadConfig(); }

Engine::Scene& Core::Scene()
{
    auto& scenes = Engine::Scenes::Current();
    auto* scene = scenes.Find("Core");
    return scene ? *scene : scenes.Create("Core");
}

void Core::RequestBack()
{
    if (auto* ui = UI()) {
        // A dynamic_cast of null gives null, so having no focused window is handled like having
        // one that takes no back requests.
        if (auto* handler = dynamic_cast<UI::IBackRequestHandler*>(ui->GetCurrentFocusedWindow())) return handler->ProcessBackRequest();
        if (!States()) return ui->HideCurrentFocusedWindow();
    }
    if (auto* states = States()) states->ProcessBackRequest();
}

void* Core::FindByInterface(std::string_view name)
{
    // asInterface casts to the interface before the type is lost in void*. Find may cast back
    // because the names compared here are those of the same interface.
    if (auto* initializer = CoreInitializer::Current())
        for (auto& service : initializer->Services())
            if (service.type->interfaceName == name) return service.type->asInterface(*service.instance);
    return nullptr;
}

}  // namespace Halvene
