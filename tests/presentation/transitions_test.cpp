/*
 * Plays the show and hide transitions of an effect group and checks the visibility of the parts
 * and the reports to the callers. The fixture builds a window whose parts differ in the kind of
 * transition that moves them, and steps time in tenths of a second. Since the fades are linear,
 * the alpha after a number of frames can be worked out by hand. Callbacks write to a log, which
 * shows which call ended, how and in what order.
 */
#include "engine/graphics/flat/particles.h"
#include "engine/templates/vocabulary.h"
#include "framework/neighbours/ui.h"
#include "presentation/effects/effect_group.h"
#include "tests/presentation/effects_test.h"

#include <random>

using namespace Halvene::Effects;
using Engine::Object;

namespace {

// Gives the effect group an element to belong to. The answers of the interface are constants, so
// they don't follow the transitions.
struct FadingWindow final : Engine::Component, Halvene::UI::IUIElement {
    EffectGroup effects{*this};

    Engine::Task<bool> Show() override { co_return true; }
    Engine::Task<bool> Hide() override { co_return true; }
    Engine::Task<bool> ShowWithoutTransition() override { co_return true; }
    Engine::Task<bool> HideWithoutTransition() override { co_return true; }
    bool IsVisible() const override { return true; }
    bool IsHidden() const override { return false; }
    bool IsShowing() const override { return false; }
    bool IsHiding() const override { return false; }
    bool IsRegisteredInShowQueue() const override { return false; }
    bool IsRegisteredInHideQueue() const override { return false; }
};

// The window and each of its parts fade linearly, each in one kind of transition.
constexpr auto fadingWindow = R"(
object: Window
FadingWindow: {}
CanvasGroup: {}
Effect:
  controlMode: Transition
  data: &fade { mainEffectCurve: { keys: [[0, 0, 1, 1], [1, 1, 1, 1]] }, effectorData: [AlphaEffectorData: {}] }
children:
  - { object: Show, CanvasGroup: {}, Effect: { controlMode: TransitionShow, data: *fade } }
  - { object: Hide, CanvasGroup: {}, Effect: { controlMode: TransitionHide, data: *fade } }
  - { object: Alone, CanvasGroup: { alpha: 0.5 }, Effect: { data: *fade } }
  - { object: Other, FadingWindow: {}, children: [{ object: Part, CanvasGroup: { alpha: 0.5 }, Effect: { controlMode: Transition, data: *fade } }] }
)";

struct TransitionsTest : EffectsTest {
    TransitionsTest()
    {
        Engine::Vocabulary::Known().Add<FadingWindow>();
        window = Make(fadingWindow).Find<FadingWindow>();
        // Showing takes one second and hiding two, so a tenth of a second moves alpha by 0.1 on
        // the way up and by 0.05 on the way down.
        window->effects.ShowTransitionTime = 1;
        window->effects.HideTransitionTime = 2;
        Step(1, 0);
    }
    // The callback keeps its own copy of the text and adds it to the log when it is called.
    EffectGroup::Callback Note(std::string text)
    {
        return [this, text] { log += text + "|"; };
    }
    void Show() { last = window->effects.PlayShowTransition(Note("shown"), Note("not shown")); }
    void Hide() { last = window->effects.PlayHideTransition(Note("hidden"), Note("not hidden")); }
    void ShowAtOnce() { window->effects.PlayImmediateShowTransition(); }
    void HideAtOnce() { window->effects.PlayImmediateHideTransition(); }
    void Stop() { window->effects.StopTransition(last); }
    // An entry for the table of moves below: lets frames pass without a new request.
    void Wait() {}

    float AlphaOf(std::string_view part) { return Alpha(*window->GetObject().FindChild(part)); }
    std::string log;
    FadingWindow* window;
    // The number of the latest transition, which Stop needs.
    int last = 0;
};

