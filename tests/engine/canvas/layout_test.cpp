/*
 * Checks where rectangles end up: from anchors and offsets, from the written short form, from the
 * canvas with its camera or scaler, and from layout groups that place their children. Changes to a
 * layout take effect with Step at the end of a frame, or at once through ArrangeNow, which also
 * works for objects that aren't shown. Positions have y pointing upwards, but Places reports
 * children from the upper left corner of their group, as one reads a layout. Most expected values
 * follow from the window of 1000x2000.
 */
#include "engine/canvas/canvas_scaler.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/graphics/image.h"
#include "engine/canvas/graphics/text.h"
#include "engine/canvas/layout/grid.h"
#include "engine/canvas/layout/layout_element.h"
#include "engine/canvas/layout/line_layout.h"
#include "engine/canvas/layout/safe_area.h"
#include "engine/canvas/layout/scale_fitter.h"
#include "engine/canvas/layout/size_fitter.h"
#include "engine/canvas/words.h"
#include "engine/graphics/camera.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/object_reader.h"
#include "tests/engine/canvas/canvas_test.h"
#include "tests/support/set_field.h"

#include <fmt/format.h>

using namespace Engine;

namespace {

struct LayoutTest : CanvasTest {};

// Writes each child as "x,y WIDTHxHEIGHT|", measured from the upper left corner of the group. The
// local position is that of the pivot, and the minimum of the area leads from there to the lower
// left corner. A child 30 high whose lower edge is 50 above the bottom of a group of 100 has y =
// 100 - 50 - 30 = 20. Hidden children are listed as well.
std::string Places(const LayoutGroup& group)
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

TEST_F(LayoutTest, RectanglesFollowTheirParents)
{
    struct Case {
        Vector2 anchorMin, anchorMax, pivot, position, sizeDelta;
        Rect area;
        Vector2 place;
    };
    auto& parent = AddRect(root, {400, 200});
    // The parent reaches from (-200, -100) to (200, 100). In the last case the anchors span half
    // its width, 200, and the size delta adds 10, so the area is 210 wide. A pivot of 1 sits at
    // the right anchor, 100, plus the offset of 3: hence 103.
    for (auto& [anchorMin, anchorMax, pivot, position, sizeDelta, area, place] : std::initializer_list<Case>{
             {{0, 0}, {0, 0}, {0, 0}, {10, 20}, {50, 60}, {0, 0, 50, 60}, {-190, -80}},
             {{1, 1}, {1, 1}, {0.5f, 1}, {0, -5}, {50, 60}, {-25, -60, 50, 60}, {200, 95}},
             {{0, 0}, {1, 1}, {0.5f, 0.5f}, {0, 0}, {-20, -40}, {-190, -80, 380, 160}, {0, 0}},
             {{0.25f, 0}, {0.75f, 0}, {1, 0}, {3, 0}, {10, 30}, {-210, 0, 210, 30}, {103, -100}},
         }) {
        auto& rect = AddRect(parent.GetObject());
        rect.GetObject().SetActive(false);
        rect.SetAnchors(anchorMin, anchorMax);
        rect.SetPivot(pivot);
        rect.SetAnchoredPosition(position);
        rect.SetSizeDelta(sizeDelta);
        EXPECT_EQ(rect.Area(), area);
        EXPECT_EQ(Vector2(rect.GetTransform().LocalPosition()), place);
        auto offsets = std::pair(rect.OffsetMin(), rect.OffsetMax());
        // Writing back the offsets just read must change nothing.
        rect.SetOffsets(offsets.first, offsets.second);
        EXPECT_EQ(rect.Area(), area);
        // Moving the object by its transform has to show up in the anchored position too, by the
        // same 7.
        rect.GetTransform().SetLocalPosition(Vector3(place + Vector2(7, 0), 0));
        EXPECT_EQ(rect.AnchoredPosition(), position + Vector2(7, 0));
    }

    auto& child = AddRect(parent.GetObject());
    child.Fill({10, 20}, {30, 40});
    parent.SetSize({1000, 500});
    // The margins stay while the parent grows: 1000 - 10 - 30 and 500 - 20 - 40.
    EXPECT_EQ(child.Size(), Vector2(960, 440));
    child.SetSize({100, 50});
    EXPECT_EQ(child.Size(), Vector2(100, 50));
    // Setting a size adjusts the size delta and leaves the anchors alone, so the child still
    // stretches with its parent.
    EXPECT_EQ(child.AnchorMax(), Vector2(1));
    child.GetObject().SetParent(nullptr, Placement::KeepLocal);
    // Without a parent there is nothing to stretch with, so the size delta is the whole size.
    EXPECT_EQ(child.Size(), child.SizeDelta());
}

TEST_F(LayoutTest, RectanglesHaveAShortForm)
{
    AddCanvasWords();
    struct Case {
        std::string_view written;
        Rect inParent;  // from its lower left corner
    };
    // A missing edge counts as 0 if the size in that direction is open, so { left: 10, right: 20,
    // bottom: 30 } is 970 wide and reaches the top. With a size and no edge, the rectangle is
    // centered: (1000 - 300) / 2 + 20 = 370. Negative edges stand out: 1000 + 8 - 46 = 962.
    for (auto& [written, expected] : std::initializer_list<Case>{
             {"fill", {0, 0, 1000, 2000}},
             {"{ left: 40, top: 220, width: 560, height: 190 }", {40, 1590, 560, 190}},
             {"{ top: 30, height: 90 }", {0, 1880, 1000, 90}},
             {"{ left: 10, right: 20, bottom: 30 }", {10, 30, 970, 1970}},
             {"{ width: 300, x: 20, height: 100 }", {370, 950, 300, 100}},
             {"{ right: -8, top: -8, width: 46, height: 46, pivot: [0, 1] }", {962, 1962, 46, 46}},
         }) {
        auto document = ParseYaml(fmt::format("object: Original\nImage: {{}}\nrect: {}", written), "test.yaml");
        Scene templates("templates", Opening::Later);
        ObjectReader reader("test.yaml", templates);
        auto& original = reader.AddObject(document);
        // The fields are read after the object has been added, and before it is copied, so that
        // the copy gets the written rectangle.
        reader.ReadFields();
        auto& copy = Instantiate(original, &root);
        EXPECT_EQ(copy.Components().size(), 2u) << "a picture and one rectangle";
        auto& rect = *copy.GetTransform().Rect();
        auto area = rect.Area();
        // Local positions count from the middle of the canvas. Adding half its size gives the
        // distance from its lower left corner.
        auto corner = Vector2(rect.GetTransform().LocalPosition()) + area.Min() + Vector2(500, 1000);
        EXPECT_EQ(Rect(corner.x, corner.y, area.width, area.height), expected) << written;
    }
}

TEST_F(LayoutTest, FitTheViewOfTheirCamera)
{
    auto& camera = scene.Add("camera").Add<Camera>();
    camera.projection = Projection::Orthographic;
    camera.GetTransform().SetPosition({3, 4, 5});
    camera.GetTransform().SetRotation(FromEuler({0, 90, 0}));
    auto& canvas = *root.Find<Canvas>();
    canvas.SetRenderMode(RenderMode::Camera);
    canvas.SetCamera(camera, 2);
    auto corners = root.GetTransform().Rect()->WorldCorners();
    // Turned by 90 degrees, the camera looks along x, so the canvas is at 3 + 2 = 5. Ten high
    // around 4, it starts at -1. Its width is half its height, 5, and half of that puts this
    // corner at z = 5 + 2.5.
    EXPECT_LT(glm::length(corners[0] - Vector3(5, -1, 7.5f)), 1e-3f) << "ten high, two in front of the camera";
    auto& image = root.AddChild("image").Add<Image>();
    image.GetRect().SetSize({100, 100});
    // The image spans 450 to 550 on the screen, although the canvas now stands turned in the
    // world. Touches must be traced back through the camera.
    EXPECT_EQ(world.canvases.HitsAt({530, 1030}).size(), 1u);
    EXPECT_EQ(world.canvases.HitsAt({560, 1030}).size(), 0u);
    EXPECT_LT(glm::length(image.GetRect().FromScreen({530, 1010}) - Vector2(30, 10)), 0.1f);
}

TEST_F(LayoutTest, FitTheScreenAsTheirScalerSays)
{
    struct Case {
        ScreenMatch mode;
        float match;
        Vector2 size;
    };
    EXPECT_EQ(root.GetTransform().Rect()->Size(), Vector2(1000, 2000));
    // Against the reference of 500x500, the window is 2 times as wide and 4 times as high.
    // Matching the width divides by 2, matching the height by 4. Expand takes the smaller scale,
    // so the canvas is never smaller than the reference; Shrink takes the larger one.
    for (auto& [mode, match, size] : std::initializer_list<Case>{{ScreenMatch::WidthOrHeight, 0, {500, 1000}},
                                                                 {ScreenMatch::WidthOrHeight, 1, {250, 500}},
                                                                 {ScreenMatch::Expand, 0, {500, 1000}},
                                                                 {ScreenMatch::Shrink, 0, {250, 500}}}) {
        // The previous scaler has to go first, so that a single one decides the size.
        if (auto* old = root.Find<CanvasScaler>()) old->Destroy();
        auto& scaler = root.Add<CanvasScaler>();
        scaler.referenceResolution = {500, 500};
        scaler.screenMatch = mode;
        scaler.match = match;
        Step();
        auto& rect = *root.GetTransform().Rect();
        EXPECT_EQ(rect.Size(), size);
        // Whatever the scale, the canvas must still cover the window exactly.
        EXPECT_NEAR(rect.WorldCorners()[2].y, 2000, 0.1f);
        EXPECT_NEAR(rect.WorldCorners()[0].x, 0, 0.1f);
    }
}

TEST_F(LayoutTest, LinesAndGridsPlaceTheirChildren)
{
    // Adds children of the given sizes and a hidden one, which must not take up any room. The
    // hidden one is removed before the result is written, as Places would list it.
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
    // The second child starts at 5 + 50 + 10 = 65, and the upper padding of 20 pushes both down.
    EXPECT_EQ(fill(row, {{50, 30}, {60, 40}}), "5,20 50x30|65,20 60x40|");
    row.SetAlignment(Alignment::LowerRight);
    ArrangeNow(row.GetRect());
    // From the right: 300 - 5 - 60 = 235, then 235 - 10 - 50 = 175. Both stand on the lower edge,
    // as the padding there is 0.
    EXPECT_EQ(Places(row), "175,70 50x30|235,60 60x40|");
    row.GetObject().Children()[0]->Add<LayoutElement>().SetIgnoresLayout(true);
    SetField(row.GetObject().Children()[1]->Add<LayoutElement>(), "preferredWidth", 100.0f);
    ArrangeNow(row.GetRect());
    // The first child is ignored and stays where it was. The second takes its preferred width of
    // 100 and ends at 295 again.
    EXPECT_EQ(Places(row), "175,70 50x30|195,60 100x40|");

    auto& column = AddRect(window, {300, 200}).GetObject().Add<Column>();
    EXPECT_EQ(fill(column, {{50, 30}, {60, 40}}), "0,0 50x30|0,30 60x40|");

    auto& grid = AddRect(window, {250, 300}).GetObject().Add<Grid>();
    SetField(grid, "cellSize", Vector2(100, 50));
    SetField(grid, "spacing", Vector2(10, 20));
    // Two cells and a gap take 210 of the 250, a third would need 320, so it starts the next row
    // at 50 + 20 = 70. The cell size replaces the children's own size of 1x1.
    EXPECT_EQ(fill(grid, {{1, 1}, {1, 1}, {1, 1}}), "0,0 100x50|110,0 100x50|0,70 100x50|");
    SetField(grid, "centersLastRow", true);
    ArrangeNow(grid.GetRect());
    // The last row is centered below the columns in use, not in the whole grid: (210 - 100) / 2 =
    // 55.
    EXPECT_EQ(Places(grid), "0,0 100x50|110,0 100x50|55,70 100x50|");

    auto& first = AddRect(window, {250, 300}).GetObject().Add<Grid>();
    SetField(first, "cellSize", Vector2(100, 50));
    SetField(first, "spacing", Vector2(10, 20));
    first.SetAlignment(Alignment::UpperCenter);
    // The room for both columns is centered, (250 - 210) / 2 = 20, and a lone cell takes the first
    // of them.
    EXPECT_EQ(fill(first, {{1, 1}}), "20,0 100x50|") << "where it would also be with a second one";
}

TEST_F(LayoutTest, LayoutsFollowTheirContentByTheEndOfTheFrame)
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
    // The text measures itself at once, while the column around it follows with the next step.
    EXPECT_GT(text.PreferredWidth(), 2 * narrow) << "measured in the same call";
    Step();
    EXPECT_NEAR(column.GetRect().Size().x, text.PreferredWidth(), 0.01f);
    EXPECT_NEAR(column.GetRect().Size().y, text.PreferredHeight(), 0.01f);

