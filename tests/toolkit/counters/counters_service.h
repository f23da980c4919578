#pragma once
#include "tests/toolkit/counters/counter.h"
#include "tests/toolkit/counters/counters_model.h"

namespace Tarnwick::Pellaro::Counters {

// What the module does when it is told to.
class CountersService {
public:
    CountersService(CountersModel& model, CounterFactory& factory) : model_(model), factory_(factory) {}
    CounterFacade& Add(CounterCreateData data)
    {
        auto& counter = factory_.Create(std::move(data));
        model_.Counters.Add(&counter);
        return counter;
    }

private:
    CountersModel& model_;
    CounterFactory& factory_;
};

}  // namespace Tarnwick::Pellaro::Counters
