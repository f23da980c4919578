// The game's clock, for everything that counts in real time: offers, energy, quests, leagues. It starts with the time of the login and goes
// on by itself, so that changing the device's clock in the middle of a game changes nothing.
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

    // For times that are stored: the clock may have been wrong when they were.
    Engine::Ticks TicksSince(Engine::Ticks past) const;                            // never below 0
    Engine::Ticks TicksUntil(Engine::Ticks end, Engine::Ticks longestWait) const;  // below 0 when it is over

    // For times that the rules have just set: they go by the device's clock, which can be changed while the game runs.
    Engine::Ticks FromDeviceClock(Engine::Ticks time) const;

    // How many seconds the last frame really took, with a pause before it; told every frame.
    IReadOnlyObservableProperty<float>& RealTimeDeltaTime() const { return model_.RealTimeDelta; }
    void SetTimeScale(float timeScale) { Engine::Clock::Current().SetScale(timeScale); }  // of all that moves; 0 stops it

private:
    const TimeModel& model_;
};

}  // namespace Tarnwick::Pellaro
