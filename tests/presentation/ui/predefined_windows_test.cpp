/*
 * Tries the activity window, the message dialog and the routines that wait for windows within a
 * running framework. The fixture registers words and look, starts the framework with the UI
 * service and ends it again in its destructor. Tests add windows of their own or fetch those that
 * the service has made, send requests, let frames pass with Step or Wait, and then look at
 * visibility, input and answers. Answers that matter are kept as tasks, the others are dropped
 * with Forget.
 */
#include "engine/look/look.h"
#include "engine/words.h"
#include "framework/neighbours/window_waits.h"
#include "presentation/ui/predefined_windows.h"
#include "presentation/ui/standard_window.h"
#include "presentation/words.h"
#include "tests/support/framework.h"
#include "toolkit/words.h"

using namespace Halvene;
using namespace Halvene::UI;
using Localization::LocalizedEntry;
using Localization::LocalizedText;
using testing::ElementsAre;

namespace {

// The game's own windows, as listed in its configuration.
struct PredefinedTest : FrameworkTest {
    PredefinedTest()
    {
        Engine::AddEngineWords();
        Tarnwick::AddToolkitWords();
        AddPresentationWords();
        Engine::ReadLook();
        services.Add<UpdateHostService, IUpdateHostService>();
        services.Add<UIService, IUIService>();
        framework.emplace(services);
        // After this the activity window and the message dialog exist; the tests fetch both
        // without adding them.
        Wait(Core::Initialize());
    }
    // Ends the framework here, before the base class destroys the services it was started with.
    ~PredefinedTest() override { framework.reset(); }

    template <class Kind> Kind& Add()
    {
        auto& window = world.scenes.Lasting().AddInactive(Engine::FullName<Kind>()).template Add<Kind>();
        ui().RegisterWindow(window);
        return window;
    }
    UIService& ui() { return *Core::GetService<UIService>(); }
};

TEST_F(PredefinedTest, TheActivityWindowBlocksInputUntilItIsHidden)
{
    auto& screen = Add<StandardWindow>();
    auto& popup = Add<ModalWindow>();
    Wait(screen.Show());
    auto& busy = *ui().GetActivityWindow();

    busy.Show().Forget();
    // Input is blocked at once, before a single frame has passed.
    EXPECT_FALSE(screen.IsEnabled());
    Step(60);
    busy.Hide().Forget();
    popup.Show().Forget();  // its transition occupies the queue
    Step();
    // Asked to show again one frame after its hiding began, and while the popup's transition is
    // under way. It must come nonetheless.
    busy.Show().Forget();
    Step(60);
    EXPECT_TRUE(busy.IsVisible());
    EXPECT_TRUE(popup.IsVisible());

    Core::RequestBack();
    Wait(popup.Hide());
    // Neither the back request nor the end of the popup may free the screen while the activity
    // window is still there.
    EXPECT_FALSE(screen.IsEnabled());
    ui().Windows().queue.Lock();  // the activity window ignores the queue
    busy.Hide().Forget();
    Step(30);
    EXPECT_TRUE(screen.IsEnabled());
    ui().Windows().queue.Unlock();
}

// The waits themselves make the screen come and go, as nothing else in the test shows or hides it.
// Both parameters are references and must outlive the routine.
Engine::Routine Flash(StandardWindow& screen, std::vector<bool>& seen)
{
    co_await WaitForWindowShow(&screen);
    seen.push_back(screen.IsVisible());
    co_await WaitForWindowHide(&screen);
    seen.push_back(screen.IsVisible());
    // A key that no window has must end the wait; otherwise the third entry would be missing.
    co_await WaitForWindowShow("no such window");
    seen.push_back(false);
}

TEST_F(PredefinedTest, RoutinesWaitUntilAWindowHasComeOrGone)
{
    std::vector<bool> seen;
    Engine::Routines::Current().Start(Flash(Add<StandardWindow>(), seen));
    // Start returns while the first wait is still going on, so nothing has been noted yet.
    EXPECT_THAT(seen, ElementsAre());
    Step(60);
    EXPECT_THAT(seen, ElementsAre(true, false, false));
}

// Asks again as soon as the first answer is there, when the dialog has only just been pressed.
// Both answers are packed into one number: 1 and then 1 gives 11.
Engine::Task<int> AskTwice(MessageDialogWindow& dialog, const PredefinedWindows::MessageDialogContent& question)
{
    int first = co_await dialog.Show(question);
    co_return 10 * first + co_await dialog.Show(question);
}

TEST_F(PredefinedTest, MessageDialogsReturnThePressedButton)
{
    auto& dialog = *ui().Windows().GetWindow<MessageDialogWindow>();
    auto button = [&](int index) -> Engine::Button& {
        return *dialog.GetObject()
                    .FindChild(index == 0 ? "Panel/Content/Buttons/Negative" : "Panel/Content/Buttons/Positive")
                    ->Find<Engine::Button>();
    };
    PredefinedWindows::MessageDialogContent question;
    question.titleContent = LocalizedText(LocalizedEntry::Key("{0} left"), {LocalizedEntry::Raw("2")});
    // The second caption is raw text with a placeholder but no arguments to fill it, which must do
    // no harm.
    question.buttonsContent = {LocalizedText(LocalizedEntry::Key("Yes")), LocalizedText(LocalizedEntry::Raw("{0}"))};

    std::vector<int> pressed;
    dialog.ButtonPressed.Subscribe([&](int index) { pressed.push_back(index); });
    auto answer = dialog.Show(question);
    Step(60);
    EXPECT_EQ(dialog.GetObject().FindChild("Panel/Title/Label")->Find<Label>()->Shown(), "2 left");
    EXPECT_FALSE(dialog.GetObject().FindChild("Panel/Content/Message")->IsActive()) << "the question has no message";
    EXPECT_FALSE(dialog.GetObject().FindChild("Panel/Content/Buttons/Other")->IsActive());
    EXPECT_FALSE(answer.IsCompleted());
    button(1).clicked.Raise();
    EXPECT_EQ(Wait(answer), 1);
    Step(60);
    EXPECT_TRUE(dialog.IsHidden());

    // A back request presses the button set for hiding. Index 1 exists and is returned; 5 lies
    // beyond the two buttons, so the caller gets -1.
    for (auto [whenHiding, expected] : {std::pair(1, 1), {5, -1}}) {
        question.buttonToPressWhenHiding = whenHiding;
        answer = dialog.Show(question);
        Step(60);
        Core::RequestBack();
        EXPECT_EQ(Wait(answer), expected);
        Step(60);
    }
    EXPECT_THAT(complaints, ElementsAre("Button index '5' is out of bounds."));
    // The event passes on the index as it was set, so the last entry is 5 although that caller was
    // told -1.
    EXPECT_THAT(pressed, ElementsAre(1, 1, 5));

    answer = AskTwice(dialog, question);
    for (int i = 0; i < 2; ++i) {
        Step(60);
        ASSERT_TRUE(dialog.IsVisible());
        button(1).clicked.Raise();
    }
    EXPECT_EQ(Wait(answer), 11);

    answer = dialog.Show(question);
    auto next = dialog.Show(question);
    // A second question takes the dialog over, and whoever asked the first one gets a cancellation
    // instead of an answer.
    EXPECT_THROW(Wait(answer), Engine::CancelledError);
    ui().UnloadAndUnregisterWindow(dialog);
    Step();
    // Unloading the dialog cancels the question that is still open, so that its caller doesn't
    // wait forever.
    EXPECT_THROW(Wait(next), Engine::CancelledError);
}

}  // namespace
