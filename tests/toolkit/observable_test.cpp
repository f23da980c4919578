/*
 * Checks who is told of a change, in what order and with which values, for observable properties,
 * events, lists and dictionaries, above all when subscribers come, go or end in the middle of a
 * notification. Subscribers write to logs or counters, which the tests compare after a change. A
 * subscriber made of an object and a method is tied to that object, so the tests retire or destroy
 * objects before and during notifications. The last tests step a world to see when waits for a
 * change end.
 */
#include "engine/values/vector.h"
#include "tests/support/world.h"
#include "toolkit/observable/observable_dictionary.h"
#include "toolkit/observable/observable_extensions.h"
#include "toolkit/observable/observable_list.h"

#include <cmath>
#include <limits>

using namespace Tarnwick;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Log = std::vector<std::string>;

// Named subscribers that can do something the first time they are called.
struct Audience {
    struct Member : Engine::TaskOwner {
        Member(Audience& among, std::string called) : audience(among), name(std::move(called)) {}
        // Refers back to the audience that holds this member, so an Audience must stay where it
        // was built: a copy's members would still write to the old log.
        Audience& audience;
        std::string name;
        std::function<void()> once;

        void Hear()
        {
            audience.log.push_back(name);
            // Emptied before it is called. In the nested case the action fires the event again and
            // comes back here, and would otherwise never stop.
            if (auto act = std::exchange(once, nullptr)) act();
        }
        void HearValue(int) { Hear(); }
        void HearBoth(int, int) { Hear(); }
    };
    Log log;
    Member a{*this, "a"}, b{*this, "b"}, c{*this, "c"}, d{*this, "d"};
};

struct Walk {
    std::string name;
    // Runs once, after a, b and c have subscribed and before the first notification, to give some
    // member its action.
    std::function<void(ObservableEvent<>&, Audience&)> prepare;
    Log first, second;  // who is called by each of two notifications
};
struct WalkTest : testing::TestWithParam<Walk> {};

TEST_P(WalkTest, SubscribersComeAndGo)
{
    using Member = Audience::Member;
    ObservableEvent<> event;
    Audience audience;
    for (auto* member : {&audience.a, &audience.b, &audience.c}) event.Subscribe({member, &Member::Hear});
    GetParam().prepare(event, audience);
    event.Fire();
    EXPECT_EQ(std::exchange(audience.log, {}), GetParam().first);
    event.Fire();
    EXPECT_EQ(audience.log, GetParam().second);
}

// The closure refers to the caller's event and member, so both must outlive it.
auto Leave(ObservableEvent<>& event, Audience::Member& member)
{
    return [&] { event.Unsubscribe({&member, &Audience::Member::Hear}); };
}

// Subscribers are called by position, so leaving moves the later ones forward. When a leaves
// during its own call, b takes its place and is passed over: the first round is a, c and the
// second b, c. When b removes a, c is passed over in the same way. Removing one that is still to
// come costs nobody else a call. A newcomer is added at the end and is called in the same round. A
// nested round runs to its end first, a, b, c, before the outer one goes on with its own c.
INSTANTIATE_TEST_SUITE_P(
    Observable, WalkTest,
    testing::Values(
        Walk{"NobodyMoves", [](auto&, auto&) {}, {"a", "b", "c"}, {"a", "b", "c"}},
        Walk{"OneLeavesItself", [](auto& event, auto& on) { on.a.once = Leave(event, on.a); }, {"a", "c"}, {"b", "c"}},
        Walk{"OneBeforeLeaves", [](auto& event, auto& on) { on.b.once = Leave(event, on.a); }, {"a", "b"}, {"b", "c"}},
        Walk{"OneAfterLeaves", [](auto& event, auto& on) { on.a.once = Leave(event, on.b); }, {"a", "c"}, {"a", "c"}},
        Walk{"OneComes",
             [](auto& event, auto& on) { on.b.once = [&] { event.Subscribe({&on.d, &Audience::Member::Hear}); }; },
             {"a", "b", "c", "d"},
             {"a", "b", "c", "d"}},
        Walk{"OneAfterEnds", [](auto&, auto& on) { on.a.once = [&] { on.b.Retire(); }; }, {"a", "c"}, {"a", "c"}},
        Walk{"Nested", [](auto& event, auto& on) { on.b.once = [&] { event.Fire(); }; }, {"a", "b", "a", "b", "c", "c"}, {"a", "b", "c"}}),
    [](const auto& tested) { return tested.param.name; });

