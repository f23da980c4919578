/*
 * Tests small view components on a bare canvas: tabs, a counting number, a hint animation and the
 * report of shown windows. ViewsTest builds the canvas from a template; a test hangs objects on
 * it, fills fields by name where it needs to, steps frames and reads back what is displayed.
 */
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "screens/common/popups/confirm_window.h"
#include "screens/common/ui_window_analytics.h"
#include "screens/common/views/counting_number.h"
#include "screens/common/views/hint_view.h"
#include "screens/common/views/tabs.h"
#include "tests/support/screen_test.h"

using namespace Tarnwick::Pellaro::UI;

namespace {

struct ViewsTest : ScreenTest {
    // The canvas member is initialised before this body runs, so it can be activated here.
    ViewsTest() { canvas.SetActive(true); }
    Engine::Object& Add(const char* widget, Engine::Object& parent)
    {
        auto& added = Engine::Instantiate(world.templates.Get(widget), &parent);
        added.SetActive(true);
        return added;
    }
    Engine::Object& canvas = Engine::Instantiate(world.templates.Get("Widgets/Canvas"));
};

TEST_F(ViewsTest, ATabShowsItsContentAndTheFirstOneComesBack)
{
    auto& tabs = Engine::Instantiate(world.templates.Get("Widgets/TopTabs"), &canvas);
    Engine::Object *contents[2], *buttons[2];
    for (int i : {0, 1}) {
        contents[i] = &canvas.AddChild("content");
        buttons[i] = &Add("Widgets/TopTab", tabs);
        SetField(*buttons[i]->Find<TabButtonPresenter>(), "_tabContent", Engine::Handle(contents[i]));
    }
    // Names the active contents after 30 frames, and checks on the way that the Selected mark of a
    // button agrees with its content.
    auto shown = [&] {
        Step(30);
        for (int i : {0, 1}) EXPECT_EQ(buttons[i]->FindChild("Selected")->IsActive(), contents[i]->IsActive());
        return std::string(contents[0]->IsActive() ? "first " : "") + (contents[1]->IsActive() ? "second " : "");
    };
    // Switched on after both buttons have their content, so the first activation already finds the
    // links set.
    tabs.SetActive(true);
    EXPECT_EQ(shown(), "first ");
    Tap(*buttons[1]->GetTransform().Rect());
    EXPECT_EQ(shown(), "second ");
    tabs.SetActive(false);
    tabs.SetActive(true);
    EXPECT_EQ(shown(), "first ");
}

TEST_F(ViewsTest, ANumberCountsToTheLatestValue)
{
    auto& object = canvas.AddChild("number");
    auto& text = object.Add<Halvene::UI::Label>();
    auto& number = object.Add<CountingNumber>();
    SetField(number, "_text", Engine::Handle(text));
    number.Show(0);
    number.CountTo(1500);
    Step(5);
    auto onItsWay = text.Shown();
    EXPECT_NE(onItsWay, "0");
    // A new target replaces the one still being counted to, even when it is lower: the number
    // heads for 1500, then 20, then 12345.
    number.CountTo(20);
    Step(5);
    number.CountTo(12'345);
    Step(5);
    // Deactivation jumps to the target at once. While inactive, the text still follows a change of
    // language and a new target, without any frames.
    object.SetActive(false);
    EXPECT_EQ(text.Shown(), "12.3k");
    auto& languages = *Halvene::Core::GetService<Halvene::Localization::LocalizationService>();
    languages.SetActiveLanguage("German");
    EXPECT_EQ(text.Shown(), "12,3k");
    languages.SetActiveLanguage("English");
    number.CountTo(7);
    EXPECT_EQ(text.Shown(), "7");
    object.SetActive(true);
    Step(60);
    EXPECT_EQ(text.Shown(), "7");
}

TEST_F(ViewsTest, AHintRestoresItsObject)
{
    auto& object = canvas.AddChild("button");
    auto& image = object.Add<Engine::Image>();
    // An unusual colour with half alpha, so that a reset to plain white would be noticed.
    image.SetColor({0.2f, 0.4f, 0.6f, 0.5f});
    auto& hint = object.Add<HintView>();
    hint.StartHint();
    // Starting twice must not need two stops.
    hint.StartHint();
    Step(20);
    EXPECT_GT(object.GetTransform().LocalScale().x, 1);
    EXPECT_GT(image.GetColor().r, 0.2f);
    hint.StopHint();
    Step(20);
    EXPECT_EQ(object.GetTransform().LocalScale(), Engine::Vector3(1));
    EXPECT_EQ(image.GetColor(), (Engine::Color{0.2f, 0.4f, 0.6f, 0.5f}));
}

TEST_F(ViewsTest, AWindowIsReportedEachTimeItIsShown)
{
    std::string seen;
    // Appends a key per report, so a missing or doubled report shows in the text.
    ui.WindowAnalyticShown().Subscribe([&](const std::string& key) { seen += key + " "; });
    auto& window = *ui.GetWindow<ConfirmWindow>();
    window.GetObject().Add<UiWindowAnalytics>().Connect(scene->GetContainer());
    for (int times : {1, 2}) {
        Wait(window.Show());
        Wait(window.Hide());
        EXPECT_EQ(seen, times == 1 ? "ConfirmWindow " : "ConfirmWindow ConfirmWindow ");
    }
}

}  // namespace
