#pragma once
#include "backend/backend_facade.h"
#include "publisher/remote/remote_config_facade.h"

namespace Tarnwick::Pellaro::Analytics {

struct AnalyticsInitializationSettings {
    double RemoteConfigWaiting = 5;     // seconds
    double GroupDefinitionWaiting = 5;  // seconds
    FIELDS(AnalyticsInitializationSettings, RemoteConfigWaiting, GroupDefinitionWaiting)
};

// Starts the analytics as soon as the player is known, and applies the switches that their tests have changed for this player.
class AnalyticsInitializeSystem : public Engine::IInitializable {
public:
    AnalyticsInitializeSystem(const AnalyticsInitializationSettings& settings, Backend::BackendFacade& backend,
                              RemoteConfig::RemoteConfigFacade& remoteConfig)
        : settings_(settings),
          backend_(backend),
          remoteConfig_(remoteConfig)
    {
    }
    void Initialize() override { StartWhenPlayerIsKnown().Forget(); }

private:
    Engine::Task<> StartWhenPlayerIsKnown();

    const AnalyticsInitializationSettings& settings_;
    Backend::BackendFacade& backend_;
    RemoteConfig::RemoteConfigFacade& remoteConfig_;
};

}  // namespace Tarnwick::Pellaro::Analytics
