/*
 * Declares the system that decides where the player begins, and the installer that binds it to the
 * scene. Initialize launches Decide, which waits and then has GoOn make the choice, using the
 * references that the constructor stored.
 */
#pragma once
#include "backend/backend_facade.h"
#include "backend/start/start_screens.h"
#include "engine/objects/component_class.h"
#include "engine/scenes/scene_installer.h"
#include "framework/neighbours/consent.h"
#include "meta/game/balancing/balancing_facade.h"
#include "meta/game/game_facade.h"
#include "meta/game/tutorials.h"

namespace Tarnwick::Pellaro::Game {

// Waits until the player has given consent and everything is loaded, then goes to the first lesson or the menu.
class InitializationDecideOnStartingStateSystem : public Engine::IInitializable {
public:
    InitializationDecideOnStartingStateSystem(GameFacade& game, Tutorial::ITutorials& tutorials, BalancingFacade& balancing,
                                              RemoteConfig::IRemoteSwitches& switches, Backend::BackendFacade& backend,
                                              Backend::IStartScreens& screens)
        : game_(game),
          tutorials_(tutorials),
          balancing_(balancing),
          switches_(switches),
          backend_(backend),
          screens_(screens)
    {
    }
    // Returns at once, while the decision goes on as a task that nobody awaits. It uses the
    // references below after each wait, so the objects behind them must live until it has
    // finished.
    void Initialize() override { Decide().Forget(); }

private:
    Engine::Task<> Decide();
    Engine::Task<bool> GoOn();
    static bool IsConsentGranted();

    GameFacade& game_;
    Tutorial::ITutorials& tutorials_;
    BalancingFacade& balancing_;
    RemoteConfig::IRemoteSwitches& switches_;
    Backend::BackendFacade& backend_;
    Backend::IStartScreens& screens_;
};

class InitializationInstaller : public Engine::Component, public Engine::ISceneInstaller {
public:
    // Eager has the system created without anyone asking for it, which it needs because its work
    // starts from Initialize alone.
    void InstallBindings(Engine::Container& container) override { container.Bind<InitializationDecideOnStartingStateSystem>().Eager(); }
};

}  // namespace Tarnwick::Pellaro::Game
