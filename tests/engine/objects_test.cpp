/*
 * Covers the life of objects and components: the order of their hooks, destruction at awkward
 * moments, handles, searches and moves between parents. Noisy writes its hooks into a shared trace
 * that the tests read and empty, while Walker counts its updates and can run a callback in the
 * middle of one. Hooks that depend on the frame run in Step, whereas those for activation and
 * destruction run within the call that causes them. Errors raised on the way are collected in
 * complaints.
 */
#include "engine/log/guard.h"
#include "engine/objects/component.h"
#include "engine/objects/handle.h"
#include "engine/objects/object.h"
#include "engine/objects/scene.h"
#include "engine/objects/transform.h"
#include "engine/scenes/scenes.h"
#include "engine/values/vector.h"
#include "tests/support/world.h"

using namespace Engine;

namespace {

// Shared by all Noisy components, so the fixture clears it before each test.
std::string trace;

struct Noisy : Component {
    void OnCreated() override { Say("created"); }
    void OnEnabled() override { Say("enabled"); }
    void OnStarted() override { Say("started"); }
    void OnDisabled() override { Say("disabled"); }
    void OnDestroyed() override { Say("destroyed"); }
    void Say(const char* what) { trace += GetObject().Name() + " " + what + ", "; }
};
// Not a Component, so that searches and handles can be tried with a plain interface.
struct IWalker {
    virtual ~IWalker() = default;
    int steps = 0;
};
struct Walker : Component, IWalker {
    std::function<void(Walker&)> onStep;
    void OnUpdate() override
    {
        // Counted before the callback, so a walker that destroys itself in it has still counted
        // this step.
        ++steps;
        if (onStep) onStep(*this);
    }
};

struct ObjectsTest : WorldTest {
    ObjectsTest() { trace.clear(); }
    // Empties the trace as it returns it: each expectation covers only what happened since the
    // last one.
    std::string Trace() { return std::exchange(trace, ""); }
    Scene scene{"Test"};
};

TEST_F(ObjectsTest, RunTheirHooksInOrder)
{
    auto& parent = scene.AddInactive("parent");
    auto& child = parent.AddChild("child");
    parent.Add<Noisy>();
    child.Add<Noisy>();
    // Nothing runs while the parent is inactive, although the child itself is not switched off.
    EXPECT_EQ(Trace(), "");
    parent.SetActive(true);
    // The parent gets both its hooks before the child gets its first.
    EXPECT_EQ(Trace(), "parent created, parent enabled, child created, child enabled, ");
    Step();
    EXPECT_EQ(Trace(), "parent started, child started, ");
    parent.SetActive(false);
    EXPECT_EQ(Trace(), "parent disabled, child disabled, ");
    EXPECT_TRUE(child.IsActiveSelf());
    parent.SetActive(true);
    child.Find<Noisy>()->SetEnabled(false);
    Step();
    // No "started" this time: it comes once in a component's life, not after each activation.
    EXPECT_EQ(Trace(), "parent enabled, child enabled, child disabled, ");
    parent.Destroy();
    // The child was disabled before, so it only reports its destruction.
    EXPECT_EQ(Trace(), "parent disabled, parent destroyed, child destroyed, ");
}

TEST_F(ObjectsTest, MayBeDestroyedFromAnyCallback)
{
    auto& parent = scene.Add("parent");
    auto& child = parent.AddChild("child");
    auto& walker = child.Add<Walker>();
    auto& neighbour = scene.Add("neighbour").Add<Walker>();
    Handle<Walker> handle = walker;
    // Points at the IWalker part, whose address differs from the component's, and must still
    // notice the destruction.
    Handle<IWalker> interface = static_cast<IWalker*>(&walker);
    Handle<Object> object = child;
    // Destroys the parent and then goes on using the dead objects: their memory has to last until
    // the callback returns, and further calls on them must do no harm.
    walker.onStep = [](Walker& self) {
        auto& object = self.GetObject();
        object.Parent()->Destroy();
        EXPECT_TRUE(self.IsDestroyed());
        object.Destroy();
        object.SetSiblingIndex(0);
        object.Parent()->SetSiblingIndex(0);
        Scenes::Current().MakeLasting(*object.Parent());
    };
    Step(2);
    EXPECT_FALSE(handle);
    EXPECT_FALSE(interface);
    EXPECT_EQ(object, nullptr);
    // Updated in both steps, so the removal in the middle of the first did not make the loop skip
    // it.
    EXPECT_EQ(neighbour.steps, 2);
    EXPECT_EQ(scene.Roots().size(), 1u);

    // Destroys only the component; its object stays in the scene.
    neighbour.onStep = [](Walker& self) { self.Destroy(); };
    auto& home = neighbour.GetObject();
    Step(2);
    EXPECT_EQ(home.Find<Walker>(), nullptr);
    EXPECT_FALSE(home.IsDestroyed());
}

struct Mayfly : Component {
    void OnEnabled() override { GetObject().Destroy(); }
};

TEST_F(ObjectsTest, MayBeDestroyedWhileTheyChangeTheirScene)
{
    auto& mayfly = scene.AddInactive("larva").AddChild("mayfly");
    mayfly.Add<Mayfly>();
    // Leaving the inactive larva makes the object active, so OnEnabled destroys it in the middle
    // of the move.
    Scenes::Current().MakeLasting(mayfly);
    EXPECT_TRUE(mayfly.IsDestroyed());
    // An interrupted move must not leave an empty place among the roots.
    EXPECT_THAT(Scenes::Current().Lasting().Roots(), testing::Each(testing::NotNull()));
}

struct Leader : Component {
    Handle<Walker> _follower;
    void OnUpdate() override { ++_follower->steps; }
    FIELDS(Leader, _follower)
};

TEST_F(ObjectsTest, SayWhichReferenceIsMissing)
{
    auto& town = world.scenes.Create("Town");
    auto& leader = town.Add("street").AddChild("leader").Add<Leader>();
    auto& walker = town.Add("walker").Add<Walker>();
    // The follower is not set yet, which gives the first complaint; the last step gives the other,
    // since a destroyed target is told apart from one never set.
    Step();
    leader._follower = walker;
    Step();
    // Two updates of its own plus one from the leader in the second step.
    EXPECT_EQ(walker.steps, 3);
    walker.Destroy();
    Step();
    EXPECT_THAT(complaints,
                testing::ElementsAre("street/leader: (anonymous namespace).Leader._follower refers to no (anonymous namespace).Walker",
                                     "street/leader: (anonymous namespace).Leader._follower refers to a destroyed "
                                     "(anonymous namespace).Walker"));
}

TEST_F(ObjectsTest, AreFoundBelowAndAbove)
{
    auto& root = scene.Add("root");
    auto& hidden = root.AddChild("hidden");
    auto& shown = root.AddChild("shown");
    hidden.SetActive(false);
    hidden.Add<Walker>();
    auto& walker = shown.AddChild("leaf").Add<Walker>();
    // Finds the walker below "shown", since the search passes over inactive objects unless told to
    // include them.
    EXPECT_EQ(root.FindBelow<IWalker>(), &walker);
    EXPECT_EQ(root.FindAllBelow<Walker>(Inactive::Include).size(), 2u);
    EXPECT_EQ(walker.GetObject().FindAbove<Noisy>(), nullptr);
    EXPECT_EQ(root.FindChild("shown/leaf"), &walker.GetObject());
    EXPECT_EQ(root.FindChild("shown/none"), nullptr);
}

TEST_F(ObjectsTest, ReportMissingComponentsAndChildren)
{
    auto& street = scene.Add("town").AddChild("street");
    // Guarded keeps the error of each call from ending the test and records it as a complaint, so
    // the three calls run one after another.
    Guarded([&] { street.Get<Walker>(); });
    Guarded([&] { street.GetBelow<IWalker>(); });
    Guarded([&] { street.GetChild("lamp/bulb"); });
    EXPECT_THAT(complaints, testing::ElementsAre("town/street has no (anonymous namespace).Walker",
                                                 "town/street has no (anonymous namespace).IWalker", "town/street has no lamp/bulb"));
}

TEST_F(ObjectsTest, KeepTheirPlaceWhenTheyMove)
{
    auto& a = scene.Add("a");
    auto& b = scene.Add("b");
    a.GetTransform().SetLocalPosition({1, 2, 3});
    a.GetTransform().SetLocalRotation(FromEuler({0, 90, 0}));
    a.GetTransform().SetLocalScale({2, 2, 2});
    auto& child = b.AddChild("child");
    child.GetTransform().SetLocalPosition({0, 0, 1});
    auto expectAt = [&](Vector3 wanted) { EXPECT_LT(glm::length(child.GetTransform().Position() - wanted), 1e-5f); };

    // KeepLocal leaves (0, 0, 1) as it is, now seen from a: scaled by 2 to (0, 0, 2), turned to
    // (2, 0, 0) and moved by (1, 2, 3) to (3, 2, 3).
    child.SetParent(&a, Placement::KeepLocal);
    expectAt({3, 2, 3});  // a turn by +90 about up takes forward to the right
    // Without KeepLocal the place in the world is kept, so the former parent's scale of 2 and turn
    // of 90 pass into the child's own values.
    child.SetParent(nullptr);
    expectAt({3, 2, 3});
    EXPECT_NEAR(child.GetTransform().LocalScale().x, 2, 1e-5);
    EXPECT_NEAR(ToEuler(child.GetTransform().LocalRotation()).y, 90, 1e-3);
    // Joins the roots at the end, after a and b; moving it to 0 then pushes a to 1.
    EXPECT_EQ(child.SiblingIndex(), 2);
    child.SetSiblingIndex(0);
    EXPECT_EQ(a.SiblingIndex(), 1);
    // An object below itself would make the tree a loop.
    EXPECT_THROW(a.SetParent(&a), std::logic_error);
}

}  // namespace
