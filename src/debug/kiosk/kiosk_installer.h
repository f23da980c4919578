/*
 * Sets up the kiosk's module: it binds the catalogue from its own field, so that KioskFacade's
 * constructor can be given it.
 */
#pragma once
#include "debug/kiosk/kiosk_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Kiosk {

class KioskInstaller : public SceneInstaller<KioskFacade> {
    void Install(Engine::Container& module) override { module.Bind<KioskCatalogue>().FromInstance(_catalogue); }

    std::shared_ptr<KioskCatalogue> _catalogue;

public:
    FIELDS_OF(SceneInstaller, KioskInstaller, _catalogue)
};

}  // namespace Tarnwick::Pellaro::Kiosk
