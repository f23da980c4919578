// The framework: its start and end, its configuration and its services.
//
//     if (auto* states = Core::States()) states->ProcessBackRequest();
//     Core::GetService<ServerDateTime>()->Current();
//
// Services exist from the moment the framework begins to start them until it has stopped.
#pragma once
#include "framework/configuration/config.h"
#include "framework/core/core_initializer.h"

namespace Engine {
class Scene;
}

namespace Halvene {

namespace Data {
struct IDataService;
}
namespace States {
struct IStateService;
}
namespace Input {
struct IInputService;
}
namespace Assets {
struct IAssetsService;
}
namespace Advertisements {
struct IAdvertsService;
}
namespace Audio {
struct IAudioService;
}
namespace Localization {
struct ILocalizationService;
}
namespace UI {
struct IUIService;
}
struct IActivityService;
struct IPluginsService;
struct IUpdateHostService;

class Core {
public:
    static void Activate();  // at program start: initializes, unless the configuration leaves that to the game
    // Returns whether the framework runs. While it is starting, a second call waits for the same start.
    static Engine::Task<bool> Initialize();
    static Engine::Task<> Deinitialize();
    static Engine::Task<> ShutDown();  // at program end: stops at once, whatever the game is doing

    static bool IsInitialized();
    static bool IsInitializing();
    static bool IsDeinitializing();  // also while it shuts down
    static bool IsShuttingDown();

    static Engine::Signal<>& WillInitialize();
    static Engine::Signal<>& InitializationSucceeded();
    static Engine::Signal<>& InitializationFailed();
    static Engine::Signal<>& WillDeinitialize();
    static Engine::Signal<>& Deinitialized();

    static Config::Config& Config();
    static Engine::Scene& Scene();  // the framework's own, "Core"
    static void RequestBack();      // the back key was pressed

    // By class or interface; null if there is no such service.
    template <class Service> static Service* GetService()
    {
        if (auto* initializer = CoreInitializer::Current())
            for (auto& service : initializer->Services())
                if (auto* found = dynamic_cast<Service*>(service.instance.get())) return found;
        return nullptr;
    }
    static IActivityService* Activity() { return Find<IActivityService>(); }
    static Advertisements::IAdvertsService* Adverts() { return Find<Advertisements::IAdvertsService>(); }
    static Assets::IAssetsService* Assets() { return Find<Assets::IAssetsService>(); }
    static Audio::IAudioService* Audio() { return Find<Audio::IAudioService>(); }
    static Data::IDataService* Data() { return Find<Data::IDataService>(); }
    static Input::IInputService* Input() { return Find<Input::IInputService>(); }
    static Localization::ILocalizationService* Localization() { return Find<Localization::ILocalizationService>(); }
    static IPluginsService* Plugins() { return Find<IPluginsService>(); }
    static States::IStateService* States() { return Find<States::IStateService>(); }
    static UI::IUIService* UI() { return Find<UI::IUIService>(); }
    static IUpdateHostService* UpdateHost() { return Find<IUpdateHostService>(); }

private:
    template <class Interface> static Interface* Find() { return static_cast<Interface*>(FindByInterface(Engine::FullName<Interface>())); }
    static void* FindByInterface(std::string_view name);
};

}  // namespace Halvene
