/*
 * Exercises the tree that holds configuration and parsed JSON: lookup by path, unique names,
 * removal and patching. Misuse is reported as a complaint and leaves the tree as it was, so the
 * tests check the complaints along with the values. The fixture's lookup gives a missing property
 * a text of its own, which lets absence be compared like a value.
 */
#include "framework/tree/property_tree.h"
#include "tests/support/world.h"

using namespace Halvene;
using Serialization::Json::JsonObjectType;
using testing::ElementsAre;

namespace {

struct TreesTest : WorldTest {
    PropertyTree tree;
    PropertyTree patch;
    std::string Value(std::string_view path)
    {
        auto property = tree.GetProperty(path);
        return property ? property->Value() : "(none)";
    }
};

TEST_F(TreesTest, PathsLeadThroughSubtrees)
{
    // A default makes the lookup create what is missing, here the trees a and b and the property
    // c. Later lookups return that same object.
    auto property = tree.GetProperty("a/b/c", "default");
    EXPECT_EQ(tree.GetPropertyTree("a/b")->GetProperty("c"), property);
    EXPECT_TRUE(tree.ContainsPropertyKey("a/b/c"));
    EXPECT_FALSE(tree.ContainsPropertyKey("a/b"));
    EXPECT_TRUE(tree.ContainsPropertyTreeKey("a/b"));
    // A name may contain slashes itself, and such a name is found before the path that is spelt
    // alike.
    tree.AddProperty("a/b/c", "of that whole name");
    EXPECT_EQ(Value("a/b/c"), "of that whole name");
    EXPECT_EQ(tree.GetPropertyTree("x"), nullptr);
    EXPECT_THAT(complaints, ElementsAre());
    // A missing last part just gives null; a missing tree on the way there is also reported.
    EXPECT_EQ(tree.GetPropertyTree("x/y"), nullptr);
    EXPECT_EQ(complaints.size(), 1u);
}

TEST_F(TreesTest, ANameCanBeUsedOnlyOnce)
{
    tree.AddProperty("a", "1");
    tree.AddPropertyTree("b", std::make_shared<PropertyTree>());
    EXPECT_EQ(tree.AddProperty("a", "2"), nullptr);
    EXPECT_EQ(tree.AddProperty("b", "2"), nullptr);
    // Properties and subtrees share one set of names, so this is refused like the two attempts
    // before it.
    tree.AddPropertyTree("a", std::make_shared<PropertyTree>());
    EXPECT_EQ(complaints.size(), 3u);
    EXPECT_EQ(Value("a"), "1");
}

TEST_F(TreesTest, LongListsOfNamesAreFoundAfterRemovals)
{
    for (int i = 0; i < 1000; ++i) tree.AddProperty("name" + std::to_string(i), std::to_string(i));
    // Half of the names go, and the remaining ones must still lead to their own values.
    for (int i = 0; i < 1000; i += 2) EXPECT_TRUE(tree.RemoveProperty("name" + std::to_string(i)));
    for (int i = 0; i < 1000; ++i) ASSERT_EQ(Value("name" + std::to_string(i)), i % 2 ? std::to_string(i) : "(none)");
}

TEST_F(TreesTest, APatchChangesOnlyThePathsThatItNames)
{
    tree.GetProperty("same", "1");
    tree.GetProperty("other", "1");
    tree.GetProperty("gone/deep", "1");
    tree.GetProperty("kept/deep", "1");
    std::vector<std::string> heard;
    for (std::string name : {"same", "other"})
        tree.GetProperty(name)->ValueChangedFrom().Subscribe(
            [&heard, name](const std::string& now, const std::string& before) { heard.push_back(name + " " + before + " " + now); });
    int changes = 0;
    // The whole patch counts as one change, however many paths it touches.
    tree.ObjectChanged.Subscribe([&] { ++changes; });

    patch.AddProperty("same", "1");
    patch.AddProperty("other", std::make_shared<JsonProperty>("2", JsonObjectType::Number));
    // A null replaces the entire subtree, so gone/deep disappears with it.
    patch.AddProperty("gone", JsonProperty::Null());
    // A text cannot replace a subtree. This entry costs one complaint, and kept/deep stays as it
    // was.
    patch.AddProperty("kept", "text");
    // Paths that the tree does not have yet are added.
    patch.GetProperty("new/deep", "1");
    tree.Update(patch);

    EXPECT_THAT(heard, ElementsAre("other 1 2"));
    EXPECT_EQ(changes, 1);
    EXPECT_FALSE(tree.GetProperty("other")->EnquoteValue()) << "the patch also changes the kind of the value";
    EXPECT_TRUE(tree.GetProperty("gone")->IsNull());
    EXPECT_EQ(Value("gone/deep"), "(none)");
    EXPECT_EQ(Value("kept/deep"), "1");
    EXPECT_EQ(complaints.size(), 1u);
    EXPECT_EQ(Value("new/deep"), "1");
}

TEST_F(TreesTest, ANumberSetToATextIsWrittenInQuotes)
{
    JsonProperty property("1", JsonObjectType::Number);
    property.SetValue("2.5");
    EXPECT_EQ(property.ObjectType(), JsonObjectType::Number);
    // A text that is no number ends the property's life as a number; 2.5 before it did not.
    property.SetValue("two and a half");
    EXPECT_TRUE(property.EnquoteValue());
}

}  // namespace
