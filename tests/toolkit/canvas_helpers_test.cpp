/*
 * Checks the canvas helpers: a grid that wraps its rows, scrolling to an item, a pool of elements,
 * waits for clicks, and rectangles seen by a camera. The fixture sets the screen size, on which
 * the camera's width depends, and makes a root canvas below which most tests hang their
 * rectangles. The fixture for lists adds a scroll view with content and one item, and measures how
 * far it is scrolled.
 */
#include "engine/canvas/canvas.h"
#include "engine/canvas/graphics/image.h"
#include "engine/canvas/layout/layout_element.h"
#include "engine/window/screen.h"
#include "tests/support/module_test.h"
#include "toolkit/canvas/button_controller.h"
#include "toolkit/canvas/button_waits.h"
#include "toolkit/canvas/flexible_grid_layout_group.h"
#include "toolkit/canvas/rectangles.h"
#include "toolkit/canvas/scrolling.h"
#include "toolkit/canvas/ui_poolable_elements.h"

#include <fmt/format.h>

using namespace Tarnwick;
using namespace Engine;

namespace {

struct CanvasHelpersTest : ModuleTest {
    CanvasHelpersTest()
    {
        world.screen.Resize({1000, 2000});
        root.Add<Canvas>();
    }
    static RectTransform& AddRect(Object& parent, Vector2 size)
    {
        auto& rect = RectTransform::Of(parent.AddChild("rect"));
        rect.SetSize(size);
        return rect;
    }
    Object& root = scene.Add("canvas");
};

TEST_F(CanvasHelpersTest, RowsAreFilledOneAfterTheOther)
{
    struct Case {
        Alignment alignment;
        std::vector<Vector2> sizes;
        std::string places;  // of the upper left corners
        float height;
    };
    // The group is 300 by 400 with gaps of 10 and 5, so two items of 100 fit in a row (210) and a
    // third does not (320). The first row is as high as its highest item, 60, so the second starts
    // at 65 and the total is 60 + 5 + 50 = 115. In the middle, the rows start at (400 - 115) / 2 =
    // 142.5, and the item of 40 is centred in its row at 152.5.
    for (auto& [alignment, sizes, places, height] : std::initializer_list<Case>{
             {Alignment::UpperLeft, {{100, 40}, {100, 60}, {100, 50}}, "0,0 110,0 0,65 ", 115},
             {Alignment::UpperRight, {{100, 40}, {100, 60}, {100, 50}}, "90,0 200,0 200,65 ", 115},
             {Alignment::MiddleCenter, {{100, 40}, {100, 60}, {100, 50}}, "45,152.5 155,142.5 100,207.5 ", 115},
             {Alignment::LowerLeft, {{100, 40}, {100, 60}, {100, 50}}, "0,295 0,340 110,350 ", 105},  // the upper row is the short one
             {Alignment::UpperLeft, {{100, 40}, {900, 40}, {100, 40}}, "0,0 0,45 0,90 ", 130},
             {Alignment::UpperLeft, {}, "", 0},
         }) {
        auto& group = AddRect(root, {300, 400}).GetObject().Add<FlexibleGridLayoutGroup>();
        SetField(group, "SpacingX", 10.0f);
        SetField(group, "SpacingY", 5.0f);
        group.SetAlignment(alignment);
        for (auto size : sizes) AddRect(group.GetObject(), size);
        // Arranges at once, so the places can be read without a step.
        ArrangeNow(group.GetRect());
        std::string placed;
        for (auto& child : group.GetObject().Children()) {
            auto& rect = *child->GetTransform().Rect();
            // The item of 900 has to be narrowed to the width of the group.
            EXPECT_LE(rect.Size().x, 300);
            auto corner = Vector2(rect.GetTransform().LocalPosition()) + rect.Area().Min() - group.GetRect().Area().Min();
            // The corner is the lower left one and y grows upwards, so this turns it into a
            // distance from the top: with y 340 and height 60 it is 400 - 340 - 60 = 0.
            placed += fmt::format("{},{} ", corner.x, 400 - corner.y - rect.Size().y);
        }
        EXPECT_EQ(placed, places);
        EXPECT_EQ(WantedSizes(group.GetRect(), Axis::Vertical).preferred, height);
    }
}

struct ListsTest : CanvasHelpersTest {
    ListsTest()
    {
        scroll.SetContent(content);
        content.SetAnchors({0, 1}, {1, 1});
        content.SetSize({300, 1000});
        item.SetSize({300, 100});
        PlaceItem(500);
        scroll.SetNormalizedPosition({0, 1});
    }
    // Measured between the centres: in content of 1000, an item of 100 at depth 500 has its centre
    // at 550, which is 50 below the middle, so y is -50. The 450 holds for these two sizes only.
    void PlaceItem(float depth) { item.SetAnchoredPosition({0, 450 - depth}); }  // of its upper edge
    // The normalized position is 1 at the top, and 400 is the height of the view. With content of
    // 1000, a position of 0.5 means scrolled by 300.
    float Top() const { return (1 - scroll.NormalizedPosition().y) * (content.Size().y - 400); }

