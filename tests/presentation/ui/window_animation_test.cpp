/*
 * Plays a popup's own clips while it is shown and hidden, and reads the scale of its panel to see
 * how far each has come. The fixture reads the popup from text, makes a copy of it and hands that
 * window to the hierarchy. The tests then call Show or Hide and step the time in tenths of a
 * second.
 */
#include "engine/templates/instantiate.h"
#include "engine/templates/object_reader.h"
#include "engine/words.h"
#include "presentation/ui/window_animation.h"
#include "presentation/words.h"
#include "tests/presentation/ui/hierarchy_test.h"
#include "tests/support/set_field.h"

using namespace Halvene::UI;

namespace {

// A popup with clips that grows and shrinks linearly.
constexpr auto popup = R"(
object: Popup
rect: fill
ModalWindow: { key: popup }
WindowAnimation: {}
Animation:
  defaultClip: Show
  playsAutomatically: true
  unscaled: true
  clips:
    Show: { tracks: [{ object: Panel, field: scale, keys: "0: 0, 1: 1", easing: Linear }] }
    Hide: { tracks: [{ object: Panel, field: scale, keys: "0: 1, 0.5: 0", easing: Linear }] }
children: [{ object: Panel, rect: fill }]
)";

struct DesignedWindowTest : HierarchyTest {
    DesignedWindowTest()
    {
        Engine::AddEngineWords();
        Halvene::AddPresentationWords();
        auto document = Engine::ParseYaml(popup, "popup.yaml");
        // The template's scene ends with this constructor; the tests use the copy that Instantiate
        // makes from it.
        Engine::Scene templates{"Templates", Engine::Opening::Later};
        Engine::ObjectReader reader("popup.yaml", templates);
        auto& original = reader.AddObject(document);
        reader.ReadFields();
        window = Engine::Instantiate(original).Find<ModalWindow>();
        hierarchy.AddWindow(*window);
    }
    // Both clips are linear, so the scale tells the time: a tenth of a second adds 0.1 in Show,
    // which lasts 1 second, and takes 0.2 in Hide, which lasts 0.5.
    float Scale() { return window->GetObject().FindChild("Panel")->GetTransform().LocalScale().x; }
    ModalWindow* window;
};

// Its "Show" clip plays whenever it becomes active, and has an event long after that.
TEST_F(DesignedWindowTest, HidesWithoutWaitingForOtherClips)
{
    auto& animation = *window->GetObject().Find<Engine::Animation>();
    // All steps of this test add up to 2.5 seconds, so waiting for this event would keep the
    // window from hiding in time.
    animation.clips["Show"]->events.push_back({.time = 5});
    SetField(*window->GetObject().Find<WindowAnimation>(), "_showAnimation", std::string());
    window->Show().Forget();
    Step(12, 0.1);
    EXPECT_EQ(Scale(), 1);
    window->Hide().Forget();
    Step(2, 0.1);
    EXPECT_LT(Scale(), 1);
    window->Show().Forget();
    // These 0.4 seconds are too short for the Show clip to grow from 0 to 1, so the full size
    // cannot come from playing it again.
    Step(4, 0.1);
    EXPECT_EQ(Scale(), 1) << "it was shown again while it was hiding";
    window->Hide().Forget();
    Step(7, 0.1);
    EXPECT_TRUE(window->IsHidden());
}

TEST_F(DesignedWindowTest, ComesAndGoesWithItsClips)
{
    for (int time = 0; time < 2; ++time) {
        auto shown = window->Show();
        Step(5, 0.1);
        // The tolerance allows for one frame more or less, here 0.1 and in the Hide clip below
        // 0.2.
        EXPECT_NEAR(Scale(), 0.5f, 0.11f);
        EXPECT_FALSE(shown.IsCompleted());
        Step(7, 0.1);
        EXPECT_TRUE(shown.IsCompleted());
        EXPECT_EQ(Scale(), 1);
        auto hidden = window->Hide();
        Step(3, 0.1);
        EXPECT_NEAR(Scale(), 0.5f, 0.21f);
        Step(4, 0.1);
        EXPECT_TRUE(hidden.IsCompleted());
    }
    window->Show().Forget();
    Step(5, 0.1);
    float before = Scale();
    window->Hide().Forget();
    // Starting Hide at its first key would make the panel jump from about 0.5 to nearly 1.
    Step(1, 0.1);
    EXPECT_NEAR(Scale(), before, 0.11f) << "it must hide from the size that it has reached";
    Step(8, 0.1);
    EXPECT_TRUE(window->IsHidden());
    window->ShowWithoutTransition().Forget();
    // After 0.01 seconds the Show clip alone would have reached a scale of 0.01.
    Step(1, 0.01);
    EXPECT_EQ(Scale(), 1);
}

}  // namespace
