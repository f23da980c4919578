// Each is in a scene of its own, which is loaded after those whose modules it watches.
#pragma once
#include "engine/scenes/scene_installer.h"
#include "publisher/events/app_events.h"
#include "publisher/events/card_events.h"
#include "publisher/events/economy_events.h"
#include "publisher/events/ingame_events.h"
#include "publisher/events/progress_events.h"
#include "publisher/events/talent_events.h"
#include "publisher/events/tutorial_events.h"

namespace Tarnwick::Pellaro::Analytics {

class AnalyticsGeneralEventsInstaller final : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override
    {
        container.Bind<PlayerReports>();
        // Not eager itself; it is built when the first of the listeners below needs it.
        container.Bind<AppEvents>().Eager();
        // CardEvents, like AppEvents and EconomyEvents, subscribes in its constructor, so it
        // reports nothing until it is built. Eager has it built without waiting for another object
        // to ask for it.
        container.Bind<CardEvents>().Eager();
        container.Bind<EconomyEvents>().Eager();
        container.Bind<ProgressEvents>().Eager();
        container.Bind<TalentEvents>().Eager();
        container.Bind<TutorialEvents>().Eager();
    }
    FIELDS(AnalyticsGeneralEventsInstaller)
};

class AnalyticsIngameEventsInstaller final : public Engine::Component, public Engine::ISceneInstaller {
public:
    // IngameEvents is bound without Eager: it subscribes in Initialize, which it has from
    // Engine::IInitializable, and not in its constructor.
    void InstallBindings(Engine::Container& container) override { container.Bind<IngameEvents>(); }
    FIELDS(AnalyticsIngameEventsInstaller)
};

}  // namespace Tarnwick::Pellaro::Analytics
