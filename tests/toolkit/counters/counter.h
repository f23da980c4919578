// One counter of the module: an item with its own container, created by the factory.
#pragma once
#include "toolkit/installers/kernel_factory.h"
#include "toolkit/observable/observable_property.h"

#include <string>

namespace Tarnwick::Pellaro::Counters {

// Serves both to create a counter and as the record that CountersModel saves, so a new member also
// has to be named in FIELDS to be kept.
struct CounterCreateData {
    std::string Name;
    int Step = 1;  // added every frame
    FIELDS(CounterCreateData, Name, Step)
};

// Shared by the facade, which lets others observe the count, and the tick system, which changes
// it.
struct CounterModel {
    ObservableProperty<int> Count;
};

class CounterFacade : public Engine::Kernel {
public:
    CounterFacade(Engine::Container& item, const CounterCreateData& data, CounterModel& model) : Kernel(item), data_(data), model_(model) {}
    const std::string& Name() const { return data_.Name; }
    IReadOnlyObservableProperty<int>& Count() const { return model_.Count; }

private:
    // Held by reference, as is the model, so both must live as long as the counter.
    const CounterCreateData& data_;
    CounterModel& model_;
};

class CounterTickSystem : public Engine::ITickable {
public:
    CounterTickSystem(const CounterCreateData& data, CounterModel& model) : data_(data), model_(model) {}
    // Goes through SetValue so that subscribers learn of the change. With a step of 10, three
    // ticks give 30.
    void Tick() override { model_.Count.SetValue(model_.Count.Value() + data_.Step); }

private:
    const CounterCreateData& data_;
    CounterModel& model_;
};

class CounterFactory : public KernelFactory<CounterCreateData, CounterFacade> {
    using KernelFactory::KernelFactory;
    void Install(Engine::Container& counter) override
    {
        // Bound in the counter's own container, so each counter has its own count.
        counter.Bind<CounterModel>();
        counter.Bind<CounterTickSystem>();
    }
};

}  // namespace Tarnwick::Pellaro::Counters
