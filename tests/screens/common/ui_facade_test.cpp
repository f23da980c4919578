/*
 * Drives the UI facade and its popups through simulated frames and taps: questions with a yes or
 * no answer, locks, tooltips and the wait for a window. ScreensTest turns the state of a question
 * into text, so a test can ask, step, tap a button and compare what the asker was told. Answers
 * arrive over frames, so the tests settle between a tap and the check. One test mixes random deeds
 * and then requires that no question or lock is left.
 */
#include "screens/common/popups/confirm_window.h"
#include "screens/common/popups/silent_lock_window.h"
#include "screens/common/popups/tooltips_window.h"
#include "screens/common/silent_lock.h"
#include "tests/support/screen_test.h"

#include <list>
#include <random>

using namespace Tarnwick::Pellaro::UI;

namespace {

using Answer = Engine::Task<bool>;

struct ScreensTest : ScreenTest {
    // The returned task completes with true for consent. Dropping it withdraws the question.
    Answer Ask(std::string title = "Leave?", bool isPositive = true)
    {
        return ui.ShowWindowAsync<ConfirmWindow>(
            {.Title = std::move(title), .ConfirmText = "Yes", .RejectText = "No", .ConfirmIsPositive = isPositive});
    }
    std::string Title() { return Part("Panel/Title/TitleText").Find<Engine::Text>()->GetText(); }
    // Both the window and the path must exist, since neither pointer is checked.
    Engine::Object& Part(const char* path) { return *ui.GetWindow<ConfirmWindow>()->GetObject().FindChild(path); }
    void TapPart(const char* path) { Tap(*Part(path).GetTransform().Rect()); }
    // Looks at the task without waiting: await_resume is called only once the task is completed,
    // and there it either returns the answer or throws the cancellation.
    static std::string Told(const Answer& answer)
    {
        if (!answer.IsCompleted()) return "nothing yet";
        try {
            return answer.await_resume() ? "yes" : "no";
        } catch (const Engine::CancelledError&) {
            return "cancelled";
        }
    }
};

TEST_F(ScreensTest, AWindowIsMadeWhenItIsFirstNeeded)
{
    EXPECT_FALSE(ui.HasWindow<ConfirmWindow>());
    EXPECT_FALSE(ui.IsWindowVisible<ConfirmWindow>());
    // Hiding or querying a window that was not made yet must not make it.
    ui.HideWindow<ConfirmWindow>();
    EXPECT_FALSE(ui.HasWindow<ConfirmWindow>());
    auto* window = ui.ShowWindow<ConfirmWindow>();
    // A second show returns the same window instead of making another.
    EXPECT_EQ(ui.ShowWindow<ConfirmWindow>(), window);
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<ConfirmWindow>());
    EXPECT_EQ(window->SourceScene(), "Test");
}

TEST_F(ScreensTest, AQuestionHasTwoAnswers)
{
    constexpr auto positive = "Panel/Content/Buttons/PositiveButton", negative = "Panel/Content/Buttons/NegativeButton";
    struct Case {
        const char* pressed;
        bool isPositive;
        const char* answer;
    };
    // ConfirmIsPositive says which button means yes: with false, the positive button answers no
    // and the negative one yes. The close button is tried with false, where it answers no.
    for (auto& [pressed, isPositive, answer] : std::initializer_list<Case>{{positive, true, "yes"},
                                                                           {negative, true, "no"},
                                                                           {positive, false, "no"},
                                                                           {negative, false, "yes"},
                                                                           {"Panel/CloseButton", false, "no"}}) {
        SCOPED_TRACE(pressed);
        auto asked = Ask("Leave?", isPositive);
        Settle();
        EXPECT_EQ(Told(asked), "nothing yet");
        TapPart(pressed);
        // The second tap comes when the question is already answered, and must not change the
        // answer.
        TapPart(pressed);
        Settle();
        EXPECT_EQ(Told(asked), answer);
        EXPECT_FALSE(ui.IsWindowVisible<ConfirmWindow>());
    }
    auto asked = Ask();
    Settle();
    // Going back counts as a refusal.
    Halvene::Core::RequestBack();
    Settle();
    EXPECT_EQ(Told(asked), "no");
}

