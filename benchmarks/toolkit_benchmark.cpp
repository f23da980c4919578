/*
 * Measures SetValue on a property with three subscribers, which take the new value, nothing, or
 * the new and the former value.
 */
#include "toolkit/observable/observable_property.h"

#include <benchmark/benchmark.h>

using namespace Tarnwick;

namespace {

struct View : Engine::TaskOwner {
    int shown = 0;
    void Show(int value) { shown += value; }
    void Refresh() { ++shown; }
    void Compare(int value, int before) { shown += value - before; }
};

void SettingAPropertyWithThreeSubscribers(benchmark::State& state)
{
    ObservableProperty<int> property;
    View view;
    property.Subscribe({&view, &View::Show});
    property.Subscribe({&view, &View::Refresh});
    property.Subscribe({&view, &View::Compare});
    int value = 0;
    // The value differs each time, so that each call is a change to report.
    for (auto _ : state) property.SetValue(++value);
    benchmark::DoNotOptimize(view.shown);
}
BENCHMARK(SettingAPropertyWithThreeSubscribers);

}  // namespace
