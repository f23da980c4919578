#pragma once
#include "backend/backend_facade.h"
#include "meta/game/time/time_model.h"

namespace Tarnwick::Pellaro {

// Starts the clock when the player has logged in.
class TimeSetupTimeFromBackendSystem : public Engine::IInitializable {
public:
    TimeSetupTimeFromBackendSystem(TimeModel& model, Backend::BackendFacade& backend) : model_(model), backend_(backend) {}

    void Initialize() override { backend_.IsBackendReady().Subscribe({this, &TimeSetupTimeFromBackendSystem::StartClock}, withCall); }

private:
    void StartClock(bool isBackendReady)
    {
        if (!isBackendReady || model_.BackendLoginTicks) return;
        model_.BackendLoginTicks = backend_.UserData().Value()->PlayerUserData->LoginTicks;
        model_.BackendLoginRealtimeTimestamp = Engine::Clock::Current().RealSeconds();
    }

    TimeModel& model_;
    Backend::BackendFacade& backend_;
};

// Measures how long each frame really took. The first one after a pause includes the whole pause.
class TimeObserveRealTimeDeltaSystem : public Engine::ITickable {
public:
    explicit TimeObserveRealTimeDeltaSystem(TimeModel& model) : model_(model) {}

    void Tick() override
    {
        auto now = Engine::Clock::Current().RealSeconds();
        model_.RealTimeDelta.SetValue(static_cast<float>(now - std::exchange(lastTick_, now)));
    }

private:
    TimeModel& model_;
    double lastTick_ = Engine::Clock::Current().RealSeconds();
};

}  // namespace Tarnwick::Pellaro
