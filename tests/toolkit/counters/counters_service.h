/*
 * Creates counters and keeps in storage what is needed to create them again. Add records the data,
 * saves the model and creates the counter. Restore loads the record and creates from it without
 * recording, or the list would grow with each run. Both end in Create, whose entry in the model's
 * list tells the observers.
 */
#pragma once
#include "tests/toolkit/counters/counters_model.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::Counters {

// The operations of the module.
class CountersService {
public:
    CountersService(CountersModel& model, CounterFactory& factory, StorageFacade& storage)
        : model_(model),
          factory_(factory),
          storage_(storage)
    {
    }
    CounterFacade& Add(CounterCreateData data)
    {
        // A copy, because the data is moved into Create afterwards.
        model_.Added.push_back(data);
        storage_.SaveData(saveKey, model_);
        return Create(std::move(data));
    }
    void Restore()
    {
        storage_.LoadDataToConsumer(saveKey, model_, model_);
        // Walks the saved record, so Create must not add to it.
        for (auto& data : model_.Added) Create(data);
    }

private:
    static constexpr auto saveKey = "Counters";
    CounterFacade& Create(CounterCreateData data)
    {
        auto& counter = factory_.Create(std::move(data));
        model_.Counters.Add(&counter);
        return counter;
    }

    CountersModel& model_;
    CounterFactory& factory_;
    StorageFacade& storage_;
};

}  // namespace Tarnwick::Pellaro::Counters
