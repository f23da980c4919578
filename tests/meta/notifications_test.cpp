#include "meta/game/notifications/notifications_facade.h"
#include "tests/support/module_test.h"

#include <ctime>

using namespace Tarnwick::Notifications;

namespace {

struct Device final : INotificationManager {
    void Schedule(const Notification& notification) override { scheduled = notification; }
    Notification scheduled;
};

TEST_F(FrameworkTest, RemindsThePlayerTomorrow)
{
    Engine::Container module;
    Device device;
    auto minutesUntil = [&] { return (device.scheduled.DeliveryTime - Engine::Clock::Current().UtcNow()) / (60 * Engine::ticksPerSecond); };

    NotificationsSettings settings{.ScheduleForTime = true, .HourToShowNotification = 19};
    NotificationsFacade(module, settings, device).Initialize();
    // Whole minutes are cut off, so a minute is added: 629.5 minutes before 19:00 become 629,
    // which alone would end at 18:59:30. The hour is compared in local time.
    auto due = std::time(nullptr) + minutesUntil() * 60 + 60;
    EXPECT_EQ(std::localtime(&due)->tm_hour, 19);

    settings = {.ScheduleForTime = false, .HoursToNotificationDelay = 24};
    NotificationsFacade facade(module, settings, device);
    facade.Initialize();
    EXPECT_EQ(minutesUntil(), 24 * 60);
    facade.ScheduleTest(1);
    EXPECT_EQ(minutesUntil(), 1);
}

}  // namespace
