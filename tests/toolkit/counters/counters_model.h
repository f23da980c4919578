#pragma once
#include "toolkit/observable/observable_list.h"

namespace Tarnwick::Pellaro::Counters {

class CounterFacade;

// The state of the module. Its services and systems change it; everybody else watches it through the facade.
struct CountersModel {
    ObservableList<CounterFacade*> Counters;
    ObservableProperty<int> Total;
};

}  // namespace Tarnwick::Pellaro::Counters
