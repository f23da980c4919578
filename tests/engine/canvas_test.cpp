/*
 * Checks the canvas system from the geometry of rectangles up to finished quads. Most tests build
 * a small tree below one canvas that fills a screen of 1000 by 2000, change it or touch it, run
 * frames and then read sizes, hits, events or the composed sheet. Layout, input and composing
 * happen in a frame, so a test must step before it reads their results, unless it calls
 * ArrangeNow. The last tests need no such tree: one compares drawn pixels, two look at bare quads.
 */
#include "engine/canvas/canvas.h"
#include "engine/canvas/canvas_group.h"
#include "engine/canvas/canvas_scaler.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/controls/scroll_view.h"
#include "engine/canvas/controls/slider.h"
#include "engine/canvas/controls/text_field.h"
#include "engine/canvas/controls/toggle.h"
#include "engine/canvas/drawing/quad.h"
#include "engine/canvas/graphics/image.h"
#include "engine/canvas/graphics/particle_image.h"
#include "engine/canvas/graphics/text.h"
#include "engine/canvas/layout/grid.h"
#include "engine/canvas/layout/layout_element.h"
#include "engine/canvas/layout/line_layout.h"
#include "engine/canvas/layout/safe_area.h"
#include "engine/canvas/layout/scale_fitter.h"
#include "engine/canvas/layout/size_fitter.h"
#include "engine/canvas/mask.h"
#include "engine/canvas/words.h"
#include "engine/graphics/camera.h"
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/flat/particles.h"
#include "engine/objects/component.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/object_reader.h"
#include "engine/window/input.h"
#include "engine/window/screen.h"
#include "tests/support/drawing.h"
#include "tests/support/set_field.h"

#include <fmt/format.h>

using namespace Engine;

