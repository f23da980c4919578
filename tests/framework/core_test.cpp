/*
 * Drives the start and stop of the framework with small services that log to one shared list,
 * events: a name when a service is initialized, the name with a leading minus when it is taken
 * down. The tests register service classes, build the framework from them and wait on the tasks of
 * Core, then compare the logged order and the complaints. Because events is global, the fixture
 * empties it before a test begins, and the table of cases empties it again on each turn.
 */
#include "engine/description/classes.h"
#include "engine/flows/waits.h"
#include "engine/objects/scene.h"
#include "tests/framework/fake_states.h"
#include "tests/support/framework.h"

using namespace Halvene;
using testing::ElementsAre;
using testing::HasSubstr;

namespace Sample {

std::vector<std::string> events;

// Declared without a definition and registered by no test, so it stands for an absent service:
// harmless in the ordering list of AfterFirst, fatal in the requirements of NeedsMissing.
struct IMissing;
// Declared ahead because Circular names it before its definition.
struct AfterCircular;
struct IFirst {
    static constexpr ServiceTypeKey TypeKey{"sampleFirst", "Sample.First"};
};
struct ICircular {
    static constexpr ServiceTypeKey TypeKey{"sampleCircular", "Sample.Circular"};
};

// Takes the derived class as its parameter, so that Name can look up that class and the logging is
// written once.
template <class Itself> struct Service : CoreService {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override { events.push_back(Name()); }
    void OnDeinitialize() override { events.push_back("-" + Name()); }
    // Cuts off the seven characters of "Sample.", so "Sample.First" becomes "First". Services in a
    // namespace of another length would need another number.
    static std::string Name() { return Engine::FullName<Itself>().substr(7); }
};
struct First : Service<First>, IFirst {};
struct OtherFirst : Service<OtherFirst>, IFirst {};
struct Plain : Service<Plain> {
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;
};
struct AfterFirst : Service<AfterFirst> {
    using InitializeAfterServices = ServiceTypes<IFirst, IMissing>;
};
struct NeedsMissing : Service<NeedsMissing> {
    using RequiredServices = ServiceTypes<IFirst, IMissing>;
};
// Circular wants to come after AfterCircular, which in turn requires ICircular. A mere ordering
// wish is enough to close the cycle.
struct Circular : Service<Circular>, ICircular {
    using InitializeAfterServices = ServiceTypes<AfterCircular>;
};
struct AfterCircular : Service<AfterCircular> {
    using RequiredServices = ServiceTypes<ICircular>;
};
struct Broken : Service<Broken> {
    // With this flag the exception makes the whole start fail; Unimportant throws as well but
    // lacks the flag, so its failure is reported and the start goes on.
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;
    void OnInitialize() override { throw std::runtime_error("out of order"); }
};
struct Unimportant : Service<Unimportant> {
    void OnInitialize() override { throw std::runtime_error("does not matter"); }
};
// Logs after a delay in both directions, which leaves the tests a moment in which the start or
// stop is still running.
struct Late : AsyncCoreService {
    using RequiredServices = ServiceTypes<>;
    Engine::Task<bool> OnInitialize() override
    {
        co_await Engine::Delay(1);
        events.push_back("Late");
        co_return true;
    }
    Engine::Task<> OnDeinitialize() override
    {
        co_await Engine::Delay(1);
        events.push_back("-Late");
    }
};

struct AsksThePlayer : AsyncCoreService {
    using RequiredServices = ServiceTypes<>;
    Engine::Task<bool> OnInitialize() override { return answer.Task(); }
    Engine::Task<> OnDeinitialize() override { return Engine::CompletedTask(); }
    // Static so that a test can answer without having the service instance. Until it is completed,
    // the start hangs on this service.
    static inline Engine::Completion<bool> answer;
};
struct BrokenStates : FakeStates {
    Engine::Task<> ShutDown() override { throw std::runtime_error("a state cannot end"); }
};
// Both calls throw before a task exists, as neither function is a coroutine. The caller has to
// cope with an exception from the call itself, not just from awaiting.
struct BrokenHandler : IRemoteConfigHandler {
    bool IsAwaitable() const override { return true; }
    Engine::Task<> Initialize() override { throw std::runtime_error("no server"); }
    Engine::Task<> Deinitialize() override { throw std::runtime_error("still no server"); }
};

}  // namespace Sample

