/*
 * Provokes the engine at its awkward moments: hooks that destroy or move their own surroundings,
 * flows whose component disappears, clean-ups that cancel again, constructors that throw, and
 * clocks that stop or leap. Prankster plays one prank at a chosen hook, and Actor offers flows and
 * a routine to interrupt. Most checks are about what remains afterwards: handles that are empty,
 * complaints that are absent, and work that no longer continues.
 */
#include "engine/container/kernel.h"
#include "engine/flows/completion.h"
#include "engine/frame/frame.h"
#include "engine/routines/routines.h"
#include "engine/scenes/scenes.h"
#include "engine/threads/workers.h"
#include "tests/support/world.h"

using namespace Engine;

namespace {

// Does something at one of its hooks.
struct Prankster : Component {
    // Must equal one of the names passed to Run below; while it is empty, no prank is played.
    std::string when;
    std::function<void(Prankster&)> prank;
    void Run(const char* hook)
    {
        if (when != hook || !prank) return;
        // Taken out before the call for two reasons: a prank that sets off the same hook again
        // does not recurse, and the function outlives the component's member if the prank destroys
        // it.
        auto once = std::exchange(prank, nullptr);
        once(*this);
    }
    void OnCreated() override { Run("created"); }
    void OnEnabled() override { Run("enabled"); }
    void OnStarted() override { Run("started"); }
    void OnUpdate() override { Run("update"); }
    void OnLateUpdate() override { Run("late"); }
    void OnFixedUpdate() override { Run("fixed"); }
    void OnDisabled() override { Run("disabled"); }
    void OnDestroyed() override { Run("destroyed"); }
};

struct RobustnessTest : WorldTest {};

TEST_F(RobustnessTest, AnyHookMayDestroyAnything)
{
    using Prank = std::function<void(Prankster&)>;
    // Each prank meets each hook, 9 times 8 combinations, in a scene of its own.
    std::map<std::string, Prank> pranks{
        {"itself", [](Prankster& self) { self.Destroy(); }},
        {"object", [](Prankster& self) { self.GetObject().Destroy(); }},
        {"parent", [](Prankster& self) { self.GetObject().Parent()->Destroy(); }},
        {"siblings",
         [](Prankster& self) {
             // The list includes the prankster itself and is gathered beforehand, so its pointers
             // must stay usable while the objects are destroyed one by one.
             for (auto* one : self.GetObject().Parent()->FindAllBelow<Prankster>(Inactive::Include)) one->GetObject().Destroy();
         }},
        {"sleep", [](Prankster& self) { self.GetObject().Parent()->SetActive(false); }},
        {"move", [](Prankster& self) { self.GetObject().SetParent(nullptr); }},
        {"add",
         [](Prankster& self) {
             // The new Pranksters carry no prank, so adding them does not go on without end.
             self.GetObject().Add<Prankster>();
             self.GetObject().Parent()->AddChild("late").Add<Prankster>();
         }},
        {"disable",
         [](Prankster& self) {
             self.SetEnabled(false);
             self.SetEnabled(true);
         }},
        {"throw", [](Prankster&) { throw std::runtime_error("prank"); }},
    };
    for (auto* hook : {"created", "enabled", "started", "update", "late", "fixed", "disabled", "destroyed"})
        for (auto& [name, prank] : pranks) {
            SCOPED_TRACE(std::string(hook) + " " + name);
            complaints.clear();
            auto& scene = world.scenes.Create("Prank");
            // Inactive, so that all three children exist and the prank is in place before the
            // first hook runs.
            auto& parent = scene.AddInactive("parent");
            for (int i = 0; i < 3; ++i) {
                auto& one = parent.AddChild("child").Add<Prankster>();
                // The middle child, so the loops over the children have a neighbour on either side
                // when the prank strikes.
                if (i == 1) one.when = hook, one.prank = prank;
            }
            Handle<Object> handle = parent;
            parent.SetActive(true);
            Step(3);
            // Brings on the last two hooks. The handle is tested again before Destroy because a
            // prank in "disabled" may already have destroyed the parent.
            if (handle) handle->SetActive(false);
            if (handle) handle->Destroy();
            Step();
            EXPECT_FALSE(handle);
            // Also removes a child that "move" turned into a root, which the parent's destruction
            // does not reach.
            world.scenes.Unload("Prank").await_ready();
            Step(5);
            EXPECT_FALSE(world.scenes.IsLoaded("Prank"));
            // The exception is reported once, since the prank was taken out before it ran; the
            // others must pass in silence.
            EXPECT_EQ(complaints.size(), name == "throw" ? 1u : 0u) << testing::PrintToString(complaints);
        }
}

struct Actor : Component {
    int steps = 0;
    // Destroying the object does not interrupt code that is already running, so steps still rises;
    // the flow ends at the next wait, and reaching the last line is a failure.
    Task<> DestroyOwnObject()
    {
        co_await NextFrame{};
        GetObject().Destroy();
        ++steps;
        co_await NextFrame{};
        ADD_FAILURE();
    }
    // Takes the completion by value, yet it is finished by the Complete call on the caller's copy:
    // the two share their state.
    Task<int> Answer(Completion<> go)
    {
        co_await go.Task();
        co_return 5;
    }
    Routine Walk()
    {
        while (true) {
            ++steps;
            co_await NextFrame{};
        }
    }
};

TEST_F(RobustnessTest, FlowsAndRoutinesEndWithTheirComponent)
{
    auto& scene = world.scenes.Create("Flows");
    auto& actor = scene.Add("actor").Add<Actor>();
    Handle<Actor> handle = actor;
    actor.DestroyOwnObject().Forget();
    auto routine = actor.Walk();
    world.routines.Start(routine);
    // Start runs the routine up to its first wait at once, without a step.
    EXPECT_EQ(actor.steps, 1);
    Completion<> go;
    auto answer = actor.Answer(go);
    // Owners apart from the actor, so they outlive it and would be resumed if the answer still
    // came.
    struct Waiting : TaskOwner {
        int sum = 0;
        Task<> Ask(Task<int> asked) { sum += co_await asked; }
    } first, second;
    first.Ask(answer).Forget();
    second.Ask(answer).Forget();
    Step(3);
    EXPECT_FALSE(handle);
    go.Complete();
    Step(3);
    // The actor's flow ended with its component, so the late Complete adds nothing to either sum.
    EXPECT_EQ(first.sum + second.sum, 0);
    // The message is evaluated only on failure, when complaints has a first entry to read.
    EXPECT_TRUE(complaints.empty()) << complaints[0];

    auto& other = scene.Add("other").Add<Actor>();
    Completion<> again;
    auto later = other.Answer(again);
    first.Ask(later).Forget();
    second.Ask(later).Forget();
    again.Complete();
    // Both waiters receive the same result, 5 each, within the call to Complete and without a
    // step.
    EXPECT_EQ(first.sum + second.sum, 10);
}

TEST_F(RobustnessTest, CancellationMayBeCalledFromItsOwnCleanUps)
{
    CancellationSource source;
    int count = 0;
    CancellationToken::Registration first, second;
    first = source.Token().OnCancel([&] { ++count; });
    // Runs first, although it was registered last. The nested Cancel must not start the clean-ups
    // again, and one registered after the cancellation runs at once, adding the 10.
    second = source.Token().OnCancel([&] {
        source.Cancel();
        first.Release();
        second.Release();
        auto late = source.Token().OnCancel([&] { count += 10; });
    });
    source.Cancel();
    EXPECT_EQ(count, 10);  // the first was released before its turn
}

TEST(Worlds, CanBeCreatedOneAfterAnother)
{
    // Every second world is stepped once, the others end with their work still waiting. The locals
    // declared after the world go before it, so it is torn down among unfinished flows and posted
    // jobs, and the next one must start unaffected.
    for (int i = 0; i < 20; ++i) {
        TemporaryFolder folder;
        World world(std::make_unique<ManualTime>(), {"assets", folder.path, folder.path});
        auto& scene = world.scenes.Create("Scene");
        auto& actor = scene.Add("actor").Add<Actor>();
        world.routines.Start(actor.Walk());
        Completion<> never;
        auto answer = actor.Answer(never);
        world.workers.Post([] {});
        auto running = world.workers.Run([] { return 3; });
        if (i % 2) world.Step();
    }
}

struct Angry {
    // Makes AngryFacade impossible to build, since its constructor asks for an Angry.
    Angry() { throw std::runtime_error("angry constructor"); }
};
struct AngryFacade : Kernel {
    AngryFacade(Container& module, Angry&) : Kernel(module) {}
};
TEST_F(RobustnessTest, AModuleThatCannotBeMadeLeavesTheContainerUsable)
{
    Container container;
    container.BindModule<AngryFacade>([](Container& module) { module.Bind<Angry>(); });
    EXPECT_THROW(container.Resolve<AngryFacade>(), std::runtime_error);
    // The second attempt must fail in the same way instead of finding something half made by the
    // first.
    EXPECT_THROW(container.Resolve<AngryFacade>(), std::runtime_error);
}

struct Guest : Component, IInitializable {
    int calls = 0;
    // Gives the frame a pointer to this component, so its place there has to end with the
    // component, or the next step would call a dead object.
    void Initialize() override { Frame::Current().Join(Moment::Updates, {this, &Guest::Call}); }
    void Call() { ++calls; }
};
TEST_F(RobustnessTest, AComponentMayBeDestroyedBeforeItsContainer)
{
    auto& scene = world.scenes.Create("Guests");
    auto& guest = scene.Add("guest").Add<Guest>();
    scene.GetContainer().Bind<Guest>().FromInstance(guest);
    // Initializes the bound guest, which joins the updates and is called in the following step.
    scene.GetContainer().Start();
    Step();
    EXPECT_EQ(guest.calls, 1);
    // The container still holds its binding to the guest, and unloading the scene afterwards must
    // cope with that.
    guest.GetObject().Destroy();
    Step(2);
    auto end = world.scenes.Unload("Guests");
    Step(2);
    EXPECT_TRUE(end.IsCompleted());
}

TEST_F(RobustnessTest, TimeMayStopOrJump)
{
    auto& scene = world.scenes.Create("Time");
    auto& one = scene.Add("one").Add<Prankster>();
    int fixed = 0;
    one.when = "fixed";
    world.frame.Join(Moment::FixedStep, Action<void()>([&] { ++fixed; }));
    world.clock.SetScale(0);
    // Ten steps of one second at scale 0: no fixed step runs, but the real clock still moves.
    Step(10, 1);
    EXPECT_EQ(fixed, 0);
    EXPECT_EQ(world.clock.Delta(), 0);
    world.clock.SetScale(1);
    Step(1, 1000);
    // A leap of 1000 seconds must not be made up in full by fixed steps, which would stall the
    // frame.
    EXPECT_LT(fixed, 20);
    // Ten seconds while stopped plus the leap of 1000, as the scale does not touch real time.
    EXPECT_NEAR(world.clock.RealSeconds(), 1010, 0.001);
}

}  // namespace
