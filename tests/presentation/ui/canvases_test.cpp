/*
 * Checks the layout of canvases: how margins are worked out from the screen and its safe area, how
 * backgrounds reach back over those margins, and how windows share canvases. The first two tests
 * compare plain numbers, and what CalculateSafeArea returns in the one is the kind of value that
 * SafeAreaStretch is given in the other. The last test shows, focuses and hides windows and
 * follows their sorting orders.
 */
#include "engine/window/screen.h"
#include "presentation/ui/canvases/safe_area.h"
#include "presentation/ui/canvases/safe_area_stretch.h"
#include "presentation/ui/hierarchy/canvas_hierarchy.h"
#include "presentation/ui/modal_window.h"
#include "tests/support/module_test.h"

using namespace Halvene::UI;
using Engine::Rect;
using Engine::Vector2;

namespace {

struct CanvasesTest : ModuleTest {
    UIConfigNode config;
    // Rounds to whole units, so that small errors of float arithmetic don't matter.
    static std::string Text(Vector2 value) { return fmt::format("{:g} {:g}", std::round(value.x), std::round(value.y)); }
};

TEST_F(CanvasesTest, KeepWindowsAwayFromTheEdgesOfTheScreen)
{
    struct Case {
        SafeAreaMode mode;
        Vector2 reference, screen;
        Rect safe;
        const char *canvas, *horizontal, *vertical;
        float match = 1;
        bool isShrank = true;
    };
    using enum SafeAreaMode;
    // The second area starts at 40 and is 1860 high, so of 2000 it leaves 40 at the bottom and
    // 2000 - 40 - 1860 = 100 at the top. Vertical margins are given with the top first: "100 40".
    const Rect all{0, 0, 1000, 2000}, withNotch{0, 40, 1000, 1860};
    // In the first case the screen is wider than the reference. Its height of 900 is scaled to
    // 1080, by 1.2, so the width becomes 1950 * 1.2 = 2340, and (2340 - 1920) / 2 = 210 is left on
    // both sides. Hybrid works in units of the reference, here half a pixel's count: 1860 becomes
    // 930, and the margins 100 and 40 become 50 and 20. An empty safe area counts as no margins.
    const Case cases[] = {
        {CanvasConfiguration, {1920, 1080}, {1950, 900}, all, "2340 1080", "210 210", "0 0"},
        {CanvasConfiguration, {1242, 2484}, {1000, 2500}, all, "1242 3105", "0 0", "311 311"},
        {CanvasConfiguration, {1242, 2484}, {1000, 2000}, all, "1242 2484", "0 0", "0 0", 1, false},
        {ScreenSafeArea, {1242, 2484}, {1000, 2000}, withNotch, "1000 1860", "0 0", "100 40"},
        {ScreenSafeArea, {1242, 2484}, {1000, 2000}, all, "1000 2000", "0 0", "0 0", 1, false},
        {Hybrid, {500, 1000}, {1000, 2000}, withNotch, "500 930", "0 0", "50 20", 0},
        {Hybrid, {500, 1000}, {1000, 2000}, {0, 0, 0, 0}, "500 1000", "0 0", "0 0", 1, false},
        {Disabled, {500, 1000}, {1000, 2500}, withNotch, "500 1000", "0 0", "0 0", 1, false},
    };
    for (int number = 0; auto& [mode, reference, screen, safe, canvas, horizontal, vertical, match, isShrank] : cases) {
        SCOPED_TRACE(++number);
        world.screen.Resize(screen, safe);
        config.safeAreaMode = mode;
        config.mainCanvas.referenceResolutionWidth = reference.x;
        config.mainCanvas.referenceResolutionHeight = reference.y;
        auto area = CalculateSafeArea(config.mainCanvas, config);
        EXPECT_EQ(Text(area.referenceResolution), canvas);
        EXPECT_EQ(Text(area.horizontal), horizontal);
        EXPECT_EQ(Text(area.vertical), vertical);
        EXPECT_EQ(area.match, match);
        EXPECT_EQ(area.isShrank, isShrank);
    }
}

TEST_F(CanvasesTest, LetBackgroundsReachOverTheirMargins)
{
    auto& stretch = scene.Add("background").Add<SafeAreaStretch>();
    SetField(stretch, "stretchToTheTop", false);
    // Each side reaches 2 beyond its margin: 10 becomes -12 on the left, 40 becomes -42 at the
    // bottom and 20 becomes 22 on the right. The top, with 30, stays at 0 because it is turned off
    // above.
    stretch.Apply({{}, 0, {10, 20}, {30, 40}, true});
    auto& rect = *stretch.GetTransform().Rect();
    EXPECT_EQ(Text(rect.OffsetMin()), "-12 -42");
    EXPECT_EQ(Text(rect.OffsetMax()), "22 0");
}

TEST_F(CanvasesTest, AreSharedByNeighboursOfOneKind)
{
    config.alternativeCanvases.emplace_back().name = "far";
    CanvasHierarchy hierarchy(world.scenes.Lasting().Add("UI"), nullptr, config);
    // Sets the key and the canvas name before the hierarchy gets the window, while its object is
    // still inactive.
    auto add = [&](const char* key, const char* canvas) -> Window& {
        auto& window = scene.AddInactive(key).Add<FreeWindow>();
        SetField(window, "key", std::string(key));
        SetField(window, "alternativeCanvas", std::string(canvas));
        hierarchy.AddWindow(window);
        return window;
    };
    auto& first = add("first", "main");
    // An empty name means the same canvas as "main", so this window can share with the first.
    auto& second = add("second", "");
    auto& between = add("between", "far");
    auto orders = [&] {
        std::string text;
        for (auto* window : hierarchy.VisibleWindows()) text += fmt::format("{}:{} ", window->Key(), window->Canvas()->SortingOrder());
        return text;
    };
    // The canvas that holds a window while it is hidden. It is left on showing and returned to on
    // hiding.
    auto* parking = first.Canvas();
    first.ShowWithoutTransition().Forget();
    second.ShowWithoutTransition().Forget();
    EXPECT_EQ(orders(), "first:0 second:0 ");
    EXPECT_NE(first.Canvas(), parking);
    between.ShowWithoutTransition().Forget();
    hierarchy.Focus(static_cast<FreeWindow&>(second));
    hierarchy.UpdateRenderQueue(second);
    // The second window is now above "between", so it can't share a canvas with the first any more
    // and gets one of its own. Each canvas is 10 above the one below.
    EXPECT_EQ(orders(), "first:0 between:10 second:20 ");
    between.HideWithoutTransition().Forget();
    // With nothing between them, the two are neighbours again and share one canvas.
    EXPECT_EQ(orders(), "first:0 second:0 ");
    first.HideWithoutTransition().Forget();
    EXPECT_EQ(first.Canvas(), parking);
    hierarchy.RemoveAll();
}

}  // namespace
