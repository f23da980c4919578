/*
 * Drives buttons, lists, sliders and toggles with reported touches and checks what they tell their
 * listeners. Touch reports a position in the window and runs a step, so a press, each movement and
 * the release reach the controls in separate frames. The window measures 1000x2000, so {500, 1000}
 * is its middle, where an object without an offset lies. The tests run through one long story
 * each: positions, click counts and the state of the finger carry over from one paragraph to the
 * next.
 */
#include "engine/canvas/canvas_group.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/controls/scroll_view.h"
#include "engine/canvas/controls/slider.h"
#include "engine/canvas/controls/toggle.h"
#include "engine/canvas/graphics/image.h"
#include "engine/canvas/mask.h"
#include "tests/engine/canvas/canvas_test.h"
#include "tests/support/set_field.h"

#include <fmt/format.h>

using namespace Engine;

namespace {

struct ControlsTest : CanvasTest {};

TEST_F(ControlsTest, TouchesHitOnlyVisibleImages)
{
    auto add = [&](Object& parent, int layer) -> Object& {
        auto& image = parent.AddChild(std::to_string(layer)).Add<Image>();
        image.GetRect().SetSize({200, 200});
        image.GetObject().SetLayer(layer);
        return image.GetObject();
    };
    // Writes the layers of all hits in the order they are reported, topmost first, so "21" means
    // that layer 2 lies above layer 1.
    auto hits = [&](Vector2 point) {
        std::string layers;
        for (auto& hit : world.canvases.HitsAt(point)) layers += std::to_string(hit.layer);
        return layers;
    };
    auto& low = add(root, 1);
    auto& high = add(root, 2);
    // The upper image now covers x from 500 to 700, the lower one 400 to 600. So 550 hits both and
    // 450 the lower one alone.
    high.GetTransform().Rect()->SetAnchoredPosition({100, 0});
    EXPECT_EQ(hits({550, 1000}), "21");
    EXPECT_EQ(hits({450, 1000}), "1");
    EXPECT_EQ(hits({50, 50}), "");
    EXPECT_TRUE(world.canvases.IsOver({450, 1000}, 1));
    EXPECT_FALSE(world.canvases.IsOver({450, 1000}, 2));

    // With a canvas of its own and a higher sorting order, the lower image rises above its later
    // sibling.
    low.Add<Canvas>().SetOverrideSorting(true);
    low.Find<Canvas>()->SetSortingOrder(9);
    EXPECT_EQ(hits({550, 1000}), "12");
    auto& group = low.Add<CanvasGroup>();
    // The image stays on top but lets touches through to the one below.
    group.SetBlocksTouches(false);
    EXPECT_EQ(hits({550, 1000}), "2");

    auto& outside = add(high, 3);
    // Its middle is at 750, so it spans 650 to 850, while its parent ends at 700. The point at 790
    // is thus outside the parent, and a touch there counts until the parent becomes a mask.
    outside.GetTransform().Rect()->SetAnchoredPosition({150, 0});
    EXPECT_EQ(hits({790, 1000}), "3");
    high.Add<Mask>();
    EXPECT_EQ(hits({790, 1000}), "");
}

TEST_F(ControlsTest, ButtonsAreClickedUnlessTheirListIsDragged)
{
    auto& view = root.AddChild("list");
    view.Add<Image>().GetRect().Fill();
    auto& content = AddRect(view, {1000, 5000});
    auto& list = view.Add<ScrollView>();
    list.SetContent(content);
    list.SetNormalizedPosition({0, 1});
    // The content is 3000 higher than the view, so its middle moves between -1500 and 1500. A
    // normalized position of 1 shows the upper end.
    EXPECT_NEAR(content.AnchoredPosition().y, -1500, 0.1f);

    auto& buttonObject = content.GetObject().AddChild("button");
    buttonObject.Add<Image>().GetRect().SetSize({200, 200});
    auto& button = buttonObject.Add<Button>();
    // 1500 above the middle of the content makes up for the scroll offset of -1500, which puts the
    // button in the middle of the window.
    button.GetRect().SetAnchoredPosition({0, 1500});
    int clicks = 0;
    button.clicked.Join([&clicks] { ++clicks; });

    Touch({500, 1000}, true);
    EXPECT_GT(button.GetRect().Sinking(), 0);
    // A finger rarely lifts where it came down, so a few pixels of movement must still give a
    // click.
    Touch({505, 1003}, false);
    EXPECT_EQ(clicks, 1);
    EXPECT_EQ(button.GetRect().Sinking(), 0);

    Touch({500, 1000}, true);
    Touch({500, 1050}, true);
    Touch({500, 1100}, true);
    // Once the list takes over the drag, the button comes up, although the finger is still held
    // and still within its former bounds.
    EXPECT_EQ(button.GetRect().Sinking(), 0);
    Touch({500, 1100}, false);
    EXPECT_EQ(clicks, 1);
    float atRelease = content.AnchoredPosition().y;
    // The finger moved by 100, so the list should be at -1400. The distance it took to recognize
    // the drag must not be lost.
    EXPECT_GT(atRelease, -1401);
    Step(5);
    EXPECT_GT(content.AnchoredPosition().y, atRelease) << "the list keeps scrolling after the release";
    list.SetNormalizedPosition({0, 0});
    EXPECT_NEAR(list.NormalizedPosition().y, 0, 1e-3f);

    // Brings the button back below the finger. Otherwise the tap would miss it, and the unchanged
    // count would say nothing about the group.
    list.SetNormalizedPosition({0, 1});
    view.Add<CanvasGroup>().SetInteractable(false);
    Tap({500, 1000});
    EXPECT_EQ(clicks, 1);
}

TEST_F(ControlsTest, AListPulledBeyondItsEndSpringsBack)
{
    auto& view = root.AddChild("list");
    view.Add<Image>().GetRect().Fill();
    auto& content = AddRect(view, {1000, 3000});
    auto& list = view.Add<ScrollView>();
    list.SetContent(content);
    list.SetNormalizedPosition({0, 1});
    Touch({500, 1500}, true);
    // Pulls down by 950 from the upper end at -500. Following freely, the content would reach
    // -1450; it must stay above -1200 but still give way noticeably.
    for (float y = 1500; y > 500; y -= 50) Touch({500, y}, true);
    EXPECT_LT(content.AnchoredPosition().y, -600);
    EXPECT_GT(content.AnchoredPosition().y, -1200);
    // On the way back the list has to retrace its path, which works only if the resistance depends
    // on how far it is pulled and doesn't add up from frame to frame.
    for (float y = 500; y <= 1500; y += 50) Touch({500, y}, true);
    EXPECT_NEAR(content.AnchoredPosition().y, -500, 0.1f) << "it returns with the finger";
    Touch({500, 500}, true);
    Touch({500, 500}, false);
    // Few enough frames for the list to be still on its way back when the tap comes.
    Step(6);
    int clicks = 0;
    content.GetObject().Add<Image>();
    content.GetObject().Add<Button>().clicked.Join([&clicks] { ++clicks; });
    Tap({500, 1000});
    EXPECT_EQ(clicks, 1) << "a tap counts although the list still moves";
    Step(120);
    EXPECT_NEAR(content.AnchoredPosition().y, -500, 0.1f);

    // From here on the content hangs from the upper edge of the view. Its lower end is in view at
    // -2000 + 1500 = -500. When the window grows to 2600, staying there would leave 600 empty at
    // the bottom, so the list must move it to -2600 + 1500 = -1100.
    content.SetAnchors({0, 1}, {0, 1});
    content.SetSize({1000, 3000});
    list.SetNormalizedPosition({0, 0});
    world.screen.Resize({1000, 2600});
    Step();
    EXPECT_NEAR(content.AnchoredPosition().y, -1100, 0.1f) << "a resized window shows no gap";
}

TEST_F(ControlsTest, AListObeysTheFinger)
{
    auto& view = root.AddChild("list");
    view.Add<Image>().GetRect().Fill();
    // Far longer than all the drags together, so that neither end gets in the way.
    auto& content = AddRect(view, {1000, 50000});
    auto& list = view.Add<ScrollView>();
    list.SetContent(content);
    auto& row = content.GetObject().AddChild("row");
    // The button fills the whole content, so a touch lands on it wherever the list has scrolled
    // to.
    row.Add<Image>().GetRect().Fill();
    int clicks = 0;
    row.Add<Button>().clicked.Join([&clicks] { ++clicks; });
    auto place = [&] { return content.AnchoredPosition().y; };
    auto drag = [&] {
        for (float y = 600; y <= 1000; y += 50) Touch({500, y}, true);
    };

    drag();
    // A second of rest must use up the speed of the drag before the finger lifts.
    for (int frames = 0; frames < 60; ++frames) Touch({500, 1000}, true);
    Touch({500, 1000}, false);
    float before = place();
    Step(30);
    EXPECT_NEAR(place(), before, 1) << "it stays where the finger rested";

    drag();
    Touch({500, 1000}, false);
    Step(3);
    // The drag itself covers 400, from 600 to 1000. Anything beyond that is scrolling after the
    // release.
    EXPECT_GT(place(), before + 400) << "the list keeps scrolling after the release";
    Touch({500, 1000}, true);
    before = place();
    Step(5);
    Touch({500, 1000}, false);
    Step(5);
    EXPECT_EQ(place(), before);
    EXPECT_EQ(clicks, 0) << "the touch only stopped the list";
    Tap({500, 1000});
    EXPECT_EQ(clicks, 1);

    before = place();
    for (float y = 600; y <= 1000; y += 50) {
        // The second finger is reported before the first one's step, so both move within the same
        // frame. It lifts at 1000, while the first stays down. One finger moves the list by 400,
        // two added together would make it 800.
        world.input.Report(1, {700, y}, y < 1000);
        Touch({500, y}, true);
    }
    EXPECT_LT(place(), before + 500) << "two fingers don't move it twice as far";
    before = place();
    Step(30);
    EXPECT_EQ(place(), before) << "the first finger still holds it";
    Touch({500, 1000}, false);

    list.SetEnabled(false);
    before = place();
    drag();
    Touch({500, 1000}, false);
    EXPECT_EQ(place(), before) << "a disabled list must not scroll";
    // Nobody takes the touch away from the button any more, and it is pressed and released on the
    // same one.
    EXPECT_EQ(clicks, 2) << "without scrolling, the drag counts as a tap";

    list.SetEnabled(true);
    drag();
    list.SetEnabled(false);
    before = place();
    Touch({500, 1300}, true);
    Touch({500, 1300}, false);
    EXPECT_EQ(place(), before) << "also when the list is disabled during a drag";

    list.SetEnabled(true);
    drag();
    Touch({500, 1000}, false);
    view.SetActive(false);  // the player has opened another screen
    before = place();
    // Hiding must drop the remaining speed, not just pause it.
    view.SetActive(true);
    Step(5);
    EXPECT_EQ(place(), before) << "the list must not scroll on when its screen comes back";

    drag();
    view.SetActive(false);
    before = place();
    // The finger moves on by 300 while the list is hidden. That way must not be made up for when
    // the list returns.
    Touch({500, 1300}, true);
    view.SetActive(true);
    EXPECT_EQ(place(), before) << "a finger that still holds the list must not move it while it is hidden";
    Touch({500, 1300}, false);
}

TEST_F(ControlsTest, AButtonComesUpWhileTheFingerIsElsewhere)
{
    auto& object = root.AddChild("group").AddChild("button");
    object.Add<Image>().GetRect().SetSize({200, 200});
    auto& button = object.Add<Button>();
    // The group was added without any component, yet the button below it must still find its
    // canvas.
    EXPECT_NE(object.GetTransform().Rect()->RootCanvas(), nullptr) << "its group fills the canvas";
    auto isPressed = [&](Vector2 finger) {
        Touch(finger, true);
        return button.GetRect().Sinking() > 0;
    };
    EXPECT_TRUE(isPressed({500, 1000}));
    // The button spans 400 to 600, so 800 is outside. The finger stays down throughout, and coming
    // back presses the button again.
    EXPECT_FALSE(isPressed({800, 1000}));
    EXPECT_TRUE(isPressed({500, 1000}));
    Touch({500, 1000}, false);
    EXPECT_EQ(button.GetRect().Sinking(), 0);

    int clicks = 0;
    button.clicked.Join([&] { ++clicks; });
    Touch({500, 1000}, true);
    // Hiding the button ends its press. The finger that is still down must not press it again when
    // it returns, and lifting it gives no click.
    object.SetActive(false);
    object.SetActive(true);  // as when a list is refilled
    EXPECT_FALSE(isPressed({510, 1000}));
    Touch({510, 1000}, false);
    EXPECT_EQ(clicks, 0);
    Tap({500, 1000});
    EXPECT_EQ(clicks, 1);

    // Both happen before the next step, so the button must neither stay down nor count a click.
    world.input.Report(0, {500, 1000}, true);
    world.input.ReleaseAll();  // another window covered the game's within the same frame
    Step(2);
    EXPECT_EQ(button.GetRect().Sinking(), 0);
    EXPECT_EQ(clicks, 1);
}

TEST_F(ControlsTest, SlidersAndTogglesReportTheirChanges)
{
    auto& sliderObject = root.AddChild("slider");
    sliderObject.Add<Image>().GetRect().SetSize({400, 50});
    auto& slider = sliderObject.Add<Slider>();
    slider.SetMaximum(10);
    std::string told;
    slider.changed.Join([&told](float value) { told += fmt::format("{:.1f} ", value); });
    // The slider spans 300 to 700, so 400 is a quarter of the way and gives 2.5 out of 10. At 900
    // the finger is past the end and the value stops at 10. The release changes nothing and so
    // reports nothing.
    Touch({400, 1000}, true);
    Touch({600, 1000}, true);
    Touch({900, 1000}, true);
    Touch({900, 1000}, false);
    EXPECT_EQ(told, "2.5 7.5 10.0 ");

    // The toggle appears in the same place, so the slider must not catch its taps.
    sliderObject.SetActive(false);
    auto& toggleObject = root.AddChild("toggle");
    toggleObject.Add<Image>();
    auto& toggle = toggleObject.Add<Toggle>();
    toggle.changed.Join([&told](bool isOn) { told += isOn ? "on " : "off "; });
    Tap({500, 1000});
    // It is already on after the first tap, so setting it again must not report a change.
    toggle.SetOn(true);
    Tap({500, 1000});
    EXPECT_EQ(told, "2.5 7.5 10.0 on off ");
}

}  // namespace
