/*
 * Sums the counters by following their changes instead of walking the list. Initialize has to run
 * before counters are restored, because it hears only of those added later.
 */
#pragma once
#include "tests/toolkit/counters/counter.h"
#include "tests/toolkit/counters/counters_model.h"

namespace Tarnwick::Pellaro::Counters {

// Keeps the total in step with the counters.
class CountersTotalSystem : public Engine::IInitializable {
public:
    explicit CountersTotalSystem(CountersModel& model) : model_(model) {}
    void Initialize() override { model_.Counters.SubscribeAdd({this, &CountersTotalSystem::Follow}); }

private:
    void Follow(CounterFacade* counter) { counter->Count().Subscribe({this, &CountersTotalSystem::Add}); }
    // A count that goes from 20 to 30 adds 10.
    void Add(int count, int previous) { model_.Total.SetValue(model_.Total.Value() + count - previous); }

    CountersModel& model_;
};

}  // namespace Tarnwick::Pellaro::Counters
