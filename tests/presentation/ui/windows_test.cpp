#include "tests/presentation/ui/windows_test.h"

#include <random>

using namespace Halvene::UI;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Ask = Engine::Task<bool> (Window::*)();
constexpr Ask Show = &Window::Show, Hide = &Window::Hide, ShowAtOnce = &Window::ShowWithoutTransition,
              HideAtOnce = &Window::HideWithoutTransition;

struct Windows : WindowsTest {
    // With a record of what it tells.
    template <class Kind = Window> Kind& AddHeard(std::string key)
    {
        auto& window = Add<Kind>(std::move(key));
        auto note = [this](Halvene::Event<>& event, std::string text) { event.Subscribe([this, text] { log += text + ' '; }); };
        note(window.WillShow, "will-show"), note(window.Shown, "shown"), note(window.Enabled, "enabled");
        note(window.WillHide, "will-hide"), note(window.Hidden, "hidden"), note(window.Disabled, "disabled");
        return window;
    }
    std::string log;
};

std::string Answer(const Engine::Task<bool>& task) { return !task.IsCompleted() ? "none" : task.await_resume() ? "yes" : "no"; }

// Whatever a window does and whoever else comes or goes: it tells each change once, and answers each call once.
TEST_F(Windows, ComeAndGo)
{
    enum State { Hidden, Showing, Visible, Hiding };
    enum Queue { Free, Busy, Locked };
    struct Case {
        State state;
        Ask ask;
        std::string atOnce, then;
        const char *answer, *answerBefore = "";  // of the call that runs already
    };
    const Case cases[] = {
        {Hidden, Show, "will-show ", "shown enabled ", "yes"},
        {Hidden, Hide, "", "", "no"},
        {Hidden, ShowAtOnce, "will-show shown enabled ", "", "yes"},
        {Hidden, HideAtOnce, "", "", "no"},
        {Showing, Show, "", "shown enabled ", "no", "yes"},
        {Showing, Hide, "will-hide ", "hidden ", "yes", "no"},
        {Showing, ShowAtOnce, "", "shown enabled ", "no", "yes"},
        {Showing, HideAtOnce, "will-hide hidden ", "", "yes", "no"},
        {Visible, Show, "", "", "no"},
        {Visible, Hide, "will-hide disabled ", "hidden ", "yes"},
        {Visible, ShowAtOnce, "", "", "no"},
        {Visible, HideAtOnce, "will-hide disabled hidden ", "", "yes"},
        {Hiding, Show, "will-show ", "shown enabled ", "yes", "no"},
        {Hiding, Hide, "", "hidden ", "no", "yes"},
        {Hiding, ShowAtOnce, "will-show shown enabled ", "", "yes", "no"},
        {Hiding, HideAtOnce, "", "hidden ", "no", "yes"},
    };
    for (int number = 0; auto& [state, ask, atOnce, then, answer, answerBefore] : cases)
        for (auto queue : {Free, Busy, Locked}) {
            SCOPED_TRACE(fmt::format("{}, queue {}", number, static_cast<int>(queue)));
            auto& window = AddHeard("window" + std::to_string(number));
            auto& other = Add<Window>("other" + std::to_string(number++));
            if (state == Visible || state == Hiding) Wait(window.ShowWithoutTransition());
            std::optional<Engine::Task<bool>> before;
            if (state == Showing) before = window.Show();
            if (state == Hiding) before = window.Hide();
            Step(5);
            if (queue == Busy) other.Show().Forget();
            if (queue == Locked) hierarchy.queue.Lock();
            log = "";

            auto asked = (window.*ask)();
            bool waits = queue != Free && !before && (ask == Show || ask == Hide);
            EXPECT_EQ(std::exchange(log, ""), waits ? "" : atOnce);
            EXPECT_EQ(window.IsRegisteredInShowQueue(), waits && ask == Show);
            EXPECT_EQ(window.IsRegisteredInHideQueue(), waits && ask == Hide);
            Step(5);
            if (queue == Locked) hierarchy.queue.Unlock();
            Step(60);
            EXPECT_EQ(log, (waits ? atOnce : "") + then);
            EXPECT_EQ(Answer(asked), answer);
            EXPECT_EQ(before ? Answer(*before) : "", answerBefore);
            bool isVisible = answer == std::string("yes") ? ask == Show || ask == ShowAtOnce : state == Showing || state == Visible;
            EXPECT_EQ(window.IsVisible(), isVisible);
            EXPECT_EQ(window.IsHidden(), !isVisible);
            EXPECT_EQ(window.IsEnabled(), isVisible);
            EXPECT_EQ(window.GetObject().IsActive(), isVisible);
            EXPECT_TRUE(hierarchy.queue.IsIdle());
        }
    EXPECT_THAT(complaints, IsEmpty());
}

}  // namespace
