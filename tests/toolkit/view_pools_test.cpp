/*
 * Follows copies of a template object through their pools: spawned, released, used again and
 * dropped when their scope ends. Row serves as the template and records whether a copy was
 * injected. Most tests talk to the facade directly; the others go through the layers above it,
 * namely a handler for one list, a component that returns its copy after a time, and a scene setup
 * that fills pools. Where objays may be destroyed, the tests keep handles and not references.
 */
#include "tests/support/pool_test.h"
#include "toolkit/view_pools/view_pool_components.h"
#include "toolkit/view_pools/view_pool_handler.h"

using namespace Tarnwick;
using Engine::Handle;
using Engine::Object;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Row : Engine::Component {
    void Inject(ViewPoolFacade&) { wasInjected = true; }
    bool wasInjected = false;
};
struct ViewPoolsTest : PoolTest {
    void SetUp() override
    {
        Begin();
        pools = &Get<ViewPoolFacade>();
    }
    // The template stays inactive throughout; spawned copies are switched on, the template itself
    // is not.
    Row& row = scene.AddInactive("row").Add<Row>();
    ViewPoolFacade* pools = nullptr;
};

TEST_F(ViewPoolsTest, ReuseReleasedObjects)
{
    auto& first = pools->SpawnObject(row);
    auto& second = pools->SpawnObject(row);
    EXPECT_TRUE(first.wasInjected && first.IsActive());
    EXPECT_EQ(defaultParent.Children().size(), 2);
    auto& elsewhere = scene.Add("elsewhere");
    // The copy is moved away first to show that a release takes it back from wherever it hangs.
    first.GetObject().SetParent(&elsewhere);
    pools->ReleaseObject(first);
    pools->ReleaseObject(second);
    EXPECT_FALSE(first.IsActive());
    EXPECT_THAT(elsewhere.Children(), IsEmpty());
    // The copy released first is handed out first.
    EXPECT_EQ(&pools->SpawnObject(row), &first);
    EXPECT_FALSE(row.GetObject().IsActiveSelf());

    // An object from outside the pools is refused with a complaint and left active; a null release
    // only adds the second complaint.
    pools->ReleaseObject(elsewhere);
    EXPECT_TRUE(elsewhere.IsActive());
    pools->ReleaseObject(nullptr);
    EXPECT_THAT(complaints, ElementsAre(testing::HasSubstr("was not created by pool"), testing::HasSubstr("already destroyed")));
}

TEST_F(ViewPoolsTest, KeepTheFirstRegistration)
{
    auto& parent = scene.Add("parent");
    pools->RegisterPool(row.GetObject(), 2, ViewPoolScope::Persistent, false, &parent);
    // The true here makes a repeated registration pass silently. Without it the next call
    // complains, and in both cases the first pool with its 2 copies stays as it is.
    pools->RegisterPool(row.GetObject(), 5, ViewPoolScope::Persistent, true);
    EXPECT_THAT(complaints, IsEmpty());
    pools->RegisterPool(row.GetObject(), 5, ViewPoolScope::Persistent);
    EXPECT_THAT(complaints, ElementsAre("Pool for row is already registered in scope Persistent! Request ignored"));
    EXPECT_EQ(parent.Children().size(), 2);
    // Without a scope, HasPool does not report the persistent pool, yet UnregisterPool below finds
    // it. The second removal has nothing left to remove and brings the complaints to two.
    EXPECT_FALSE(pools->HasPool(row.GetObject()));
    pools->UnregisterPool(row.GetObject());
    pools->UnregisterPool(row.GetObject());
    EXPECT_EQ(complaints.size(), 2);
    EXPECT_THAT(parent.Children(), IsEmpty());
}

TEST_F(ViewPoolsTest, OfAGameStateEndWithIt)
{
    // A handle turns false once its object is gone. The default scope ends with the game state,
    // and that takes copies in use as well as those waiting in the pool.
    Handle<Row> lasting = pools->SpawnObject(row, ViewPoolScope::Persistent);
    Handle<Row> used = pools->SpawnObject(row);
    Handle<Row> waiting = pools->SpawnObject(row);
    pools->ReleaseObject(waiting);
    SwitchState();
    EXPECT_TRUE(lasting);
    EXPECT_FALSE(used);
    EXPECT_FALSE(waiting);
    EXPECT_TRUE(pools->SpawnObject(row).IsActive());
}

TEST_F(ViewPoolsTest, OutliveTheParentOfTheirCopies)
{
    auto& parent = scene.Add("parent");
    pools->RegisterPool(row.GetObject(), 1, ViewPoolScope::GameState, true, &parent);
    // The waiting copy goes down with its parent, so the pool has to notice this and supply
    // another one under the default parent.
    parent.Destroy();
    Step();
    EXPECT_EQ(pools->SpawnObject(row).GetObject().Parent(), &defaultParent);
}

TEST_F(ViewPoolsTest, HandlersStartAnewAfterAStateSwitch)
{
    auto& list = scene.Add("list");
    ViewPoolHandler<Row> rows(*pools, row, list);
    auto& first = rows.Spawn();
    auto& second = rows.Spawn(SiblingPlace::First);
    // The second row was placed in front, so it comes first in the hierarchy, while AllElements
    // keeps the order of spawning.
    EXPECT_EQ(rows.GetFirstInHierarchy(), &second);
    EXPECT_THAT(rows.AllElements(), ElementsAre(Handle(first), Handle(second)));
    // The switch destroys the rows but not the list. The handler must forget them without a
    // complaint and go on working with the same parent.
    SwitchState();
    EXPECT_EQ(rows.GetFirstInHierarchy(), nullptr);
    auto& third = rows.Spawn();
    EXPECT_EQ(third.GetObject().Parent(), &list);
    EXPECT_THAT(rows.AllElements(), ElementsAre(Handle(third)));
    // The callback sees each row while it is still active; the release follows it.
    rows.Reset([](Row& shown) { EXPECT_TRUE(shown.IsActive()); });
    EXPECT_FALSE(third.IsActive());
    EXPECT_THAT(rows.AllElements(), IsEmpty());
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(ViewPoolsTest, CopiesCanReturnAutomatically)
{
    row.GetObject().Add<ViewPoolAutoRelease>();
    auto& copy = pools->SpawnObject(row);
    Step(9, 0.1);
    EXPECT_TRUE(copy.IsActive());
    pools->ReleaseObject(copy);
    // The same copy has to come back, or the next steps would not show that reuse restarts the
    // time. It has then been used for 1.8 seconds in all and is still active, but goes after 1.1
    // seconds of its second use.
    ASSERT_EQ(&pools->SpawnObject(row), &copy);
    Step(9, 0.1);
    EXPECT_TRUE(copy.IsActive());  // its time started again
    Step(2, 0.1);
    EXPECT_FALSE(copy.IsActive());
}

TEST_F(ViewPoolsTest, ScenesFillThem)
{
    auto& setup = scene.AddInactive("setup");
    SetField(setup.Add<ViewPoolSceneSetup>(), "_configs", std::vector<PoolConfig>{{ViewPoolScope::Persistent, row.GetObject(), 3}});
    setup.Inject(container);
    // Configuration and injection come before activation, so the component has its pools and its
    // facade when it wakes; the 3 copies then exist without any spawn.
    setup.SetActive(true);
    EXPECT_TRUE(pools->HasPool(row.GetObject(), ViewPoolScope::Persistent));
    EXPECT_EQ(defaultParent.Children().size(), 3);
}

}  // namespace
