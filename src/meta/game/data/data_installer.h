/*
 * Puts the icon catalogue from the installer's described fields into the container, where
 * DataFacade takes it by reference and reads it on each call.
 */
#pragma once
#include "meta/game/data/data_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro {

class DataInstaller : public SceneInstaller<DataFacade> {
    void Install(Engine::Container& module) override { module.Bind<IconsCatalog>().FromInstance(_iconsCatalog); }

    std::shared_ptr<IconsCatalog> _iconsCatalog;

public:
    FIELDS_OF(SceneInstaller, DataInstaller, _iconsCatalog)
};

}  // namespace Tarnwick::Pellaro
