/*
 * Provides the installer for the common screens, which adds nothing of its own to the container.
 */
#pragma once
#include "screens/common/ui_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::UI {

class UiInstaller : public SceneInstaller<UiFacade, IScreens, IInputScreens> {
    void Install(Engine::Container&) override {}

public:
    FIELDS_OF(SceneInstaller, UiInstaller)
};

}  // namespace Tarnwick::Pellaro::UI
