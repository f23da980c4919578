/*
 * Computes the delivery time from the settings, either a fixed hour tomorrow or a delay from now,
 * and passes a finished reminder to the manager.
 */
#include "meta/game/notifications/notifications_facade.h"

#include "engine/values/random.h"
#include "framework/localization/localized_text.h"

#include <ctime>

namespace Tarnwick::Notifications {

using Engine::Ticks;
using Engine::ticksPerSecond;

namespace {

// The time until hour:minute tomorrow, local time.
Ticks UntilTomorrowAt(int hour, int minute)
{
    auto now = std::time(nullptr);
    std::tm day{};
    localtime_r(&now, &day);
    // mktime carries an overflowing day into the next month, so 32 January becomes 1 February.
    ++day.tm_mday;
    day.tm_hour = hour;
    day.tm_min = minute;
    day.tm_sec = 0;
    // With -1, mktime works out itself whether summer time applies tomorrow. Today's flag could
    // shift the hour when the clocks change overnight.
    day.tm_isdst = -1;
    return (std::mktime(&day) - now) * ticksPerSecond;
}

}  // namespace

void NotificationsFacade::Initialize()
{
    Kernel::Initialize();
    Schedule(NextDeliveryTime());
}

void NotificationsFacade::Schedule(Ticks deliveryTime)
{
    // The texts are looked up now, so a reminder keeps the language in use when it was scheduled.
    auto said = [](const std::string& text) { return Halvene::Localization::LocalizedEntry::Key(text).Value(); };
    manager_.Schedule({said(settings_.NotificationTitle), said(settings_.NotificationBody), settings_.LargeIconId, deliveryTime});
}

Ticks NotificationsFacade::NextDeliveryTime() const
{
    auto now = Engine::Clock::Current().UtcNow();
    if (!settings_.ScheduleForTime) return now + settings_.HoursToNotificationDelay * 3600 * ticksPerSecond;
    return now + UntilTomorrowAt(settings_.HourToShowNotification, Engine::Random::Current().Below(0, 59));
}

}  // namespace Tarnwick::Notifications
