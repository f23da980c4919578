#include "tests/support/game_test.h"
#include "tests/toolkit/counters/counters_installer.h"
#include "tests/toolkit/counters/counters_view.h"

using namespace Tarnwick::Pellaro::Counters;

namespace {

struct CountersTest : GameTest {
    CountersTest() { Start(); }
    void Start()
    {
        Install<CountersInstaller>();
        Begin();
        counters = &Get<CountersFacade>();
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
    NextRun();
    Start();
    ASSERT_EQ(counters->All().Count(), 1);
    Step();
    EXPECT_EQ(counters->Total().Value(), 10);
}

TEST_F(CountersTest, HaveARowEachWhileTheyAreShown)
{
    auto& view = scene->AddInactive("counters").Add<CountersView>();
    SetField(view, "_rowTemplate", Engine::Handle(scene->AddInactive("row").Add<CounterRow>()));
    view.Connect(scene->GetContainer());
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
