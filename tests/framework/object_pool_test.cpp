/*
 * Takes one pool through a repeated release, a release beyond its limit and the destruction of a
 * waiting object.
 */
#include "framework/objects/object_pool.h"
#include "tests/support/world.h"

using namespace Halvene;

namespace {

struct ObjectPoolsTest : WorldTest {};
struct Spark : Engine::Component {};

TEST_F(ObjectPoolsTest, ReuseObjectsThatStillExist)
{
    ComponentObjectPool<Spark> pool;
    pool.MaximumInactiveElements = 2;
    auto first = pool.Get(), second = pool.Get(), third = pool.Get();
    pool.Release(first);
    pool.Release(second);
    // The repeated release adds no second entry, so two objects are waiting when third arrives and
    // finds no room.
    pool.Release(second);
    pool.Release(third);
    EXPECT_FALSE(third);
    EXPECT_EQ(pool.Inactive(), 2);
    EXPECT_EQ(pool.Count(), 3);
    second->Destroy();
    EXPECT_EQ(pool.Get(), first);
    EXPECT_EQ(pool.Count(), 2);
}

}  // namespace
