/*
 * Tries out the framework's small building blocks one by one: observable properties, events, the
 * counting semaphore, the switch for throwing failures, the component search and the random
 * helpers. Callbacks leave their names in one list, so a single comparison covers both which of
 * them ran and in what order.
 */
#include "engine/objects/scene.h"
#include "framework/primitives/exceptions.h"
#include "framework/primitives/extension_methods.h"
#include "framework/primitives/semaphore.h"
#include "framework/tree/property_tree.h"
#include "tests/support/world.h"

#include <fmt/format.h>

#include <cmath>

using namespace Halvene;
using testing::ElementsAre;

namespace {

struct PrimitivesTest : WorldTest {
    // The switch is static and would carry over into later tests. It is set to silent first and
    // then released, while the tree it was given still exists.
    ~PrimitivesTest() override
    {
        PropertyTree silent;
        silent.AddProperty("throwExceptions", "false");
        Exceptions::Initialize(&silent);
        Exceptions::Deinitialize();
    }
    std::vector<std::string> heard;
    auto Hear(std::string name)
    {
        // It takes arguments of whatever number and type, so the same helper fits events with
        // different signatures.
        return [this, name](const auto&...) { heard.push_back(name); };
    }
};

TEST_F(PrimitivesTest, APropertyNotifiesInOrderAndOnlyOfChanges)
{
    SmartProperty<double> property(1);
    property.SmartPropertyValueChanged().Subscribe(
        [&](ISmartProperty& changed) { heard.push_back(fmt::format("untyped {}", std::any_cast<double>(changed.UntypedValue()))); });
    property.ValueChangedFrom().Subscribe([&](double now, double before) { heard.push_back(fmt::format("{} to {}", before, now)); });
    property.ValueChanged().Subscribe(Hear("changed"));
    property.SetValue(1);
    property.SetValue(2);
    // The order is fixed by the kind of event: the subscriptions were made the other way round.
    // Setting 1 again was no change and left no entry.
    EXPECT_THAT(heard, ElementsAre("changed", "1 to 2", "untyped 2"));
    property.SetValue(std::nan(""));
    heard.clear();
    // NaN is not equal to itself, so a plain comparison would report a change here each time.
    property.SetValue(std::nan(""));
    EXPECT_THAT(heard, ElementsAre());
    EXPECT_THROW(property.SetUntypedValue(std::string("text")), std::bad_any_cast);
    // An empty value resets the property to its type's default.
    property.SetUntypedValue({});
    EXPECT_EQ(property.Value(), 0);
}

TEST_F(PrimitivesTest, SubscribersMayComeAndGoWhileTheyAreCalled)
{
    auto event = std::make_unique<Event<>>();
    Event<>::Handler last = Hear("last");
    // During the first call, last is removed before its turn and is skipped, while new has to wait
    // for the next call.
    event->Subscribe([&] {
        heard.push_back("first");
        event->Unsubscribe(last);
        event->Subscribe(Hear("new"));
    });
    event->Subscribe(last);
    event->Raise();
    EXPECT_THAT(heard, ElementsAre("first"));
    heard.clear();
    // This handler destroys the event in the middle of its own call. The remaining handlers are
    // dropped, and the call must not touch the event again.
    event->Subscribe([&] { event = nullptr; });
    event->Subscribe(Hear("after the end"));
    event->Raise();
    EXPECT_THAT(heard, ElementsAre("first", "new"));
}

TEST_F(PrimitivesTest, ASemaphoreReportsTheFirstLockAndLastRelease)
{
    Semaphore semaphore;
    semaphore.Locked.Subscribe(Hear("locked"));
    semaphore.Unlocked.Subscribe(Hear("unlocked"));
    semaphore.Raise();
    semaphore.Raise();
    semaphore.Release();
    EXPECT_TRUE(semaphore.IsLocked());
    semaphore.Release();
    EXPECT_THAT(heard, ElementsAre("locked", "unlocked"));
    // One release too many leaves the value at 0 and is reported, as throwing is off.
    semaphore.Release();
    EXPECT_EQ(semaphore.Value(), 0);
    EXPECT_THAT(complaints, ElementsAre("Exception has not been thrown! Semaphore exception: Value is 0 when trying to release"));
}

TEST_F(PrimitivesTest, TheDiagnosticsNodeDecidesWhetherFailuresAreThrown)
{
    auto fail = [] { Exceptions::Throw(std::invalid_argument("misuse")); };
    EXPECT_NO_THROW(fail());
    // Without a node, failures are thrown.
    Exceptions::Initialize(nullptr);
    EXPECT_THROW(fail(), std::invalid_argument);

    PropertyTree diagnostics;
    auto setting = diagnostics.AddProperty("throwExceptions", "False");
    Exceptions::Initialize(&diagnostics);
    EXPECT_NO_THROW(fail());
    // The setting is followed while in use, with no second initialization, and its case does not
    // matter.
    setting->SetValue("TRUE");
    EXPECT_THROW(fail(), std::invalid_argument);
    Exceptions::Deinitialize();
}

TEST_F(PrimitivesTest, TheNearestComponentOfEachBranchIsFound)
{
    struct Mark : Engine::Component {};
    Engine::Scene scene("scene");
    auto& root = scene.Add("root");
    root.Add<Mark>();
    auto& near = root.AddChild("near").Add<Mark>();
    near.GetObject().AddChild("hidden behind it").Add<Mark>();
    auto& far = root.AddChild("between").AddChild("far").Add<Mark>();
    // The search starts below the root, so the root's own mark is left out. It goes no deeper once
    // a branch has a match, but passes through objects without one.
    EXPECT_THAT(GetFirstComponents<Mark>(root), ElementsAre(&near, &far));
}

TEST_F(PrimitivesTest, EveryOrderIsEquallyLikely)
{
    std::map<std::string, int> counts;
    for (int i = 0; i < 6000; ++i) {
        std::string letters = "abc";
        Shuffle(letters, world.random);
        ++counts[letters];
    }
    EXPECT_EQ(counts.size(), 6u);
    // Three letters have 6 orders, so 6000 rounds give about 1000 each. The standard deviation is
    // about 29, which makes 200 a wide margin.
    for (auto& [order, count] : counts) EXPECT_NEAR(count, 1000, 200) << order;
    // An empty list yields the default value.
    EXPECT_EQ(PickRandom(std::vector<int>()), 0);
}

}  // namespace