TEST(ObservableProperty, NotifiesOfChangesInOrder)
{
    ObservableProperty<int> property{3};
    Log log;
    // Called at once when it subscribes, with the default 0 as the value before.
    property.Subscribe([&](int now, int before) { log.push_back(fmt::format("{} after {}", now, before)); }, withCall);
    property.Subscribe([&] { log.push_back("plain"); });
    property.Subscribe([&](int now) { log.push_back(fmt::format("{}", now)); });
    // Equal to the current value, so nobody is told.
    property.SetValue(3);
    EXPECT_THAT(std::exchange(log, {}), ElementsAre("3 after 0"));
    // Tells nobody, yet counts as the value before in the next change, hence "7 after 5".
    property.SetSilent(5);
    property.SetValue(7);
    // The order goes by kind, not by time of subscribing: first those that take the value, then
    // those without arguments, then those that take both values.
    EXPECT_THAT(std::exchange(log, {}), ElementsAre("7", "plain", "7 after 5"));
    property.Dispose();
    property.SetValue(8);
    EXPECT_THAT(log, IsEmpty());
}

TEST(ObservableProperty, AWriteWhileItNotifiesReachesEveryoneWithTheNewestValue)
{
    ObservableProperty<std::string> property;
    Log log;
    property.Subscribe([&](const std::string& now) {
        if (now == "one") property.SetValue("two");
        log.push_back(now);  // as it was given
    });
    property.Subscribe([&](const std::string& now, const std::string& before) { log.push_back(now + " after " + before); });
    property.SetValue("one");
    // The inner write notifies both subscribers before the outer one goes on. The first then logs
    // the "one" it was given, which the inner write has not altered. The second is told by the
    // outer round with the newest value, so it hears "two after one" twice and never sees "one" as
    // the current value.
    EXPECT_THAT(log, ElementsAre("two", "two after one", "one", "two after one"));
}

TEST(ObservableProperty, ASubscriberThatFailsStopsTheNotificationNotTheChange)
{
    ObservableProperty<int> property;
    int heard = 0;
    property.Subscribe([](int) { throw std::runtime_error("failed"); });
    property.Subscribe([&] { ++heard; });
    // The exception reaches the writer after the value has been stored, and the subscribers behind
    // the failing one hear nothing.
    EXPECT_THROW(property.SetValue(1), std::runtime_error);
    EXPECT_EQ(property.Value(), 1);
    EXPECT_EQ(heard, 0);
}

TEST(ObservableProperty, UnsubscribingSomeoneAbsentIsAnErrorUnlessOptional)
{
    ObservableProperty<int> property;
    int heard = 0;
    auto hear = [&] { ++heard; };
    Engine::Action<void()> kept = hear;
    property.Subscribe(kept);
    property.Subscribe(kept);
    // Actions are matched by identity: a new one made from the same lambda is not the one that
    // subscribed.
    EXPECT_THROW(property.Unsubscribe(hear), std::invalid_argument);
    property.Unsubscribe(hear, optional);
    // Removes one of the two equal subscriptions, so a single call remains.
    property.Unsubscribe(kept);
    property.SetValue(1);
    EXPECT_EQ(heard, 1);
}

template <class T> int ChangesFrom(T before, T after)
{
    ObservableProperty<T> property{before};
    int changes = 0;
    // Subscribes without an immediate call, so that only the write is counted.
    property.Subscribe([&] { ++changes; });
    property.SetValue(after);
    return changes;
}

TEST(ObservableProperty, KnowsEqualValues)
{
    struct WithoutEquality {};
    float none = std::numeric_limits<float>::quiet_NaN();
    // NaN is taken as equal to itself here, unlike with ==; otherwise writing it again would
    // notify each time.
    EXPECT_EQ(ChangesFrom(none, none), 0);
    EXPECT_EQ(ChangesFrom(0.0f, -0.0f), 0);
    EXPECT_EQ(ChangesFrom(Engine::Vector3(none, 0, 1), Engine::Vector3(none, -0.0f, 1)), 0);
    // Vectors are compared without a tolerance, so a difference of 0.0001 is a change.
    EXPECT_EQ(ChangesFrom(Engine::Vector3(1, 0, 1), Engine::Vector3(1, 0, 1.0001f)), 1);
    EXPECT_EQ(ChangesFrom(Engine::noRotation, Engine::noRotation), 0);
    EXPECT_EQ(ChangesFrom<std::string>("a", "a"), 0);
    // A type that cannot be compared is treated as changed on each write.
    EXPECT_EQ(ChangesFrom(WithoutEquality{}, WithoutEquality{}), 1);

    ObservableProperty<int> always{4, alwaysNotify};
    int changes = 0;
    always.Subscribe([&] { ++changes; });
    always.SetValue(4);
    EXPECT_EQ(changes, 1);
    // A write of the same value also moves it into the previous one, which was not 4 by default.
    EXPECT_EQ(always.PreviousValue(), 4);
}

