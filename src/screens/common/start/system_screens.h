#pragma once
#include "backend/backend_surroundings.h"
#include "backend/start/start_screens.h"
#include "engine/objects/component_class.h"
#include "engine/scenes/scene_installer.h"
#include "meta/game/game_facade.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

// Tells the player when the game waits for its backend, cannot save or cannot continue, and the game when the loading window is open.
class SystemScreens final : public Engine::IInitializable, public Backend::IBackendWindows, public Backend::IStartScreens {
public:
    SystemScreens(UiFacade& ui, Engine::Lazy<Game::GameFacade> game) : ui_(ui), game_(game) {}
    void Initialize() override;

    void ShowUiLockWindow() override;
    void HideUiLockWindow() override;
    void ShowTooltipText(const std::string& text) override { ui_.ShowTooltipText(text); }

    Engine::Task<> AskToTryAgain() override;
    void ShowForceUpdate() override { DemandUpdate().Forget(); }

private:
    Engine::Task<> DemandUpdate();
    void TellOfLoading(Halvene::UI::Window& window);
    void OnSaved(const std::string&) { hasSavingFailed_ = false; }
    void OnSaveFailed(const std::string&);

    UiFacade& ui_;
    Engine::Lazy<Game::GameFacade> game_;
    bool hasSavingFailed_ = false;  // and the player was told
};

class SystemScreensInstaller final : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override
    {
        container.Bind<SystemScreens>().As<Backend::IBackendWindows, Backend::IStartScreens>();
    }
};

}  // namespace Tarnwick::Pellaro::UI
