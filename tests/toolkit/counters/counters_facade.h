#pragma once
#include "tests/toolkit/counters/counters_service.h"

namespace Tarnwick::Pellaro::Counters {

// The only access to the module: what others can query, observe and start.
class CountersFacade : public Engine::Kernel {
public:
    CountersFacade(Engine::Container& module, CountersModel& model, CountersService& service)
        : Kernel(module),
          model_(model),
          service_(service)
    {
    }
    IReadOnlyObservableList<CounterFacade*>& All() const { return model_.Counters; }
    IReadOnlyObservableProperty<int>& Total() const { return model_.Total; }
    CounterFacade& Add(CounterCreateData data) { return service_.Add(std::move(data)); }

private:
    CountersModel& model_;
    CountersService& service_;
};

}  // namespace Tarnwick::Pellaro::Counters