TEST(ObservableProperty, ALinkedCopyFollows)
{
    ObservableProperty<int> source{4};
    // A property of its own that starts with the source's value and notifies its own subscribers
    // when the source changes.
    auto linked = AsNewLinkedObservable(source);
    EXPECT_EQ(ToString(*linked), "Value = 4");
    int heard = 0;
    linked->Subscribe([&](int now) { heard = now; });
    source.SetValue(6);
    EXPECT_EQ(heard, 6);
}

TEST(ObservableEvent, CallsSubscribersWithoutArgumentsFirst)
{
    ObservableEvent<int, std::string> event;
    Log log;
    Engine::Action<void(const int&, const std::string&)> both = [&](int number, const std::string& text) {
        log.push_back(fmt::format("{} {}", number, text));
    };
    Engine::Action<void()> plain = [&] { log.push_back("plain"); };
    event.Subscribe(both);
    // Accounts for the first "plain" in the log; the second comes from Fire, before the subscriber
    // with arguments although that one came first.
    event.Subscribe(plain, withCall);
    event.Fire(3, "goals");
    EXPECT_THAT(log, ElementsAre("plain", "plain", "3 goals"));
    EXPECT_TRUE(event.HasSubscriber(both));
    event.Unsubscribe(both);
    // Events accept the removal of someone absent, where a property throws.
    event.Unsubscribe(both);
    EXPECT_FALSE(event.HasSubscriber(both));
}

// Something to watch, and how it changes.
struct Watched {
    ObservableProperty<int> property;
    ObservableEvent<int> event;
    ObservableList<int> list;
    ObservableDictionary<int, int> dictionary;
    using Change = void (*)(Watched&);
};
struct Watcher : Engine::TaskOwner {
    explicit Watcher(const Watched& from) : watched(&from) {}
    // Subscribes the same object many times, with different numbers of arguments and to the counts
    // as well, so that each kind of subscription has to cope with its end.
    void WatchAll()
    {
        watched->property.Subscribe({this, &Watcher::Hear});
        watched->property.Subscribe({this, &Watcher::HearItem});
        watched->property.Subscribe({this, &Watcher::HearBoth});
        watched->event.Subscribe({this, &Watcher::Hear});
        watched->event.Subscribe({this, &Watcher::HearItem});
        watched->list.SubscribeAdd({this, &Watcher::HearItem});
        watched->list.SubscribeAdd({this, &Watcher::Hear});
        watched->list.CountObservable().Subscribe({this, &Watcher::Hear});
        watched->dictionary.SubscribeAdd({this, &Watcher::HearBoth});
        watched->dictionary.SubscribeAdd({this, &Watcher::Hear});
        watched->dictionary.CountObservable().Subscribe({this, &Watcher::Hear});
    }
    void Hear()
    {
        ++heard;
        // Runs inside the notification, which lets a test destroy the sender at that moment.
        if (onHeard) onHeard();
    }
    void HearItem(int) { Hear(); }
    void HearBoth(int, int) { Hear(); }

    const Watched* watched;
    std::function<void()> onHeard;
    int heard = 0;
};
struct OrderOfEndsTest : testing::TestWithParam<std::pair<const char*, Watched::Change>> {
    std::unique_ptr<Watched> watched = std::make_unique<Watched>();
    // Needs watched to exist, so it is declared after it and, by default, destroyed before it.
    std::unique_ptr<Watcher> watcher = std::make_unique<Watcher>(*watched);
    void Change() { GetParam().second(*watched); }
};

TEST_P(OrderOfEndsTest, EitherMayGoFirst)
{
    watcher->WatchAll();
    // Destroyed without unsubscribing; the change that follows must not call into freed memory.
    watcher = nullptr;
    Change();

    watcher = std::make_unique<Watcher>(*watched);
    watcher->WatchAll();
    // Ends the subscriptions while the object itself lives on, so its counter can show that no
    // call arrived.
    watcher->Retire();
    Change();
    EXPECT_EQ(watcher->heard, 0);
    // Does not throw, though removing a subscriber that was never there would.
    watched->property.Unsubscribe({watcher.get(), &Watcher::Hear});  // which has already ended
    watched = nullptr;
}