namespace {

using namespace Sample;

struct CoreStartTest : FrameworkTest {
    CoreStartTest() { events.clear(); }
};

TEST_F(CoreStartTest, StartsServicesInOrderAndReportsFailures)
{
    // An empty complaint means that none may appear. In "in order", AfterFirst is added before
    // First yet starts after it; in "failing", the start ends at Broken, so Late never gets its
    // turn.
    const struct {
        std::string name;
        void (*add)(ServiceClasses&);
        bool succeeds;
        std::vector<std::string> started;
        std::string complaint = {};
    } cases[] = {
        {"in order",
         [](auto& all) { all.template Add<AfterFirst>(), all.template Add<Plain>(), all.template Add<First, IFirst>(); },
         true,
         {"First", "AfterFirst", "Plain"}},
        {"late", [](auto& all) { all.template Add<Late>(), all.template Add<Plain>(); }, true, {"Late", "Plain"}},
        {"failing",
         [](auto& all) { all.template Add<Plain>(), all.template Add<Broken>(), all.template Add<Late>(); },
         false,
         {"Plain"},
         "Service that failed to initialize is 'Sample.Broken'"},
        {"failing without harm",
         [](auto& all) { all.template Add<Unimportant>(), all.template Add<Plain>(); },
         true,
         {"Plain"},
         "does not matter"},
        {"missing",
         [](auto& all) { all.template Add<First, IFirst>(), all.template Add<NeedsMissing>(); },
         false,
         {},
         "Missing required services: 'Sample.IMissing'."},
        {"circular",
         [](auto& all) { all.template Add<Circular, ICircular>(), all.template Add<AfterCircular>(); },
         false,
         {},
         "Cyclic dependency"},
    };
    for (auto& [name, add, succeeds, started, complaint] : cases) {
        events.clear();
        complaints.clear();
        ServiceClasses classes;
        add(classes);
        framework.emplace(classes);
        EXPECT_EQ(Wait(Core::Initialize()), succeeds) << name;
        EXPECT_EQ(Core::IsInitialized(), succeeds) << name;
        EXPECT_EQ(events, started) << name;
        EXPECT_EQ(complaints.empty(), complaint.empty()) << name;
        if (!complaint.empty()) EXPECT_THAT(complaints, testing::Contains(HasSubstr(complaint))) << name;
        // Takes the framework down while the classes it was built from still exist. Anything
        // logged meanwhile is dropped by the clear at the head of the loop.
        framework.reset();
    }
}

TEST_F(CoreStartTest, TheConfigurationChoosesTheClass)
{
    services.Add<First, IFirst>();
    services.Add<OtherFirst, IFirst>();
    // Two classes offer IFirst, and the entry named after its key, "sampleFirst", picks the one to
    // create. It has to be set before the start.
    Core::Config().GetProperty("servicesFacade/servicesConfig/sampleFirst", "Sample.OtherFirst");
    framework.emplace(services);
    EXPECT_TRUE(Wait(Core::Initialize()));
    EXPECT_THAT(events, ElementsAre("OtherFirst"));
    EXPECT_TRUE(Core::GetService<IFirst>());
    EXPECT_FALSE(Core::GetService<First>());
}

TEST_F(CoreStartTest, ASecondStartWaitsForTheFirst)
{
    services.Add<Late>();
    framework.emplace(services);
    // Late needs time, so the second call arrives while the first is under way. Together with the
    // third call below there are three successful results but a single "Late" in the log.
    auto first = Core::Initialize(), second = Core::Initialize();
    EXPECT_TRUE(Core::IsInitializing());
    EXPECT_TRUE(Wait(first));
    EXPECT_TRUE(Wait(second));
    EXPECT_TRUE(Wait(Core::Initialize()));
    EXPECT_THAT(events, ElementsAre("Late"));
}

TEST_F(CoreStartTest, AStopDuringTheStartIsRefused)
{
    services.Add<Late>();
    framework.emplace(services);
    int deinitialized = 0;
    Core::Deinitialized().Join([&] { ++deinitialized; });
    auto started = Core::Initialize();
    // The refused stop still finishes its task and announces Deinitialized once, so nobody waits
    // on it forever, and the start carries on to success.
    Wait(Core::Deinitialize());
    EXPECT_EQ(complaints.size(), 1u);
    EXPECT_EQ(deinitialized, 1);
    EXPECT_TRUE(Wait(started));

    for (auto* name : {"first", "second", "third"}) Core::Scene().Add(name);
    // Deliberately not awaited: the scene is already empty when the call returns, while Late keeps
    // the stop itself running.
    Core::Deinitialize().Forget();
    EXPECT_TRUE(Core::Scene().Roots().empty());
    EXPECT_TRUE(Core::IsDeinitializing());
    EXPECT_FALSE(Wait(Core::Initialize()));
    // Joins the stop in progress instead of beginning another. The count of 2 is the refused stop
    // plus this one.
    Wait(Core::Deinitialize());
    EXPECT_EQ(deinitialized, 2);
    EXPECT_EQ(Core::GetService<Late>(), nullptr);
    EXPECT_THAT(events, ElementsAre("Late", "-Late"));
}

TEST_F(CoreStartTest, AFailedStartIsClearedAwayBeforeTheNext)
{
    services.Add<Plain>();
    services.Add<Late>();
    services.Add<Broken>();
    framework.emplace(services);
    EXPECT_FALSE(Wait(Core::Initialize()));
    EXPECT_FALSE(Wait(Core::Initialize()));
    // The second start first takes down what the failed one left, in reverse order. Broken never
    // got initialized and so has no "-Broken".
    EXPECT_THAT(events, ElementsAre("Plain", "Late", "-Late", "-Plain", "Plain", "Late"));
    Wait(Core::Deinitialize());
    // Once during the cleanup ahead of the second start, once through the explicit stop.
    EXPECT_THAT(events, testing::Contains("-Plain").Times(2));
}

TEST_F(CoreStartTest, FailuresOutsideTheServicesDoNotStopIt)
{
    // The configuration refers to the handler by name, so the class must be known before the
    // start.
    Engine::Classes::Known().Add<BrokenHandler>().As<IRemoteConfigHandler>();
    Core::Config().GetProperty("servicesFacade/remoteConfigHandlerTypeName", "")->SetValue("Sample.BrokenHandler");
    Core::Config().GetProperty("servicesFacade/waitForRemoteConfig", "true");
    Core::Config().GetProperty("servicesFacade/servicesConfig/stateServiceType", "Sample.BrokenStates");
    services.Add<BrokenStates, States::IStateService>();
    services.Add<First, IFirst>();
    framework.emplace(services);
    EXPECT_TRUE(Wait(Core::Initialize()));
    Wait(Core::Deinitialize());
    EXPECT_FALSE(Core::IsDeinitializing());
    EXPECT_THAT(events, ElementsAre("First", "-First"));
    // The order follows the run: the handler fails at the start, then at the stop the states fail
    // before the handler does.
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("no server"), HasSubstr("a state cannot end"), HasSubstr("still no server")));
}