namespace {

// The canvas has its origin in the middle of the screen, so an unmoved child lies around (500,
// 1000), where most taps go. The members are made in their order, the scene before the root it
// holds, and both before the constructor adds the canvas.
struct Canvas2dTest : WorldTest {
    Canvas2dTest()
    {
        world.screen.Resize({1000, 2000});
        root.Add<Canvas>();
    }
    RectTransform& AddRect(Object& parent, Vector2 size = Vector2(100))
    {
        auto& rect = RectTransform::Of(parent.AddChild("rect"));
        rect.SetSize(size);
        return rect;
    }
    // Reports the pointer and lets the game see it.
    void Touch(Vector2 position, bool isHeld)
    {
        world.input.Report(0, position, isHeld);
        Step();
    }
    void Tap(Vector2 position)
    {
        Touch(position, true);
        Touch(position, false);
    }
    // Writes each child as "x,y WxH|", measured from the upper left corner of the group. Positions
    // count upwards, so y is turned over: in a group 100 high, a child 30 high whose lower edge is
    // at 50 stands at 100 - 50 - 30 = 20. Inactive children are written too, and each child must
    // have a rectangle.
    static std::string Places(const LayoutGroup& group)
    {
        std::string places;
        auto area = group.GetRect().Area();
        for (auto& child : group.GetObject().Children()) {
            auto& rect = *child->GetTransform().Rect();
            auto corner = Vector2(rect.GetTransform().LocalPosition()) + rect.Area().Min() - area.Min();
            places += fmt::format("{},{} {}x{}|", corner.x, area.height - corner.y - rect.Size().y, rect.Size().x, rect.Size().y);
        }
        return places;
    }
    Scene scene{"Test"};
    Object& root = scene.Add("canvas");
};

TEST_F(Canvas2dTest, RectanglesFollowTheirParents)
{
    struct Case {
        Vector2 anchorMin, anchorMax, pivot, position, sizeDelta;
        Rect area;
        Vector2 place;
    };
    auto& parent = AddRect(root, {400, 200});
    // The area lies around the rectangle's own pivot, the place is that pivot seen from the middle
    // of the parent. In the last case the anchors span half of 400, and 10 more makes 210. The
    // pivot is at the right, so it starts from the right anchor, at 300 - 200 = 100, and the
    // position adds 3.
    for (auto& [anchorMin, anchorMax, pivot, position, sizeDelta, area, place] : std::initializer_list<Case>{
             {{0, 0}, {0, 0}, {0, 0}, {10, 20}, {50, 60}, {0, 0, 50, 60}, {-190, -80}},
             {{1, 1}, {1, 1}, {0.5f, 1}, {0, -5}, {50, 60}, {-25, -60, 50, 60}, {200, 95}},
             {{0, 0}, {1, 1}, {0.5f, 0.5f}, {0, 0}, {-20, -40}, {-190, -80, 380, 160}, {0, 0}},
             {{0.25f, 0}, {0.75f, 0}, {1, 0}, {3, 0}, {10, 30}, {-210, 0, 210, 30}, {103, -100}},
         }) {
        auto& rect = AddRect(parent.GetObject());
        // An inactive rectangle must give the same numbers, as its geometry doesn't wait for a
        // frame.
        rect.GetObject().SetActive(false);
        rect.SetAnchors(anchorMin, anchorMax);
        rect.SetPivot(pivot);
        rect.SetAnchoredPosition(position);
        rect.SetSizeDelta(sizeDelta);
        EXPECT_EQ(rect.Area(), area);
        EXPECT_EQ(Vector2(rect.GetTransform().LocalPosition()), place);
        // Writing back the offsets just read must change nothing, whatever the anchors and the
        // pivot are.
        auto offsets = std::pair(rect.OffsetMin(), rect.OffsetMax());
        rect.SetOffsets(offsets.first, offsets.second);
        EXPECT_EQ(rect.Area(), area);
        // Moving the transform directly must show in the anchored position, or the next layout
        // would undo the move.
        rect.GetTransform().SetLocalPosition(Vector3(place + Vector2(7, 0), 0));
        EXPECT_EQ(rect.AnchoredPosition(), position + Vector2(7, 0));
    }

    auto& child = AddRect(parent.GetObject());
    // The margins are left and bottom, then right and top: 1000 - 10 - 30 = 960 and 500 - 20 - 40
    // = 440. SetSize later keeps the stretched anchors and changes only the difference to the
    // parent.
    child.Fill({10, 20}, {30, 40});
    parent.SetSize({1000, 500});
    EXPECT_EQ(child.Size(), Vector2(960, 440));
    child.SetSize({100, 50});
    EXPECT_EQ(child.Size(), Vector2(100, 50));
    EXPECT_EQ(child.AnchorMax(), Vector2(1));
    // Without a parent there is nothing to stretch over, so the difference alone is the size.
    child.GetObject().SetParent(nullptr, Placement::KeepLocal);
    EXPECT_EQ(child.Size(), child.SizeDelta());
}

TEST_F(Canvas2dTest, RectanglesAreWrittenShort)
{
    AddCanvasWords();
    struct Case {
        std::string_view written;
        Rect inParent;  // from its lower left corner
    };
    // What isn't written is filled in for each direction by itself. With an edge but no size it
    // stretches to the other side, as in 1000 - 10 - 20 = 970. With a size but no edge it is
    // centered, as in 500 + 20 - 150 = 370. The last case shows that a pivot doesn't shift the
    // edges: 1000 + 8 - 46 = 962.
    for (auto& [written, expected] : std::initializer_list<Case>{
             {"fill", {0, 0, 1000, 2000}},
             {"{ left: 40, top: 220, width: 560, height: 190 }", {40, 1590, 560, 190}},
             {"{ top: 30, height: 90 }", {0, 1880, 1000, 90}},
             {"{ left: 10, right: 20, bottom: 30 }", {10, 30, 970, 1970}},
             {"{ width: 300, x: 20, height: 100 }", {370, 950, 300, 100}},
             {"{ right: -8, top: -8, width: 46, height: 46, pivot: [0, 1] }", {962, 1962, 46, 46}},
         }) {
        // The doubled braces come out of the format as a single pair, an Image without fields.
        auto document = ParseYaml(fmt::format("object: Original\nImage: {{}}\nrect: {}", written), "test.yaml");
        Scene templates("templates", Opening::Later);
        ObjectReader reader("test.yaml", templates);
        auto& original = reader.AddObject(document);
        reader.ReadFields();
        // The copy goes below the canvas because its edges are measured from its parent. The
        // fields must have been read before that, or it would copy an unfinished original.
        auto& copy = Instantiate(original, &root);
        EXPECT_EQ(copy.Components().size(), 2u) << "a picture and one rectangle";
        auto& rect = *copy.GetTransform().Rect();
        auto area = rect.Area();
        // Half the size of the canvas moves the origin from its middle to its lower left corner,
        // from which the expected rectangles are measured.
        auto corner = Vector2(rect.GetTransform().LocalPosition()) + area.Min() + Vector2(500, 1000);
        EXPECT_EQ(Rect(corner.x, corner.y, area.width, area.height), expected) << written;
    }
}

TEST_F(Canvas2dTest, FitTheViewOfTheirCamera)
{
    auto& camera = scene.Add("camera").Add<Camera>();
    camera.projection = Projection::Orthographic;
    camera.GetTransform().SetPosition({3, 4, 5});
    camera.GetTransform().SetRotation(FromEuler({0, 90, 0}));
    auto& canvas = *root.Find<Canvas>();
    canvas.SetRenderMode(RenderMode::Camera);
    canvas.SetCamera(camera, 2);
    // Turned by 90 degrees the camera looks along x, so the canvas stands at 3 + 2 = 5. It is 10
    // high and, on a screen half as wide as high, 5 wide: the lower left corner is at 4 - 5 = -1
    // and 5 + 2.5 = 7.5.
    auto corners = root.GetTransform().Rect()->WorldCorners();
    EXPECT_LT(glm::length(corners[0] - Vector3(5, -1, 7.5f)), 1e-3f) << "ten high, two in front of the camera";
    auto& image = root.AddChild("image").Add<Image>();
    image.GetRect().SetSize({100, 100});
    // The image reaches 50 to each side of the middle of the screen, so 30 is within it and 60 is
    // not, wherever the canvas stands in the world.
    EXPECT_EQ(world.canvases.HitsAt({530, 1030}).size(), 1u);
    EXPECT_EQ(world.canvases.HitsAt({560, 1030}).size(), 0u);
    EXPECT_LT(glm::length(image.GetRect().FromScreen({530, 1010}) - Vector2(30, 10)), 0.1f);
}

TEST_F(Canvas2dTest, FitTheScreenAsTheirScalerSays)
{
    struct Case {
        ScreenMatch mode;
        float match;
        Vector2 size;
    };
    EXPECT_EQ(root.GetTransform().Rect()->Size(), Vector2(1000, 2000));
    // The screen is 2 times as wide and 4 times as high as the reference. A match of 0 takes the
    // factor of the width and 1 that of the height; Expand takes the smaller and Shrink the
    // larger. A factor of 2 leaves 500 by 1000 units, one of 4 leaves 250 by 500.
    for (auto& [mode, match, size] : std::initializer_list<Case>{{ScreenMatch::WidthOrHeight, 0, {500, 1000}},
                                                                 {ScreenMatch::WidthOrHeight, 1, {250, 500}},
                                                                 {ScreenMatch::Expand, 0, {500, 1000}},
                                                                 {ScreenMatch::Shrink, 0, {250, 500}}}) {
        // The scaler of the case before has to go first, so that just one decides the size.
        if (auto* old = root.Find<CanvasScaler>()) old->Destroy();
        auto& scaler = root.Add<CanvasScaler>();
        scaler.referenceResolution = {500, 500};
        scaler.screenMatch = mode;
        scaler.match = match;
        Step();
        auto& rect = *root.GetTransform().Rect();
        EXPECT_EQ(rect.Size(), size);
        // However many units the canvas has, its corners must still meet the edges of the screen.
        EXPECT_NEAR(rect.WorldCorners()[2].y, 2000, 0.1f);
        EXPECT_NEAR(rect.WorldCorners()[0].x, 0, 0.1f);
    }
}

TEST_F(Canvas2dTest, LinesAndGridsPlaceTheirChildren)
{
    // Adds children of the given sizes and a hidden one that must take no room. The hidden one
    // leaves the group before the places are written, because Places would list it as well.
    auto fill = [&](LayoutGroup& group, std::initializer_list<Vector2> sizes) -> std::string {
        for (auto size : sizes) AddRect(group.GetObject(), size);
        auto& hidden = AddRect(group.GetObject());
        hidden.GetObject().SetActive(false);
        ArrangeNow(group.GetRect());
        hidden.GetObject().SetParent(nullptr);
        return Places(group);
    };
    auto& window = root.AddChild("window");
    window.SetActive(false);  // content is laid out before it is shown

    auto& row = AddRect(window, {300, 100}).GetObject().Add<Row>();
    SetField(row, "spacing", 10.0f);
    SetField(row, "padding", Padding{5, 5, 20, 0});
    // The padding is left, right, top, bottom. The first child starts at 5 and the second at 5 +
    // 50 + 10 = 65. Aligned to the lower right, the second ends at 300 - 5 = 295 and so starts at
    // 235.
    EXPECT_EQ(fill(row, {{50, 30}, {60, 40}}), "5,20 50x30|65,20 60x40|");
    row.SetAlignment(Alignment::LowerRight);
    ArrangeNow(row.GetRect());
    EXPECT_EQ(Places(row), "175,70 50x30|235,60 60x40|");
    // The first child keeps the place it had, as the row no longer touches it. The second grows to
    // 100 and, alone at the right, starts at 295 - 100 = 195.
    row.GetObject().Children()[0]->Add<LayoutElement>().SetIgnoresLayout(true);
    SetField(row.GetObject().Children()[1]->Add<LayoutElement>(), "preferredWidth", 100.0f);
    ArrangeNow(row.GetRect());
    EXPECT_EQ(Places(row), "175,70 50x30|195,60 100x40|");

    auto& column = AddRect(window, {300, 200}).GetObject().Add<Column>();
    EXPECT_EQ(fill(column, {{50, 30}, {60, 40}}), "0,0 50x30|0,30 60x40|");

    auto& grid = AddRect(window, {250, 300}).GetObject().Add<Grid>();
    SetField(grid, "cellSize", Vector2(100, 50));
    SetField(grid, "spacing", Vector2(10, 20));
    // Two cells and their gap take 210 of 250 and a third would need 320, so it goes to the next
    // line, at 50 + 20 = 70. The children's own size of 1 by 1 is replaced by that of the cell.
    EXPECT_EQ(fill(grid, {{1, 1}, {1, 1}, {1, 1}}), "0,0 100x50|110,0 100x50|0,70 100x50|");
    // The last line is centered within the 210 of a full one, not within the grid: (210 - 100) / 2
    // = 55.
    SetField(grid, "centersLastRow", true);
    ArrangeNow(grid.GetRect());
    EXPECT_EQ(Places(grid), "0,0 100x50|110,0 100x50|55,70 100x50|");

    auto& first = AddRect(window, {250, 300}).GetObject().Add<Grid>();
    SetField(first, "cellSize", Vector2(100, 50));
    SetField(first, "spacing", Vector2(10, 20));
    first.SetAlignment(Alignment::UpperCenter);
    // A single cell is placed as if its line were full: (250 - 210) / 2 = 20. Centered by itself
    // it would stand at 75 and jump when the next one comes.
    EXPECT_EQ(fill(first, {{1, 1}}), "20,0 100x50|") << "where it stays when another one comes";
}

TEST_F(Canvas2dTest, LayoutsFollowTheirContentByTheEndOfTheFrame)
{
    auto& column = root.AddChild("column").Add<Column>();
    auto& fitter = column.GetObject().Add<SizeFitter>();
    SetField(fitter, "width", true);
    SetField(fitter, "height", true);
    auto& text = column.GetObject().AddChild("text").Add<Text>();
    text.SetText("short");
    Step();
    float narrow = column.GetRect().Size().x;
    EXPECT_NEAR(narrow, text.PreferredWidth(), 0.01f);
    text.SetText("not so short");
    SetField(text, "size", 80.0f);
    // The text answers with its new width at once, but the column around it follows only in the
    // next frame.
    EXPECT_GT(text.PreferredWidth(), 2 * narrow) << "measured in the same call";
    Step();
    EXPECT_NEAR(column.GetRect().Size().x, text.PreferredWidth(), 0.01f);
    EXPECT_NEAR(column.GetRect().Size().y, text.PreferredHeight(), 0.01f);

    auto& row = AddRect(column.GetObject(), {10, 30});
    // This frame takes in the new row at its first size, so that the next one shows whether a mere
    // change of size is noticed too.
    Step();
    row.SetSize({10, 90});
    Step();
    EXPECT_NEAR(column.GetRect().Size().y, text.PreferredHeight() + 90, 0.01f);
}

TEST_F(Canvas2dTest, LayoutsFollowTheSizeOfTheWindow)
{
    // Two rectangles that only fill their parents lie between the canvas and the row. The new
    // width has to pass through both before the row can move its child from 1000 - 100 to 1500 -
    // 100.
    auto& bar = AddRect(root);
    bar.Fill();
    auto& buttons = AddRect(bar.GetObject());
    buttons.Fill();
    auto& row = buttons.GetObject().Add<Row>();
    row.SetAlignment(Alignment::UpperRight);
    AddRect(row.GetObject());
    Step();
    EXPECT_EQ(Places(row), "900,0 100x100|");
    world.screen.Resize({1500, 2000});
    Step();
    EXPECT_EQ(Places(row), "1400,0 100x100|");
}

TEST_F(Canvas2dTest, FewThingsAreShownLargerThanMany)
{
    auto& column = root.AddChild("column").Add<Column>();
    auto& fitter = column.GetObject().Add<ScaleFitter>();
    SetField(fitter, "room", Vector2(300));
    SetField(fitter, "largest", 2.0f);
    // Each call adds a child, so the heights add up to 100, 200 and 600 in a room of 300. That
    // gives factors of 3, cut to 2, then 1.5 and 0.5. The width of 100 would allow 3 and never
    // decides.
    auto scaleWith = [&](float height) {
        AddRect(column.GetObject(), {100, height});
        Step();
        return column.GetTransform().LocalScale().x;
    };
    EXPECT_FLOAT_EQ(scaleWith(100), 2) << "its largest";
    EXPECT_FLOAT_EQ(scaleWith(100), 1.5f);
    EXPECT_FLOAT_EQ(scaleWith(400), 0.5f);
}

TEST_F(Canvas2dTest, TouchesMeetWhatIsSeen)
{
    auto add = [&](Object& parent, int layer) -> Object& {
        auto& image = parent.AddChild(std::to_string(layer)).Add<Image>();
        image.GetRect().SetSize({200, 200});
        image.GetObject().SetLayer(layer);
        return image.GetObject();
    };
    // Writes the layers of all that is hit, the topmost first, so the order of the digits is the
    // order in which things lie upon each other.
    auto hits = [&](Vector2 point) {
        std::string layers;
        for (auto& hit : world.canvases.HitsAt(point)) layers += std::to_string(hit.layer);
        return layers;
    };
    auto& low = add(root, 1);
    auto& high = add(root, 2);
    high.GetTransform().Rect()->SetAnchoredPosition({100, 0});
    // The first image covers 400 to 600 and the second 500 to 700, so both are hit at 550. The
    // later sibling lies on top.
    EXPECT_EQ(hits({550, 1000}), "21");
    EXPECT_EQ(hits({450, 1000}), "1");
    EXPECT_EQ(hits({50, 50}), "");
    EXPECT_TRUE(world.canvases.IsOver({450, 1000}, 1));
    EXPECT_FALSE(world.canvases.IsOver({450, 1000}, 2));

    // With a canvas and a sorting order of its own the first image rises above its sibling,
    // although it still comes first in the tree.
    low.Add<Canvas>().SetOverrideSorting(true);
    low.Find<Canvas>()->SetSortingOrder(9);
    EXPECT_EQ(hits({550, 1000}), "12");
    auto& group = low.Add<CanvasGroup>();
    group.SetBlocksTouches(false);
    EXPECT_EQ(hits({550, 1000}), "2");

    auto& outside = add(high, 3);
    // This child reaches from 650 to 850. At 790 it is beyond its parent's edge at 700, where it
    // can be touched until the parent masks it.
    outside.GetTransform().Rect()->SetAnchoredPosition({150, 0});
    EXPECT_EQ(hits({790, 1000}), "3");
    high.Add<Mask>();
    EXPECT_EQ(hits({790, 1000}), "");
}

TEST_F(Canvas2dTest, ButtonsAreClickedUnlessTheirListIsDragged)
{
    auto& view = root.AddChild("list");
    view.Add<Image>().GetRect().Fill();
    auto& content = AddRect(view, {1000, 5000});
    auto& list = view.Add<ScrollView>();
    list.SetContent(content);
    // A normalized height of 1 shows the upper end. The content is 3000 higher than the view, so
    // its middle goes down by half of that, to -1500, and a button 1500 above that middle comes to
    // the middle of the screen.
    list.SetNormalizedPosition({0, 1});
    EXPECT_NEAR(content.AnchoredPosition().y, -1500, 0.1f);

    auto& buttonObject = content.GetObject().AddChild("button");
    buttonObject.Add<Image>().GetRect().SetSize({200, 200});
    auto& button = buttonObject.Add<Button>();
    button.GetRect().SetAnchoredPosition({0, 1500});
    int clicks = 0;
    button.clicked.Join([&clicks] { ++clicks; });

    Touch({500, 1000}, true);
    EXPECT_GT(button.GetRect().Sinking(), 0);
    // A finger that slips by a few pixels still clicks; only a longer way makes it a drag, which
    // lifts the button and takes the click from it.
    Touch({505, 1003}, false);
    EXPECT_EQ(clicks, 1);
    EXPECT_EQ(button.GetRect().Sinking(), 0);

    Touch({500, 1000}, true);
    Touch({500, 1050}, true);
    Touch({500, 1100}, true);
    EXPECT_EQ(button.GetRect().Sinking(), 0);
    Touch({500, 1100}, false);
    EXPECT_EQ(clicks, 1);
    float atRelease = content.AnchoredPosition().y;
    // The content has gone the whole 100 with the finger, from -1500 to about -1400, so the way
    // that was needed to tell a drag from a click isn't lost.
    EXPECT_GT(atRelease, -1401);
    Step(5);
    EXPECT_GT(content.AnchoredPosition().y, atRelease) << "it runs on";
    list.SetNormalizedPosition({0, 0});
    EXPECT_NEAR(list.NormalizedPosition().y, 0, 1e-3f);

    // Brings the button back under the finger, so that only the group can keep this tap from
    // clicking it.
    list.SetNormalizedPosition({0, 1});
    view.Add<CanvasGroup>().SetInteractable(false);
    Tap({500, 1000});
    EXPECT_EQ(clicks, 1);
}

TEST_F(Canvas2dTest, AListPulledBeyondItsEndSpringsBack)
{
    auto& view = root.AddChild("list");
    view.Add<Image>().GetRect().Fill();
    auto& content = AddRect(view, {1000, 3000});
    auto& list = view.Add<ScrollView>();
    list.SetContent(content);
    list.SetNormalizedPosition({0, 1});
    Touch({500, 1500}, true);
    for (float y = 1500; y > 500; y -= 50) Touch({500, y}, true);
    // The content rests at -500, half of the 1000 it is higher than the view. Following the finger
    // fully for 950 would take it to -1450; beyond its end it must lag behind, yet still give way.
    EXPECT_LT(content.AnchoredPosition().y, -600);
    EXPECT_GT(content.AnchoredPosition().y, -1200);
    Touch({500, 500}, false);
    Step(120);
    EXPECT_NEAR(content.AnchoredPosition().y, -500, 0.1f);
}

TEST_F(Canvas2dTest, AListObeysTheFinger)
{
    auto& view = root.AddChild("list");
    view.Add<Image>().GetRect().Fill();
    auto& content = AddRect(view, {1000, 50000});
    auto& list = view.Add<ScrollView>();
    list.SetContent(content);
    auto& row = content.GetObject().AddChild("row");
    // The button fills the whole content, so every touch lands on it wherever the list has run to.
    // The clicks then tell whether a touch was taken as a tap or as a drag.
    row.Add<Image>().GetRect().Fill();
    int clicks = 0;
    row.Add<Button>().clicked.Join([&clicks] { ++clicks; });
    auto place = [&] { return content.AnchoredPosition().y; };
    auto drag = [&] {
        for (float y = 600; y <= 1000; y += 50) Touch({500, y}, true);
    };

    drag();
    // Holding still for these frames lets the speed of the drag die away, so the release has
    // nothing left to run on with.
    for (int frames = 0; frames < 60; ++frames) Touch({500, 1000}, true);
    Touch({500, 1000}, false);
    float before = place();
    Step(30);
    EXPECT_NEAR(place(), before, 1) << "it stays where the finger rested";

    drag();
    Touch({500, 1000}, false);
    Step(3);
    // The drag itself covers 400, from 600 to 1000. Anything more is the list running on after the
    // release.
    EXPECT_GT(place(), before + 400) << "it runs on";
    // This touch catches the running list. It must neither move it nor click, while the same tap
    // on a resting list right after it does click.
    Touch({500, 1000}, true);
    before = place();
    Step(5);
    Touch({500, 1000}, false);
    Step(5);
    EXPECT_EQ(place(), before);
    EXPECT_EQ(clicks, 0) << "that was to stop it";
    Tap({500, 1000});
    EXPECT_EQ(clicks, 1);

    list.SetEnabled(false);
    before = place();
    drag();
    Touch({500, 1000}, false);
    // A list that is switched off no longer claims the drag, so the finger goes down and up on the
    // same button, and that is a click.
    EXPECT_EQ(place(), before) << "it is held";
    EXPECT_EQ(clicks, 2) << "so that was a tap";
}

TEST_F(Canvas2dTest, AButtonComesUpWhileTheFingerIsElsewhere)
{
    auto& object = root.AddChild("group").AddChild("button");
    object.Add<Image>().GetRect().SetSize({200, 200});
    auto& button = object.Add<Button>();
    // The object called "group" was given no rectangle here. One must have come with the image
    // below it, or the chain up to the canvas would be broken.
    EXPECT_NE(object.GetTransform().Rect()->RootCanvas(), nullptr) << "its group fills the canvas";
    auto isPressed = [&](Vector2 finger) {
        Touch(finger, true);
        return button.GetRect().Sinking() > 0;
    };
    EXPECT_TRUE(isPressed({500, 1000}));
    // The button ends at 600, so 800 is beside it. It comes up without forgetting the press and
    // sinks again when the finger returns.
    EXPECT_FALSE(isPressed({800, 1000}));
    EXPECT_TRUE(isPressed({500, 1000}));
    Touch({500, 1000}, false);
    EXPECT_EQ(button.GetRect().Sinking(), 0);

    int clicks = 0;
    button.clicked.Join([&] { ++clicks; });
    Touch({500, 1000}, true);
    // Switching it off ends the press, so the later release belongs to no press and must not
    // click, even though the button is back under the finger.
    object.SetActive(false);
    object.SetActive(true);  // a list that is filled anew
    Touch({500, 1000}, false);
    EXPECT_EQ(clicks, 0);
    Tap({500, 1000});
    EXPECT_EQ(clicks, 1);
}

TEST_F(Canvas2dTest, SlidersAndTogglesTellTheirChanges)
{
    auto& sliderObject = root.AddChild("slider");
    sliderObject.Add<Image>().GetRect().SetSize({400, 50});
    auto& slider = sliderObject.Add<Slider>();
    slider.SetMaximum(10);
    std::string told;
    slider.changed.Join([&told](float value) { told += fmt::format("{:.1f} ", value); });
    Touch({400, 1000}, true);
    Touch({600, 1000}, true);
    Touch({900, 1000}, true);
    Touch({900, 1000}, false);
    // The slider reaches from 300 to 700, so 400 is a quarter of the way and gives 2.5 of 10. The
    // finger at 900 is held to the maximum, and the release in the same place tells nothing.
    EXPECT_EQ(told, "2.5 7.5 10.0 ");

    // Both controls lie in the middle of the screen, so the slider has to be gone before the
    // toggle is tapped.
    sliderObject.SetActive(false);
    auto& toggleObject = root.AddChild("toggle");
    toggleObject.Add<Image>();
    auto& toggle = toggleObject.Add<Toggle>();
    toggle.changed.Join([&told](bool isOn) { told += isOn ? "on " : "off "; });
    Tap({500, 1000});
    // It is on already, so nothing may be told; the next tap must then report "off".
    toggle.SetOn(true);
    Tap({500, 1000});
    EXPECT_EQ(told, "2.5 7.5 10.0 on off ");
}

TEST_F(Canvas2dTest, TextFieldsTakeKeysUntilTheyAreLeft)
{
    auto& object = root.AddChild("field");
    object.Add<Image>().GetRect().SetSize({400, 100});
    auto& field = object.Add<TextField>();
    SetField(field, "characterLimit", 4);
    std::string told;
    field.changed.Join([&told](const std::string& text) { told += text + ' '; });
    field.ended.Join([&told](const std::string& text) { told += "end:" + text; });
    // Runs a frame after each stroke, so here the field meets every stroke by itself, not several
    // at once.
    auto type = [&](Stroke stroke) {
        world.input.Report(std::move(stroke));
        Step();
    };
    type({{}, "x"});
    EXPECT_EQ(field.GetText(), "");
    Tap({500, 1000});
    type({{}, "né"});
    type({Key::Left, ""});
    type({{}, "<b>"});
    type({Key::Backspace, ""});
    EXPECT_EQ(field.GetText(), "n<é") << "what is typed is cut to the limit";
    Tap({10, 10});
    EXPECT_FALSE(field.IsFocused());
    EXPECT_TRUE(told.ends_with("end:" + field.GetText())) << told;
    // This tap gives the field the focus again, so the next stroke is refused because it is
    // disabled and not because it was left.
    Tap({500, 1000});
    field.SetInteractable(false);  // a popup lies over it
    type({{}, "x"});
    EXPECT_EQ(field.GetText(), "n<é");
}

TEST_F(Canvas2dTest, ShowSpritesWithASizeAsAWhole)
{
    SetNamedSprites(
        {{"Ball", {.layers = {{.radius = 10, .softness = 5, .left = 50}, {.right = 50, .turn = 90, .emoji = "⚽"}}, .size = {100, 100}}}});
    auto& image = root.AddChild("image").Add<Image>();
    image.GetRect().SetSize({400, 200});
    image.SetSprite(Sprite::Find("Ball"));
    auto& pieces = image.Pieces(1);
    ASSERT_EQ(pieces.size(), 2u);
    auto middle = [&](int piece) { return Vector2(pieces[piece][0].position + pieces[piece][2].position) / 2.0f; };
    // The sprite is 100 square and fits twice into a height of 200, so all its measures double:
    // the inset of 50 becomes 100, the radius 20 and the softness 10. The first layer keeps the
    // right half, from 0 to 100, with its middle at 50.
    EXPECT_LT(glm::distance(middle(0), Vector2(50, 0)), 1.5f) << "a square of 200 in the middle, and of that the right half";
    EXPECT_EQ(pieces[0][0].halfSize, Vector2(50, 100));
    EXPECT_EQ(pieces[0][0].radius, 20);
    EXPECT_EQ(pieces[0][0].softness, 10);
    EXPECT_LT(glm::distance(middle(1), Vector2(-50, 0)), 3.0f);
    EXPECT_NEAR(pieces[1][0].position.y, pieces[1][1].position.y, 1e-3f) << "its left edge has become the lower one";
    // The named sprites outlive the test, so they are emptied lest another test find them.
    SetNamedSprites({});
}

TEST_F(Canvas2dTest, ShowParticlesInTheirObjectsSpace)
{
    SetNamedSprites({{"Paper", {.layers = {{.left = 10}}}}});
    root.GetTransform().SetLocalScale(Vector3(0.5f));
    auto& image = root.AddChild("burst").Add<ParticleImage>();
    auto& particles = image.GetObject().Add<Particles>();
    particles.rate = 0;
    particles.lifetime = {1, 1};
    // One sheet of 40 rises by 40 a second. After half of its life it is at 20, and its size is
    // halfway between 1 and 0.5, at 0.75.
    particles.speed = particles.size = {40, 40};
    particles.endSize = 0.5f;
    particles.angle = 0;
    particles.sprite = Sprite::Find("Paper");
    particles.Emit(1);
    auto& canvas = *root.Find<Canvas>();
    Step(5, 0.1);
    canvas.Compose();
    auto& pieces = image.Pieces(1);
    ASSERT_EQ(pieces.size(), 1u);
    // The inset of 10 leaves 30 by 40, whose halves stay unscaled here; only the corners shrink.
    // The inset also moves the middle by 5, which shrinks to 5 * 0.75. The canvas's own scale of
    // 0.5 shows in none of these numbers.
    EXPECT_EQ(pieces[0][0].halfSize, Vector2(15, 20));
    auto middle = (pieces[0][0].position + pieces[0][2].position) / 2.0f;
    EXPECT_LT(glm::distance(middle, Vector3(5 * 0.75f, 20, 0)), 1e-3f);
    // After 1.1 seconds the particle has outlived its one second, and the sheet must be left
    // without a piece.
    Step(6, 0.1);
    canvas.Compose();
    EXPECT_TRUE(canvas.Sheet().Pieces().empty());
    SetNamedSprites({});
}

TEST_F(Canvas2dTest, AreComposedOnlyAfterAChange)
{
    auto& canvas = *root.Find<Canvas>();
    auto& image = root.AddChild("image").Add<Image>();
    auto& inner = image.GetObject().AddChild("text").Add<Text>();
    inner.SetText("ab");
    image.GetRect().SetSize({400, 400});
    // Composes after a frame and tells whether the sheet has another edition than at the last
    // call. The last one is kept inside the lambda, which therefore has to be mutable, and one
    // lambda must serve the whole test.
    auto isNew = [&, last = 0]() mutable {
        Step();
        canvas.Compose();
        return std::exchange(last, canvas.Sheet().Edition()) != canvas.Sheet().Edition();
    };
    EXPECT_TRUE(isNew());
    // One piece for the image and one for each of the two letters; they share a batch although one
    // is a picture and the others are glyphs.
    EXPECT_EQ(canvas.Sheet().Pieces().size(), 3u);
    EXPECT_FALSE(isNew());
    EXPECT_EQ(canvas.Sheet().Batches().size(), 1u);
    // These run in order on the same objects, each building on the last. The text leaves the image
    // before the image is destroyed, and that comes at the end because the others still use it.
    std::vector<std::pair<const char*, std::function<void()>>> changes{
        {"moved", [&] { image.GetTransform().SetLocalPosition({5, 0, 0}); }},
        {"colored", [&] { image.SetColor({1, 0, 0, 1}); }},
        {"written", [&] { inner.SetText("abc"); }},
        {"hidden", [&] { inner.GetObject().SetActive(false); }},
        {"shown", [&] { inner.GetObject().SetActive(true); }},
        {"sorted", [&] { root.AddChild("second").Add<Image>().GetObject().SetSiblingIndex(0); }},
        {"faded", [&] { image.GetObject().Add<CanvasGroup>().SetAlpha(0.5f); }},
        {"moved elsewhere", [&] { inner.GetObject().SetParent(&root); }},
        {"destroyed", [&] { image.GetObject().Destroy(); }},
    };
    for (auto& [what, change] : changes) {
        change();
        EXPECT_TRUE(isNew()) << what;
        // A second look without a change must find the same edition, or the canvas would be
        // composed anew in every frame.
        EXPECT_FALSE(isNew()) << what;
    }
}

TEST_F(Canvas2dTest, ASafeAreaKeepsClearOfTheNotch)
{
    auto& safe = AddRect(root);
    safe.GetObject().Add<SafeArea>();
    // The second argument is the part of the screen that is free, from its lower left corner: 60
    // stay clear below and 2000 - 60 - 1800 = 140 above.
    world.screen.Resize({1000, 2000}, {0, 60, 1000, 1800});
    Step();
    EXPECT_EQ(safe.Size(), Vector2(1000, 1800));
    EXPECT_EQ(safe.OffsetMin(), Vector2(0, 60));
}

struct CanvasDrawingTest : DrawingTest {};

TEST_F(CanvasDrawingTest, TextsStayRightWhenAnotherCanvasNeedsTheRoomOfTheirGlyphs)
{
    Scene scene("Test");
    auto add = [&](const char* name) -> Text& {
        auto& root = scene.Add(name);
        root.Add<Canvas>();
        return root.AddChild("text").Add<Text>();
    };
    add("short").SetText("Hi");
    // Steps first, so that texts are laid out, then draws all canvases into a small target of its
    // own and hands back its pixels for comparison.
    auto draw = [&] {
        Step();
        RenderTarget target(64, 64);
        target.Bind();
        Clear({0, 0, 0, 1});
        world.canvases.Draw();
        return target.Read().pixels;
    };
    auto before = draw();
    auto& large = add("long");
    // Far out of sight, so it adds no pixel itself. Any difference must come from its large glyphs
    // pushing out or moving those of the short text.
    large.GetTransform().SetLocalPosition({9999, 0, 0});
    large.SetText("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz");
    SetField(large, "size", 400.0f);
    EXPECT_TRUE(draw() == before);
}

TEST(Quads, OfALargeRingOnlyTheClearMiddleIsLeftOut)
{
    constexpr float width = 1000, height = 1600;
    for (auto [radius, thickness] : {std::pair(0.0f, 20.0f), {500.0f, 20.0f}, {200.0f, 90.0f}, {50.0f, 150.0f}}) {
        Quads quads;
        AddSeen(ShapeQuad({0, 0, width, height}, {.radius = radius, .thickness = thickness}), quads);
        // Counts the quads whose bounds hold the point. Left and lower edges belong to a quad and
        // the others don't, so a point on the seam of two neighbors counts once.
        auto timesDrawn = [&](Vector2 point) {
            return std::ranges::count_if(quads, [&](const Quad& quad) {
                auto [left, right] = std::minmax({quad[0].position.x, quad[1].position.x, quad[2].position.x, quad[3].position.x});
                auto [low, high] = std::minmax({quad[0].position.y, quad[1].position.y, quad[2].position.y, quad[3].position.y});
                return point.x >= left && point.x < right && point.y >= low && point.y < high;
            });
        };
        EXPECT_EQ(timesDrawn({width / 2, height / 2}), 0);
        for (float x = 5; x < width; x += 10)
            for (float y = 5; y < height; y += 10) {
                // The distance to the edge of a rounded rectangle, negative inside. At (5, 5) with
                // no radius both parts of the corner are -5, so the distance is -5 and the point
                // belongs to a ring 20 thick; at (25, 25) it is -25 and doesn't.
                auto corner = glm::abs(Vector2(x - width / 2, y - height / 2)) - Vector2(width, height) / 2.0f + radius;
                float outside = glm::length(glm::max(corner, Vector2(0))) + std::min(std::max(corner.x, corner.y), 0.0f) - radius;
                // Within the ring a point without a quad would be a hole, and one with two would
                // be blended twice. The assertion ends the test at the first bad point instead of
                // reporting thousands.
                if (outside < 0 && outside > -thickness) ASSERT_EQ(timesDrawn({x, y}), 1) << x << " " << y << " with radius " << radius;
            }
    }
}

TEST(Quads, RaysReachOutToTheCornersOfTheirShape)
{
    Quads quads;
    AddRays(ShapeQuad({-100, -50, 200, 100}, {}), 4, quads);
    ASSERT_EQ(quads.size(), 4u);
    for (auto& ray : quads) {
        EXPECT_NEAR(glm::length(ray[0].position), 0, 1e-3f);
        // The corners of the shape are about 111.8 from its middle. Shorter rays would leave them
        // empty; longer ones do no harm, since the shape cuts them.
        EXPECT_GE(glm::length(ray[1].position), std::hypot(100, 50));
        EXPECT_NEAR(glm::distance(ray[1].place, Vector2(ray[1].position)), 0, 1e-3f);  // so that the shape still cuts it
    }
    EXPECT_GT(quads[0][1].position.y, 0);
    EXPECT_NEAR(quads[0][1].position.x, -quads[0][2].position.x, 1e-3f);  // the first stands upright
}

}  // namespace