    // The order of these members matters, as each is created below the one before.
    ScrollView& scroll = AddRect(root, {300, 400}).GetObject().Add<ScrollView>();
    RectTransform& content = AddRect(scroll.GetObject(), {300, 1000});
    RectTransform& item = AddRect(content.GetObject(), {300, 100});
};

TEST_F(ListsTest, ScrollToAnItem)
{
    SetScrollTo(scroll, item);
    EXPECT_NEAR(Top(), 500, 0.1);
    SetScrollTo(scroll, item, 120);
    // The extra 120 stays free above the item: 500 - 120.
    EXPECT_NEAR(Top(), 380, 0.1);
    SetScrollToMiddle(scroll, item);
    // The item's centre is at 550 and half the view is 200, which gives 350.
    EXPECT_NEAR(Top(), 350, 0.1);
    PlaceItem(850);
    SetScrollTo(scroll, item);
    // Content of 1000 in a view of 400 can scroll by 600 at most, so 850 is out of reach.
    EXPECT_NEAR(Top(), 600, 0.1);
    ScrollToTop(scroll);
    auto moved = SetScrollToAsync(scroll, item, 1, {});
    // Half of the one second has passed, so the list must be on its way but not there.
    Step(5, 0.1);
    EXPECT_GT(Top(), 100);
    EXPECT_LT(Top(), 500);
    Step(7, 0.1);
    EXPECT_TRUE(moved.IsCompleted());
    EXPECT_NEAR(Top(), 600, 0.1);

    content.SetSize(Axis::Vertical, 200);  // shorter than what is visible
    SetScrollTo(scroll, item);
    // Top() has no range to measure here, as 200 - 400 is negative, so corners are compared
    // instead.
    EXPECT_NEAR(content.WorldCorners()[1].y, scroll.Viewport()->WorldCorners()[1].y, 0.1);
}

TEST_F(CanvasHelpersTest, ElementsAreUsedAgain)
{
    auto& original = AddRect(scene.AddInactive("templates"), {10, 10}).GetObject().Add<Image>();
    UiPoolableElements<Image> pool(original, root, 1);
    ASSERT_EQ(root.Children().size(), 1);
    EXPECT_FALSE(root.Children().front()->IsActive());
    auto& first = pool.GetInstance();
    auto& second = pool.GetInstance(SiblingPlace::First);
    EXPECT_EQ(second.GetObject().SiblingIndex(), 0);
    EXPECT_TRUE(second.IsActive());
    pool.Despawn(first);
    // A second return of the same element must only complain. If the pool took it twice, two
    // callers could share it.
    pool.Despawn(first);
    EXPECT_THAT(complaints, testing::ElementsAre("Trying to despawn not used element. Returning"));
    EXPECT_EQ(&pool.GetInstance(), &first);
    // Destroyed without telling the pool, so Reset has to leave it out and the next instance is
    // the other one.
    first.GetObject().Destroy();
    pool.Reset();
    EXPECT_TRUE(pool.UsedElements().empty());
    EXPECT_EQ(&pool.GetInstance(), &second);
}

TEST_F(CanvasHelpersTest, AFlowWaitsForAClick)
{
    auto& button = AddRect(root, {100, 100}).GetObject().Add<Button>();
    CancellationSource cancellation;
    {
        auto clicked = WaitForClick(button, {}), cancelled = WaitForClick(button, cancellation.Token());
        Step();
        EXPECT_FALSE(clicked.IsCompleted());
        cancellation.Cancel();
        Step();
        EXPECT_TRUE(cancelled.IsCompleted());
        button.clicked.Raise();
        Step();
        EXPECT_TRUE(clicked.IsCompleted());
        // Still waiting when the block ends, so destroying the task has to take its listener off
        // the button.
        clicked = WaitForClick(button, {});
    }
    EXPECT_FALSE(button.clicked.IsHeard());
}

TEST_F(CanvasHelpersTest, AnIncompleteButtonReportsTheMissingPart)
{
    auto& object = root.AddInactiveChild("buy");
    object.Add<ButtonController>();
    object.SetActive(true);
    EXPECT_THAT(complaints, testing::ElementsAre("canvas/buy has no Engine.Button"));
}

TEST_F(CanvasHelpersTest, CamerasSeeCorners)
{
    auto& camera = scene.Add("camera").Add<Camera>();
    camera.projection = Projection::Orthographic;
    // The screen is half as wide as it is high, so the view is 20 high and x runs from -5 to 5.
    // The sign is 4 wide: at 4 it spans 2 to 6 and shows two corners, at 9 it spans 7 to 11 and
    // shows none.
    camera.orthographicSize = 10;  // 10 units wide
    camera.GetTransform().SetPosition({0, 0, -10});
    auto& rect = RectTransform::Of(scene.Add("sign"));
    rect.SetSize({4, 2});
    for (auto [x, corners] : {std::pair(0, 4), {4, 2}, {9, 0}}) {
        rect.GetTransform().SetPosition({x, 0, 0});
        EXPECT_EQ(CountCornersVisibleFrom(rect, camera), corners) << x;
    }
    EXPECT_EQ(GetWorldRect(rect), (Rect{7, -1, 4, 2}));
    EXPECT_EQ(GetMaxWorldSize(rect), 2);
}

}  // namespace
