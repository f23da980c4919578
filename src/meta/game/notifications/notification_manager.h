// What the device shows while the game is closed.
#pragma once
#include "engine/time/clock.h"
#include "framework/log/log.h"

#include <string>

namespace Tarnwick::Notifications {

struct Notification {
    std::string Title;
    std::string Body;
    std::string LargeIconId;
    Engine::Ticks DeliveryTime = 0;
};

struct INotificationManager {
    virtual ~INotificationManager() = default;
    virtual void Schedule(const Notification& notification) = 0;  // replaces the last one
};

// Only logs reminders, until there is a device that can show them.
struct NotificationsInLog final : INotificationManager {
    void Schedule(const Notification& notification) override
    {
        auto minutes = (notification.DeliveryTime - Engine::Clock::Current().UtcNow()) / (60 * Engine::ticksPerSecond);
        Halvene::Log::InfoFormat("A reminder comes in {0} minutes: {1}", minutes, notification.Title);
    }
};

}  // namespace Tarnwick::Notifications
