/*
 * Supplies what NotificationsFacade needs: the settings from the installer's fields and a manager.
 * The facade knows only INotificationManager, so a manager for a real device would replace the
 * binding here.
 */
#pragma once
#include "meta/game/notifications/notifications_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Notifications {

class NotificationsInstaller : public SceneInstaller<NotificationsFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<NotificationsSettings>().FromInstance(_settings);
        module.Bind<NotificationsInLog>().As<INotificationManager>();
    }

    NotificationsSettings _settings;

public:
    FIELDS_OF(SceneInstaller, NotificationsInstaller, _settings)
};

}  // namespace Tarnwick::Notifications