TEST_F(CoreStartTest, ARestartFromWithinCompletesBothCalls)
{
    services.Add<First, IFirst>();
    framework.emplace(services);
    std::optional<Engine::Task<bool>> restart;
    Core::InitializationSucceeded().Join([&] {
        // The handler starts the framework itself, so without this guard a further success would
        // restart it again.
        if (restart) return;
        Core::Deinitialize().Forget();
        restart = Core::Initialize();
    });
    EXPECT_TRUE(Wait(Core::Initialize()));
    EXPECT_FALSE(Wait(*restart)) << "the framework was still stopping";

    services.Add<Broken>();
    framework.reset();
    framework.emplace(services);
    restart = std::nullopt;
    Core::InitializationFailed().Join([&] {
        // The new start fails too. Asking just once keeps failure and restart from chasing each
        // other endlessly.
        if (!restart) restart = Core::Initialize();
    });
    EXPECT_FALSE(Wait(Core::Initialize()));
    EXPECT_FALSE(Wait(*restart));
}

Engine::Task<> Restart()
{
    co_await Core::Deinitialize();
    co_await Core::Initialize();
}

TEST_F(CoreStartTest, ClosingTheGameEndsARestart)
{
    services.Add<Late>();
    framework.emplace(services);
    Wait(Core::Initialize());
    auto restart = Restart();
    // Two steps bring the restart partway, so that closing interrupts it. The hundred steps after
    // the shutdown give a leftover start time to show itself as a second "Late".
    Step(2);
    Wait(Core::ShutDown());
    Step(100);
    EXPECT_FALSE(Core::IsInitializing());
    EXPECT_THAT(events, ElementsAre("Late", "-Late"));
}

TEST_F(CoreStartTest, ClosingTheGameEndsAStartThatWaits)
{
    services.Add<Plain>();
    services.Add<AsksThePlayer>();
    services.Add<First, IFirst>();
    framework.emplace(services);
    auto started = Core::Initialize();
    Step(2);
    Wait(Core::ShutDown());
    EXPECT_FALSE(Wait(started));
    // The answer comes after the start was given up. It must not wake the rest of it, or "First"
    // would appear in the log.
    AsksThePlayer::answer.Complete(true);
    Step(2);
    EXPECT_THAT(events, ElementsAre("Plain", "-Plain"));
    EXPECT_TRUE(complaints.empty());
}

}  // namespace