TEST_P(OrderOfEndsTest, TheWatchedObjectMayEndDuringANotification)
{
    watcher->WatchAll();
    watcher->onHeard = [&] { watched = nullptr; };
    Change();
    // Several subscriptions were waiting for this change. The first destroys the sender, and the
    // round must stop there without touching it again.
    EXPECT_EQ(watcher->heard, 1);
}

// Each change must really notify, also when repeated: the property is raised by 1, as an equal
// value would be silent, and the dictionary takes its count as a new key, as a duplicate would
// throw.
INSTANTIATE_TEST_SUITE_P(Observable, OrderOfEndsTest,
                         testing::Values(std::pair{"Property", [](Watched& it) { it.property.SetValue(it.property.Value() + 1); }},
                                         std::pair{"Event", [](Watched& it) { it.event.Fire(1); }},
                                         std::pair{"List", [](Watched& it) { it.list.Add(1); }},
                                         std::pair{"Dictionary", [](Watched& it) { it.dictionary.Add(it.dictionary.Count(), 1); }}),
                         [](const auto& tested) { return tested.param.first; });

TEST(Subscriptions, EndTogetherAndBeginAnew)
{
    Watched watched;
    Watcher view(watched);
    Engine::Subscriptions shown;
    int texts = 0;
    auto show = [&] {
        watched.property.Subscribe({shown, &view, &Watcher::HearItem}, withCall);
        watched.property.Subscribe({shown, [&texts](int) { ++texts; }});
    };
    for (int i = 1; i <= 100; ++i) {  // a row that is reused many times
        show();
        watched.property.SetValue(i);
        // Ends both subscriptions at once and leaves the group ready for the next round; the write
        // of -i then reaches nobody.
        shown.End();
        watched.property.SetValue(-i);
    }
    // Two calls in each of 100 rounds, one on subscribing and one for the write of i. The text
    // subscriber had no immediate call and hears 100.
    EXPECT_EQ(view.heard, 200);
    EXPECT_EQ(texts, 100);
}

TEST(Subscriptions, DoNotCallDestroyedSubscribers)
{
    Watched watched;
    Engine::Subscriptions shown;
    auto view = std::make_unique<Watcher>(watched);
    // Tied to both the group and the view; the end of either is enough. The group is still open
    // below, but the view is gone and must not be called.
    watched.event.Subscribe({shown, view.get(), &Watcher::HearItem});
    view.reset();
    watched.event.Fire(1);
}

struct CollectionTest : testing::Test {
    // Takes the collection as const, since watching it does not need the right to change it.
    void Watch(const auto& collection)
    {
        collection.SubscribeAdd([&] { log.push_back("added"); });
        collection.SubscribeRemove([&] { log.push_back("removed"); });
        collection.SubscribeReset([&] { log.push_back("cleared"); });
        collection.CountObservable().Subscribe([&](int count) { log.push_back(fmt::format("count {}", count)); });
    }
    Log Take() { return std::exchange(log, {}); }
    Log log;
};

TEST_F(CollectionTest, AListNotifiesOfSingleChanges)
{
    std::vector<std::string> names = {"A", "B"};
    ObservableList<std::string> list{names};
    EXPECT_EQ(list.CountObservable().Value(), 2);
    Watch(list);
    list.SubscribeAdd([&](const std::string& item) { log.push_back("+" + item); });
    list.SubscribeRemove([&](const std::string& item) { log.push_back("-" + item); });

    list.Set(0, "C");
    // Replacing is a removal and an addition, with no word about the count, which stays the same.
    // Subscribers that take the item come before those without arguments, although they subscribed
    // later.
    EXPECT_THAT(Take(), ElementsAre("-A", "removed", "+C", "added"));
    // Passes a reference into the list itself, and the removed item must still be readable when
    // subscribers are told.
    list.Remove(list[0]);
    EXPECT_THAT(Take(), ElementsAre("-C", "removed", "count 1"));
    EXPECT_FALSE(list.Remove("X"));
    // Removing something absent returns false and yet tells the subscribers of removals; only the
    // count stays silent.
    EXPECT_THAT(Take(), ElementsAre("-X", "removed"));
    list.AddRange(names);
    // Adding a range is silent, even for the count, although the list now holds three items. The
    // next insertion reports 4.
    EXPECT_THAT(Take(), IsEmpty());
    list.Insert(1, "D");
    EXPECT_THAT(Take(), ElementsAre("+D", "added", "count 4"));
    EXPECT_THAT(list.List(), ElementsAre("B", "D", "A", "B"));
    // With four items, 4 is one past the last index. Both failures happen before anyone is told.
    EXPECT_THROW(list.RemoveAt(4), std::out_of_range);
    EXPECT_THROW(list.Insert(-1, "E"), std::out_of_range);
    EXPECT_THAT(Take(), IsEmpty());
    list.Clear();
    // Clearing sends one reset, not a removal for each item.
    EXPECT_THAT(Take(), ElementsAre("cleared", "count 0"));
}

