#include "data/classes.h"
#include "data/service/i_data_service.h"
#include "framework/classes.h"
#include "tests/support/pool_test.h"
#include "tests/toolkit/counters/counters_installer.h"
#include "tests/toolkit/counters/counters_view.h"
#include "toolkit/storage/storage_installer.h"

using namespace Tarnwick::Pellaro::Counters;

namespace {

struct CountersTest : PoolTest {
    void SetUp() override
    {
        StartData();
        Install<Tarnwick::StorageInstaller>();
        Install<CountersInstaller>();
        Begin();
        counters = &Get<CountersFacade>();
    }
    void StartData()
    {
        Halvene::AddFrameworkClasses();
        Halvene::Data::AddDataClasses();
        Halvene::AddFrameworkServices(services);
        Halvene::Data::AddDataServices(services);
        framework.emplace(services);
        Wait(Halvene::Core::Initialize());
        auto& data = *Halvene::Core::Data();
        Wait(data.InitializeDataContainer(data.DefaultContainerKey()));
    }
    CountersFacade* counters = nullptr;
};

TEST_F(CountersTest, CountEveryFrame)
{
    auto& ones = counters->Add({"ones", 1});
    auto& tens = counters->Add({"tens", 10});
    Step(3);
    EXPECT_EQ(ones.Count().Value(), 3);
    EXPECT_EQ(tens.Count().Value(), 30);
    EXPECT_EQ(counters->Total().Value(), 33);
}

TEST_F(CountersTest, ComeBackInTheNextRun)
{
    counters->Add({"tens", 10});
    Engine::Container next(&container);
    scene.Add("installer").Add<CountersInstaller>().InstallBindings(next);
    next.Start();
    auto& restored = next.Resolve<CountersFacade>();
    ASSERT_EQ(restored.All().Count(), 1);
    next.OwnHooks().Tick();
    EXPECT_EQ(restored.Total().Value(), 10);
}

TEST_F(CountersTest, HaveARowEachWhileTheyAreShown)
{
    auto& view = scene.AddInactive("counters").Add<CountersView>();
    SetField(view, "_rowTemplate", Engine::Handle(scene.AddInactive("row").Add<CounterRow>()));
    view.Connect(container);
    counters->Add({"ones", 1});
    view.GetObject().SetActive(true);
    counters->Add({"tens", 10});
    Step(2);
    ASSERT_EQ(view.Rows().size(), 2);
    EXPECT_EQ(view.Rows()[1]->Shown(), 20);
    view.GetObject().SetActive(false);
    Step();
    EXPECT_TRUE(view.Rows().empty());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
