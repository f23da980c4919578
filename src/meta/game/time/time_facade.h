// The game's clock, for everything that runs in real time: offers, energy, quests, leagues. It starts at the time of the login and then
// runs on its own, so changing the device's clock during the game has no effect.
#pragma once
#include "data/records/general/date_time_ticks.h"
#include "engine/container/kernel.h"
#include "meta/game/time/time_model.h"

namespace Tarnwick::Pellaro {

class TimeFacade : public Engine::Kernel {
public:
    TimeFacade(Engine::Container& module, const TimeModel& model) : Kernel(module), model_(model) {}

    Engine::Ticks GetCurrentTicks() const;
    BackendModel::DateTimeTicks GetCurrentDateTimeTicks() const { return {GetCurrentTicks()}; }

    // For stored times: the clock may have been wrong when they were saved.
    Engine::Ticks TicksSince(Engine::Ticks past) const;                            // never negative
    Engine::Ticks TicksUntil(Engine::Ticks end, Engine::Ticks longestWait) const;  // negative if `end` has passed

    // For times that the backend rules have just set: they use the device's clock, which can be changed while the game runs.
    Engine::Ticks FromDeviceClock(Engine::Ticks time) const;

    // The real seconds that the last frame took, including any pause before it. Notifies every frame.
    IReadOnlyObservableProperty<float>& RealTimeDeltaTime() const { return model_.RealTimeDelta; }
    void SetTimeScale(float timeScale) { Engine::Clock::Current().SetScale(timeScale); }  // of everything that moves; 0 freezes it

private:
    const TimeModel& model_;
};

}  // namespace Tarnwick::Pellaro
