/*
 * Reckons the time as the login time plus the real seconds since then. Before the login it falls
 * back on the server's time, or else on the device's clock.
 */
#include "meta/game/time/time_facade.h"

#include "framework/core/core.h"
#include "framework/server_time/server_date_time.h"

#include <algorithm>

namespace Tarnwick::Pellaro {

using Engine::Ticks;

Ticks TimeFacade::GetCurrentTicks() const
{
    auto& clock = Engine::Clock::Current();
    if (model_.BackendLoginTicks) {
        double seconds = clock.RealSeconds() - model_.BackendLoginRealtimeTimestamp;
        return model_.BackendLoginTicks + static_cast<Ticks>(seconds * Engine::ticksPerSecond);
    }
    auto* server = Halvene::Core::GetService<Halvene::ServerDateTime>();
    return server && server->WasReceived() ? server->Current() : clock.UtcNow();
}

// Both clamp the stored time, which can be anything, so that nothing overflows.
Ticks TimeFacade::TicksSince(Ticks past) const
{
    auto now = GetCurrentTicks();
    return now - std::clamp<Ticks>(past, 0, now);
}

Ticks TimeFacade::TicksUntil(Ticks end, Ticks longestWait) const
{
    auto now = GetCurrentTicks();
    // With now at 1000 and a longest wait of 50, an end of 5000 gives 50, and an end of 900 gives
    // -100.
    return std::clamp<Ticks>(end, 0, now + longestWait) - now;
}

Ticks TimeFacade::FromDeviceClock(Ticks time) const
{
    // Keeps the distance from now and changes only the clock: 10 ticks ahead on the device's clock
    // become 10 ticks ahead on the game's.
    return std::clamp<Ticks>(time, 0, Engine::endOfTime) - Engine::Clock::Current().UtcNow() + GetCurrentTicks();
}

}  // namespace Tarnwick::Pellaro