TEST_F(CollectionTest, AListRefusesNewSubscribersWhileItNotifiesThem)
{
    ObservableList<int> list;
    Engine::Action<void()> remover = [] {};
    list.SubscribeRemove(remover);
    bool adds = false;
    list.SubscribeAdd([&] {
        // Allowed during the notification because removals have their own list. It is optional
        // since the second Add finds the remover already gone.
        list.UnsubscribeRemove(remover, optional);  // another list of subscribers
        if (adds) list.SubscribeAdd([] {});
    });
    list.Add(1);
    adds = true;
    EXPECT_THROW(list.Add(2), std::logic_error);
    // The item was stored before the notification failed, so the refused subscription does not
    // undo the Add.
    EXPECT_EQ(list.Count(), 2);
}

TEST_F(CollectionTest, ADictionaryNotifiesOfSingleChanges)
{
    ObservableDictionary<std::string, int> dictionary{{{"a", 1}}};
    Watch(dictionary);
    dictionary.SubscribeRemove([&](const std::string& key, int value) { log.push_back(fmt::format("-{}{}", key, value)); });
    dictionary.Set("a", 2);
    EXPECT_THAT(Take(), ElementsAre("-a1", "removed", "added"));
    EXPECT_FALSE(dictionary.Remove("b"));
    // For a key that is absent the subscribers get the default value, here 0.
    EXPECT_THAT(Take(), ElementsAre("-b0", "removed"));
    EXPECT_TRUE(dictionary.Remove("a"));
    EXPECT_THAT(Take(), ElementsAre("-a2", "removed", "count 0"));
    // Set only replaces the value of an existing key and Add only takes a new one; each throws in
    // the other's case.
    EXPECT_THROW(dictionary.Set("a", 1), std::out_of_range);
    dictionary.Add("a", 1);
    EXPECT_THROW(dictionary.Add("a", 2), std::invalid_argument);
}

using ObservableWaitsTest = WorldTest;

TEST_F(ObservableWaitsTest, EndInTheFrameAfterTheNotification)
{
    Engine::CancellationSource source;
    ObservableProperty<int> property;
    ObservableEvent<int> event;
    auto change = WaitForAnyChange(property, source.Token());
    auto fired = WaitForEvent(event, source.Token());
    Step(2);
    EXPECT_FALSE(change.IsCompleted() || fired.IsCompleted());
    // Notifies without a new value, which is enough to end a wait for any change.
    property.ForceNotifySubscribers();
    event.Fire(1);
    event.Fire(2);
    EXPECT_FALSE(change.IsCompleted() || fired.IsCompleted());
    Step();
    EXPECT_TRUE(change.IsCompleted());
    // The wait is still pending until the next frame, so the second firing replaces the value of
    // the first.
    EXPECT_EQ(fired.await_resume(), 2);
}

TEST_F(ObservableWaitsTest, EndQuietlyWhenCancelled)
{
    Engine::CancellationSource source;
    auto property = std::make_unique<ObservableProperty<int>>();
    ObservableProperty<int> disposed;
    ObservableEvent<int> event;
    auto orphan = WaitForAnyChange(*property, source.Token());
    auto ofDisposed = WaitForAnyChange(disposed, source.Token());
    auto fired = WaitForEvent(event, source.Token());
    property.reset();
    disposed.Dispose();
    // By now one property is destroyed and another disposed, so ending their waits must not depend
    // on them.
    source.Cancel();
    Step();
    EXPECT_TRUE(orphan.IsCompleted() && ofDisposed.IsCompleted());
    // A cancelled wait returns the default value instead of throwing.
    EXPECT_EQ(fired.await_resume(), 0);
    // With a token that is already cancelled the wait is over at once, without a step.
    EXPECT_TRUE(WaitForAnyChange(disposed, source.Token()).IsCompleted());
    {
        // Destroyed while still waiting, which must also remove its subscriber from the event.
        auto dropped = WaitForEvent(event, {});
    }
    event.Fire(3);  // no subscriber is left
    EXPECT_THAT(complaints, IsEmpty());
}

}  // namespace
