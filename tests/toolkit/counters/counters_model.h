#pragma once
#include "tests/toolkit/counters/counter.h"
#include "toolkit/observable/observable_list.h"
#include "toolkit/storage/save_data.h"

namespace Tarnwick::Pellaro::Counters {

// The state of the module. Its services and systems change it; everything else observes it through the facade.
struct CountersModel : SaveDataBase, ISaveConsumer<CountersModel> {
    ObservableList<CounterFacade*> Counters;
    ObservableProperty<int> Total;

    // What is kept between runs.
    std::vector<CounterCreateData> Added;
    FIELDS_OF(SaveDataBase, CountersModel, Added)

    void Setup(CountersModel* loaded, CountersModel&) override
    {
        if (loaded) Added = std::move(loaded->Added);
    }
};

}  // namespace Tarnwick::Pellaro::Counters