TEST_F(ScreensTest, QuestionsWaitForEachOther)
{
    auto first = Ask("First?"), second = Ask("Second?");
    Settle();
    EXPECT_EQ(Title(), "First?");
    TapPart("Panel/Content/Buttons/PositiveButton");
    Settle();
    EXPECT_EQ(Title(), "Second?");
    EXPECT_TRUE(ui.IsWindowVisible<ConfirmWindow>());
    EXPECT_EQ(Told(first) + ", " + Told(second), "yes, nothing yet");
    {
        // Moving the task into this block destroys it at the closing brace, which is how an asker
        // gives up its question.
        auto forgotten = std::move(second);
    }
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<ConfirmWindow>()) << "nobody waits for its answer";
}

// At any moment while it opens or is open.
TEST_F(ScreensTest, AWindowGoesWithItsSceneAndCancelsItsWaiters)
{
    // The runs share one facade, so the window of an earlier run must be gone before the next one
    // asks.
    for (int frames : {0, 1, 5, 40}) {
        SCOPED_TRACE(frames);
        world.scenes.Create("Match");
        // One question is on show and the other waits behind it. Both have to be cancelled, and
        // the wait for closing has to end as well.
        auto asked = Ask(), next = Ask();
        auto closed = ui.WaitUntilClosed<ConfirmWindow>();
        Step(frames);
        EXPECT_EQ(ui.FindWindow<ConfirmWindow>()->SourceScene(), "Match");
        Wait(world.scenes.Unload("Match"));
        Step(2);
        EXPECT_FALSE(ui.HasWindow<ConfirmWindow>());
        EXPECT_EQ(Told(asked) + ", " + Told(next), "cancelled, cancelled");
        EXPECT_TRUE(closed.IsCompleted());
        EXPECT_FALSE(windows.IsLockedByModal());
    }
}

TEST_F(ScreensTest, WaitingForAWindowCanTimeOutOrBeCancelled)
{
    // GetWindowAsync does not make the window but waits until somebody else does. Here GetWindow
    // makes it, and the waiter receives that very window.
    auto window = ui.GetWindowAsync<ConfirmWindow>(10);
    Step(2);
    EXPECT_FALSE(window.IsCompleted());
    auto* made = ui.GetWindow<ConfirmWindow>();
    EXPECT_EQ(Wait(window), made);

    // Without this the next request would find the existing window, and there would be nothing to
    // cancel.
    made->GetObject().Destroy();
    Engine::CancellationSource source;
    auto cancelled = ui.GetWindowAsync<ConfirmWindow>(10, source.Token());
    source.Cancel();
    EXPECT_EQ(Wait(cancelled), nullptr);
    // Cancelling returns null silently, whereas running out of time returns null and leaves a
    // complaint.
    EXPECT_THAT(complaints, testing::IsEmpty());
    EXPECT_EQ(Wait(ui.GetWindowAsync<ConfirmWindow>(0)), nullptr);
    EXPECT_THAT(std::exchange(complaints, {}), testing::ElementsAre(testing::HasSubstr("timeout")));
}

TEST_F(ScreensTest, ALockStaysUntilAllItsKeysAreReleased)
{
    // Pointers to members let one table run both pairs of methods.
    struct Lock {
        void (UiFacade::*lock)(const std::string& key);
        void (UiFacade::*unlock)(const std::string& key);
    };
    struct Case {
        bool locks;
        const char* key;
        bool isLocked;
    };
    // Both kinds of lock count per key. Key a is locked twice, so its first release leaves one and
    // the second frees the screen; releasing b, which is not held, changes nothing. The surplus
    // release of a leaves no debt behind, as b locks right after it.
    for (auto& [lock, unlock] : {Lock{&UiFacade::LockUiSilent, &UiFacade::UnlockUiSilent}, {&UiFacade::LockUi, &UiFacade::UnlockUi}})
        for (auto& [locks, key, isLocked] : std::initializer_list<Case>{{true, "a", true},
                                                                        {true, "a", true},
                                                                        {false, "b", true},
                                                                        {false, "a", true},
                                                                        {false, "a", false},
                                                                        {false, "a", false},
                                                                        {true, "b", true},
                                                                        {false, "b", false}}) {
            (ui.*(locks ? lock : unlock))(key);
            Settle();
            EXPECT_EQ(windows.IsLockedByModal(), isLocked);
        }

    // A window that opens above a lock can be used.
    std::optional<SilentLock> lock(std::in_place, ui, "summary");
    auto asked = Ask();
    Settle();
    TapPart("Panel/Content/Buttons/PositiveButton");
    Settle();
    EXPECT_EQ(Told(asked), "yes");
    EXPECT_TRUE(ui.GetWindow<SilentLockWindow>()->IsEnabled());
    lock.reset();
    EXPECT_FALSE(windows.IsLockedByModal());
}

