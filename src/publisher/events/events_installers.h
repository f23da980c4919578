// Each stands in a scene of its own, after those whose modules it watches.
#pragma once
#include "engine/scenes/scene_installer.h"
#include "publisher/events/ingame_events.h"

namespace Tarnwick::Pellaro::Analytics {

class AnalyticsIngameEventsInstaller final : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override { container.Bind<IngameEvents>(); }
    FIELDS(AnalyticsIngameEventsInstaller)
};

}  // namespace Tarnwick::Pellaro::Analytics
