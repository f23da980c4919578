/*
 * Copies small object trees with Instantiate and compares the copies with their originals. The
 * components name their copied members in FIELDS, in handles, vectors and maps, so the tests can
 * tell a reference into the copied tree, which must move to the copy, from one that leads outside
 * and must stay. Each test builds its tree in one scene of a fresh world.
 */
#include "engine/objects/scene.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/instantiate.h"
#include "tests/support/world.h"

using namespace Engine;

namespace {

struct Label : Component {
    std::string text;
    // Absent from FIELDS, so a copy starts again at 0 and counts only its own creation.
    int created = 0;
    FIELDS(Label, text)
    void OnCreated() override { ++created; }
};
struct Slot {
    Handle<Label> label;
    int number = 0;
    FIELDS(Slot, label, number)
};
struct Window : Component {
    Handle<Label> title;
    Handle<Object> outside;
    std::vector<Slot> slots;
    std::map<std::string, Handle<Object>> byName;
    FIELDS(Window, title, outside, slots, byName)

    int* coins = nullptr;
    // Keeps the address instead of the number, so the test can tell that the very int bound in the
    // container arrived.
    void Inject(int& bound) { coins = &bound; }
};

struct LabelMaker : Component {
    void OnAdded() override { GetObject().Add<Label>(); }
};

struct InstantiatingTest : WorldTest {
    Scene& scene = world.scenes.Create("Test");
};

TEST_F(InstantiatingTest, RedirectsInnerReferencesToTheCopies)
{
    auto& other = scene.Add("other");
    auto& original = scene.Add("window").Add<Window>();
    auto& label = original.GetObject().AddChild("label").Add<Label>();
    label.text = "Hello";
    label.GetObject().GetTransform().SetLocalPosition({1, 2, 3});
    // A second Label on the same object: a reference redirected by type alone would end at the
    // first one.
    auto& second = label.GetObject().Add<Label>();
    original.title = label;
    original.outside = other;
    original.slots = {{second, 7}};
    original.byName = {{"label", label.GetObject()}};

    int coins = 5;
    Container container;
    container.Bind<int>().FromInstance(coins);
    auto& copy = Instantiate(original, &other, &container);
    auto& object = copy.GetObject();
    EXPECT_EQ(object.Path(), "other/window");
    // The copy arrives inactive, which is why created is still 0 until SetActive(true).
    EXPECT_FALSE(object.IsActiveSelf());
    ASSERT_EQ(object.Children().size(), 1u);
    auto& copiedLabel = *object.Children().front();
    EXPECT_EQ(copiedLabel.GetTransform().LocalPosition(), Vector3(1, 2, 3));
    EXPECT_EQ(&copy.title->GetObject(), &copiedLabel);
    EXPECT_EQ(copy.title->text, "Hello");
    EXPECT_EQ(copy.title->created, 0);
    EXPECT_EQ(copy.outside, &other);
    EXPECT_EQ(copy.slots.at(0).label.Get(), copiedLabel.Components()[1].get());
    EXPECT_EQ(copy.slots.at(0).number, 7);
    EXPECT_EQ(copy.byName.at("label"), &copiedLabel);
    EXPECT_EQ(copy.coins, &coins);
    object.SetActive(true);
    EXPECT_EQ(copy.title->created, 1);
    EXPECT_EQ(label.created, 1);
}

TEST_F(InstantiatingTest, CopiesAutomaticallyAddedComponentsOnce)
{
    auto& object = scene.Add("framed");
    object.Add<LabelMaker>();
    object.Find<Label>()->text = "brought along";
    object.Add<Label>().text = "added";
    auto& copy = Instantiate(*static_cast<Label*>(object.Components()[2].get()));
    EXPECT_EQ(copy.text, "added");
    EXPECT_EQ(copy.GetObject().Find<Label>()->text, "brought along");
    // LabelMaker, its own Label and the added one. Had the copy's OnAdded brought a further Label,
    // there would be 4.
    EXPECT_EQ(copy.GetObject().Components().size(), 3u);
}

TEST_F(InstantiatingTest, WorksBelowTheOriginalAndWithoutAParent)
{
    auto& original = scene.Add("branch");
    original.AddChild("leaf");
    // The parent is the original itself, so the new copy must not be copied in turn: its one child
    // is the leaf.
    auto& inner = Instantiate(original, &original);
    EXPECT_EQ(inner.Path(), "branch/branch");
    EXPECT_EQ(inner.Children().size(), 1u);
    EXPECT_EQ(&Instantiate(original).GetScene(), &scene);
}

}  // namespace
