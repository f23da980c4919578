/*
 * Binds RateUsModel in the module's container, since RateUsFacade takes its model by reference
 * instead of creating it.
 */
#pragma once
#include "screens/popup_queue/rate_us/rate_us_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::RateUs {

class RateUsInstaller : public SceneInstaller<RateUsFacade> {
    void Install(Engine::Container& module) override { module.Bind<RateUsModel>(); }

public:
    FIELDS_OF(SceneInstaller, RateUsInstaller)
};

}  // namespace Tarnwick::RateUs
