/*
 * Checks the counters module in a running world: counting, coming back after a restart, and a view
 * that follows the list. Start installs the module and fetches its facade, and has to be called
 * again whenever the scene was replaced, because the old pointer went with it.
 */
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
    // Only the name and the step are saved, so the restored counter starts from zero and one step
    // gives 10.
    EXPECT_EQ(counters->Total().Value(), 10);
}

struct CountersViewTest : CountersTest {
    CountersView& Show(Engine::Scene& home)
    {
        auto& view = home.AddInactive("counters").Add<CountersView>();
        SetField(view, "_rowTemplate", Engine::Handle(home.AddInactive("row").Add<CounterRow>()));
        // Connected while inactive, and after the template is set: the view's Inject reads the
        // template, and its OnEnabled needs what Inject has stored.
        view.Connect(scene->GetContainer());
        view.GetObject().SetActive(true);
        return view;
    }
    // Runs after the test's body, so it covers complaints from the whole test.
    ~CountersViewTest() override { EXPECT_THAT(complaints, testing::IsEmpty()); }
};

TEST_F(CountersViewTest, HasARowForEachCounterWhileItIsShown)
{
    // One counter comes before the view and one after it, which covers both the view's first loop
    // and its subscription.
    counters->Add({"ones", 1});
    auto& view = Show(*scene);
    counters->Add({"tens", 10});
    Step(2);
    ASSERT_EQ(view.Rows().size(), 2);
    EXPECT_EQ(view.Rows()[1]->Count(), 20);
    view.GetObject().SetActive(false);
    Step();
    EXPECT_TRUE(view.Rows().empty());
}

TEST_F(CountersViewTest, MayEndBeforeTheCountersAfterThemOrWithThem)
{
    using Scenes = std::vector<const char*>;
    // The view's scene ends first, then the module's, then one scene that holds both.
    for (const auto& ends : {Scenes{"Screen", "Test"}, Scenes{"Test", "Screen"}, Scenes{"Test"}}) {
        Show(ends.size() == 1 ? *scene : world.scenes.Create("Screen"));
        counters->Add({"ones", 1});
        for (auto* name : ends) {
            Step();
            Wait(world.scenes.Unload(name));
        }
        scene = &world.scenes.Create("Test");
        Start();
    }
    // Each round added one counter, and each new module restored those of the rounds before.
    EXPECT_EQ(counters->All().Count(), 3);
}

}  // namespace
