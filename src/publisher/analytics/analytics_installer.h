/*
 * Binds the classes of the analytics module and passes them the settings held by the installer.
 * The storage, backend and remote configuration facades are not bound here and have to come from
 * outside the module.
 */
#pragma once
#include "publisher/analytics/analytics_facade.h"
#include "publisher/analytics/analytics_initialize_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Analytics {

class AnalyticsInstaller : public SceneInstaller<AnalyticsFacade> {
    void Install(Engine::Container& module) override
    {
        // The facade loads saved counters into this model and AnalyticsDataService increments
        // them, so both need the same object.
        module.Bind<AnalyticsModel>();
        module.Bind<AnalyticsService>();
        module.Bind<AnalyticsDataService>();
        module.Bind<AnalyticsInitializationSettings>().FromInstance(_settings);
        module.Bind<AnalyticsInitializeSystem>();
    }

    AnalyticsInitializationSettings _settings;

public:
    FIELDS_OF(SceneInstaller, AnalyticsInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::Analytics