// The asker may be gone before the answer, and the window may go with its scene. Fingers press whatever appears, and stay on it.
TEST_F(ScreensTest, NothingRemainsOfInterruptedQuestions)
{
    // Popping an Asker from the list destroys it, possibly with its question still open. hasHeard
    // becomes true after an answer and after a cancellation alike.
    struct Asker : Engine::TaskOwner {
        Engine::Task<> Ask(UiFacade& ui, int number)
        {
            try {
                co_await ui.ShowWindowAsync<ConfirmWindow>({.Title = std::to_string(number)});
            } catch (const Engine::CancelledError&) {
            }
            hasHeard = true;
        }
        bool hasHeard = false;
    };
    // The fixed seed repeats the same draws, so that a failing round can be reproduced.
    std::mt19937 random(3);
    // Gives 0 to count - 1. The count must not be zero, hence the check for empty buttons below.
    auto below = [&](std::size_t count) { return static_cast<int>(random() % count); };
    auto& screen = Halvene::Core::GetService<Halvene::UI::UIService>()->RootObject();
    // A list keeps its elements in place while others are added or removed, so a running Ask keeps
    // a valid this.
    std::list<Asker> askers;
    std::list<SilentLock> locks;
    for (int round = 0; round < 60 && !HasFailure(); ++round) {
        SCOPED_TRACE(round);
        for (int deeds = below(20); deeds > 0; --deeds) {
            int deed = below(10);
            // Collected anew for each deed, because the frames between deeds may destroy buttons.
            auto buttons = screen.FindAllBelow<Engine::Button>();
            // Deeds 0 to 2 ask, and 7 loads or unloads the scene. Deeds 3 and 5 with nothing to
            // remove fall through to the last branch and press a button, as 9 does.
            if (deed < 3) askers.emplace_back().Ask(ui, round).Forget();
            else if (deed == 3 && !askers.empty()) askers.pop_front();
            else if (deed == 4) locks.emplace_back(ui, "lock");
            else if (deed == 5 && !locks.empty()) locks.pop_front();
            else if (deed == 6) Halvene::Core::RequestBack();
            else if (deed == 7 && world.scenes.IsLoaded("Match")) Wait(world.scenes.Unload("Match"));
            else if (deed == 7) world.scenes.Create("Match");
            else if (deed == 8) Lift();
            else if (!buttons.empty()) Press(*buttons[below(buttons.size())]);
            // The first factor is often 0, so several deeds can fall into the same frame.
            Step(below(2) * below(30));
        }
        // Fingers and locks go first. Then going back, up to 30 times, refuses the questions that
        // are still queued.
        world.input.ReleaseAll();
        locks.clear();
        for (int questions = 0; questions < 30 && !std::ranges::all_of(askers, &Asker::hasHeard); ++questions)
            Settle(), Halvene::Core::RequestBack();
        EXPECT_TRUE(std::ranges::all_of(askers, &Asker::hasHeard));
        askers.clear();
        Settle();
        EXPECT_FALSE(windows.IsLockedByModal());
    }
}

TEST_F(ScreensTest, ATooltipTakesThePlaceOfTheLast)
{
    ui.ShowTooltipText("Not enough coins!");
    Step(30);
    ui.ShowTooltipText("Not enough keys!");
    Step(2);
    auto& notice = *ui.GetWindow<TooltipsWindow>()->GetObject().FindChild("Notice");
    EXPECT_EQ(notice.FindChild("Body/InfoText")->Find<Engine::Text>()->GetText(), "Not enough keys!");
    // The animation has started over; that of the first notice would be 30 frames further on.
    EXPECT_LT(notice.Find<Engine::Animation>()->Time(), 0.1f);
    // A tooltip on the screen must not count as UI under the pointer.
    EXPECT_FALSE(ui.IsPointerOverUIElement());
}

}  // namespace