TEST_F(TransitionsTest, MoveTheirOwnEffectsAndCanReverseMidway)
{
    struct Move {
        void (TransitionsTest::*call)();
        int frames;  // of a tenth of a second
        // Alpha of the window itself, which moves both ways, and of the parts "Show" and "Hide".
        float all, whenShown, whenHidden;
        const char* reports = "";
    };
    using T = TransitionsTest;
    // Reversing goes on from the current alpha, with the part that was moving. In the second case,
    // Show reaches 0.4 and four frames of Hide take 4 * 0.05 off, which leaves 0.2 for the window
    // and "Show", while "Hide" stays at 1. After a stop, as in the last case, Hide starts anew: it
    // takes all its 20 frames and moves its own part. A success is reported one frame after the
    // end is reached, so ten frames of Show give 1 and the eleventh gives "shown".
    const std::vector<Move> cases[] = {
        {{&T::Show, 4, 0.4f, 0.4f, 1},
         {&T::Wait, 6, 1, 1, 1},
         {&T::Wait, 1, 1, 1, 1, "shown|"},
         {&T::Hide, 10, 0.5f, 1, 0.5f},
         {&T::Wait, 11, 0, 1, 0, "hidden|"},
         {&T::Show, 5, 0.5f, 0.5f, 1}},
        {{&T::Show, 4, 0.4f, 0.4f, 1}, {&T::Hide, 4, 0.2f, 0.2f, 1, "not shown|"}, {&T::Wait, 5, 0, 0, 1, "hidden|"}},
        {{&T::ShowAtOnce, 0, 1, 1, 1},
         {&T::Hide, 10, 0.5f, 1, 0.5f},
         {&T::Show, 2, 0.7f, 1, 0.7f, "not hidden|"},
         {&T::Hide, 4, 0.5f, 1, 0.5f, "not shown|"},
         {&T::Show, 6, 1, 1, 1, "not hidden|shown|"}},
        {{&T::Show, 4, 0.4f, 0.4f, 1}, {&T::HideAtOnce, 1, 0, 1, 0, "not shown|"}, {&T::ShowAtOnce, 9, 1, 1, 1}},
        {{&T::Show, 4, 0.4f, 0.4f, 1},
         {&T::Stop, 9, 0.4f, 0.4f, 1, "not shown|"},
         {&T::Stop, 1, 0.4f, 0.4f, 1},
         {&T::Hide, 20, 0, 1, 0},
         {&T::Wait, 1, 0, 1, 0, "hidden|"}},
    };
    for (int number = 0; auto& moves : cases) {
        SCOPED_TRACE(++number);
        for (int place = 0; auto& [call, frames, all, whenShown, whenHidden, reports] : moves) {
            SCOPED_TRACE(++place);
            // A frame without any time, so it adds nothing to the alphas expected below.
            Step(1, 0);
            (this->*call)();
            Step(frames, 0.1);
            EXPECT_NEAR(Alpha(window->GetObject()), all, 1e-4);
            EXPECT_NEAR(AlphaOf("Show"), whenShown, 1e-4);
            EXPECT_NEAR(AlphaOf("Hide"), whenHidden, 1e-4);
            // Empties the log too, so each move is checked for its own reports alone.
            EXPECT_EQ(std::exchange(log, ""), reports);
        }
        // Prepares the window for the next case. By now the calls have been reported, so this must
        // add nothing.
        window->effects.ResetStatus();
        EXPECT_EQ(log, "");
    }
    // "Alone" names no control mode and "Part" belongs to the window nested inside, so neither may
    // have moved.
    EXPECT_EQ(AlphaOf("Alone"), 0.5f);
    EXPECT_EQ(AlphaOf("Other/Part"), 0.5f);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(TransitionsTest, DoNotJumpInALongFrame)
{
    Show();
    // A single frame of three seconds is longer than the whole transition, but moves it by just a
    // tenth of a second.
    Step(1, 3);
    EXPECT_NEAR(Alpha(window->GetObject()), 0.1, 1e-4);
}

// Whatever interrupts it, each call is notified of its end exactly once, and what is shown is fully visible.
TEST_F(TransitionsTest, NotifyEachCallOfItsEndOnce)
{
    std::mt19937 random(7);
    auto& effects = window->effects;
    // Counts the reports for each call, which is known by its index. The callbacks keep the index
    // and not a reference, as the vector grows while they wait.
    std::vector<int> ends;
    std::vector<std::function<void()>> whenFailed;
    bool isShow = false;
    int successes = 0;
    std::function<void()> act = [&] {
        std::size_t call = ends.size();
        // Five of eight numbers play a transition, in alternating directions. The others stop the
        // last one, stop whatever runs, or show or hide at once.
        auto one = random() % 8;
        if (one < 5) {
            // The entry has to exist before the transition is played, as callbacks count in it.
            ends.push_back(0);
            isShow = !isShow;
            // The direction is copied, because isShow will have changed by the time a later call
            // is made.
            auto succeeded = [&, call, show = isShow] {
                ++ends[call], ++successes;
                EXPECT_EQ(Alpha(window->GetObject()), show ? 1 : 0);
                if (show) EXPECT_EQ(AlphaOf("Show") + AlphaOf("Hide"), 2);
                // Sometimes makes the next request from within the callback, while the effect
                // group is still reporting.
                if (random() % 4 == 0) act();
            };
            auto failed = [&, call] {
                ++ends[call];
                if (random() % 4 == 0) act();
            };
            last = isShow ? effects.PlayShowTransition(succeeded, failed) : effects.PlayHideTransition(succeeded, failed);
        } else if (one == 5) effects.StopTransition(last);
        else if (one == 6) effects.StopTransition();
        else isShow = random() % 2, isShow ? ShowAtOnce() : HideAtOnce();
    };
    for (int i = 0; i < 5000; ++i) {
        act();
        // From 0 to 27 frames, so at times a transition of two seconds can finish, and at times
        // the next request comes with no frame in between.
        Step(static_cast<int>(random() % 4) * static_cast<int>(random() % 10), 0.1);
    }
    // A call still running would leave a 0 in ends.
    effects.StopTransition();
    // Makes sure that the checks in the success callback were reached often enough to mean
    // something.
    EXPECT_GT(successes, 100);
    EXPECT_THAT(ends, testing::Each(1));
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(TransitionsTest, IgnorePartsThatHaveMovedElsewhere)
{
    ShowAtOnce();
    auto& part = *window->GetObject().FindChild("Hide");
    // The part is no longer below the window, so hiding the window must leave it visible.
    part.SetParent(&canvas);
    HideAtOnce();
    EXPECT_EQ(Alpha(window->GetObject()), 0);
    EXPECT_EQ(Alpha(part), 1);
}

TEST_F(TransitionsTest, FailWithoutTheirElement)
{
    Show();
    window->GetObject().Destroy();
    // Destroying the object reports nothing by itself. The next request does: it fails the show
    // that was running and then itself, with one complaint.
    EXPECT_EQ(log, "");
    Hide();
    EXPECT_EQ(log, "not shown|not hidden|");
    EXPECT_THAT(complaints, testing::SizeIs(1));
    Step(20, 0.1);
}

TEST_F(TransitionsTest, StartParticlesOnlyInTheirOwnDirection)
{
    // A burst is exactly one particle, nothing else is emitted, and a particle lives for 99
    // seconds. The count therefore tells how often the system was played: in the second round,
    // "Opening" has 2 and "Closing" 1 until the window hides.
    auto& object = Make(R"(
object: Window
FadingWindow: {}
Effect:
  - { controlMode: TransitionShow, data: { effectorData: [PlayParticleEffectorData: { ParticleSystemSceneObject: Opening }] } }
  - { controlMode: TransitionHide, data: { effectorData: [PlayParticleEffectorData: { ParticleSystemSceneObject: Closing }] } }
children:
  - { object: Opening, Particles: &sparks { rate: 0, isLooping: false, isEmitting: false, bursts: [{ minCount: 1, maxCount: 1 }], lifetime: [99, 99] } }
  - { object: Closing, Particles: *sparks }
)");
    // Show and Hide go through this member, so from here on they act on the new window.
    window = object.Find<FadingWindow>();
    auto count = [&](const char* part) { return object.FindChild(part)->Find<Engine::Particles>()->Count(); };
    for (int round = 1; round <= 3; ++round) {
        Show();
        Step(9, 0.1);
        EXPECT_EQ(count("Opening"), round);
        EXPECT_EQ(count("Closing"), round - 1);
        Hide();
        Step(9, 0.1);
        EXPECT_EQ(count("Opening"), round);
        EXPECT_EQ(count("Closing"), round);
    }
}

}  // namespace