    auto& row = AddRect(column.GetObject(), {10, 30});
    // Lets the column settle at a height of 30 first, so that the new size of the child is the
    // only thing that can set off the next layout.
    Step();
    row.SetSize({10, 90});
    Step();
    EXPECT_NEAR(column.GetRect().Size().y, text.PreferredHeight() + 90, 0.01f);
}

TEST_F(LayoutTest, LayoutsFollowTheSizeOfTheWindow)
{
    auto& bar = AddRect(root);
    // The row sits two filled levels below the canvas. A single step must pass the new width down
    // through both before the row places its child: 1500 - 100 = 1400.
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

TEST_F(LayoutTest, FewThingsAreShownLargerThanMany)
{
    auto& column = root.AddChild("column").Add<Column>();
    auto& fitter = column.GetObject().Add<ScaleFitter>();
    SetField(fitter, "room", Vector2(300));
    SetField(fitter, "largest", 2.0f);
    // Each call adds another child, so the heights pile up to 100, 200 and 600. In a room of 300
    // this allows scales of 3, limited to 2, then 1.5 and 0.5.
    auto scaleWith = [&](float height) {
        AddRect(column.GetObject(), {100, height});
        Step();
        return column.GetTransform().LocalScale().x;
    };
    EXPECT_FLOAT_EQ(scaleWith(100), 2) << "its largest scale";
    EXPECT_FLOAT_EQ(scaleWith(100), 1.5f);
    EXPECT_FLOAT_EQ(scaleWith(400), 0.5f);
}

TEST_F(LayoutTest, ASafeAreaKeepsClearOfTheNotch)
{
    auto& safe = AddRect(root);
    safe.GetObject().Add<SafeArea>();
    // The window keeps its size and just the usable part changes: 60 are lost at the bottom and
    // 140 at the top.
    world.screen.Resize({1000, 2000}, {0, 60, 1000, 1800});
    Step();
    EXPECT_EQ(safe.Size(), Vector2(1000, 1800));
    EXPECT_EQ(safe.OffsetMin(), Vector2(0, 60));
}

}  // namespace
