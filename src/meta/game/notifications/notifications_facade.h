/*
 * Keeps a single reminder pending. Initialize and ScheduleTest differ only in the time they
 * choose, and both end in Schedule. As the manager replaces the last reminder, a test one takes
 * the place of the regular one.
 */
#pragma once
#include "engine/container/kernel.h"
#include "meta/game/notifications/notification_manager.h"

namespace Tarnwick::Notifications {

struct NotificationsSettings {
    bool ScheduleForTime = true;      // tomorrow at a fixed hour, local time; otherwise after a delay
    // The minute is not set here: it is drawn at random for each reminder.
    int HourToShowNotification = 18;  // 0 to 23
    // Counts only if ScheduleForTime is false: 24 gives 24 * 3600 = 86400 seconds from the start
    // of the game.
    int HoursToNotificationDelay = 24;
    // Title and body are localization keys, not the texts themselves.
    std::string NotificationTitle;
    std::string NotificationBody;
    std::string LargeIconId;
    FIELDS(NotificationsSettings, ScheduleForTime, HourToShowNotification, HoursToNotificationDelay, NotificationTitle, NotificationBody,
           LargeIconId)
};

// Schedules one reminder to play again whenever the game starts.
class NotificationsFacade : public Engine::Kernel {
public:
    NotificationsFacade(Engine::Container& module, const NotificationsSettings& settings, INotificationManager& manager)
        : Kernel(module),
          settings_(settings),
          manager_(manager)
    {
    }
    void Initialize() override;
    void ScheduleTest(int minutesDelay) { Schedule(Engine::Clock::Current().UtcNow() + minutesDelay * 60 * Engine::ticksPerSecond); }

private:
    void Schedule(Engine::Ticks deliveryTime);
    Engine::Ticks NextDeliveryTime() const;

    const NotificationsSettings& settings_;
    INotificationManager& manager_;
};

}  // namespace Tarnwick::Notifications
