#include "tests/toolkit/counters/counters_installer.h"

#include "tests/support/module_test.h"

using namespace Tarnwick::Pellaro::Counters;

namespace {

using CountersTest = ModuleTest;

TEST_F(CountersTest, CountEveryFrame)
{
    Install<CountersInstaller>();
    Begin();
    auto& counters = Get<CountersFacade>();
    auto& ones = counters.Add({"ones", 1});
    auto& tens = counters.Add({"tens", 10});
    Step(3);
    EXPECT_EQ(ones.Count().Value(), 3);
    EXPECT_EQ(tens.Count().Value(), 30);
    EXPECT_EQ(counters.Total().Value(), 33);
}

}  // namespace
