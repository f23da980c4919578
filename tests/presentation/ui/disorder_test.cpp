// Windows of all kinds are asked for all that there is, in any order and also from within what they tell. Whenever they come to rest, each
// call has had its answer, nobody holds a lock, and who is there is seen, has the focus and takes input as it should.
#include "tests/presentation/ui/windows_test.h"

#include <functional>
#include <random>

using namespace Halvene::UI;

namespace {

// Plays random deeds on a hierarchy whose windows may start further deeds from within their own
// events. AddWatched attaches the listeners, Act does one deed, Rest lets things settle and Check
// judges the outcome.
struct Disorder : WindowsTest {
    enum class Stage { Hidden, WillShow, Shown, WillHide };

    // Windows are removed while random, makers and answers still exist, since the listeners reach
    // these through this; a base destructor would run after they are gone.
    ~Disorder() override { hierarchy.RemoveAll(); }

    // Gives 0 to count - 1. The count must be above zero, as a remainder by zero is undefined, so
    // AnyWindow needs a hierarchy that is not empty.
    int Below(int count) { return static_cast<int>(random() % count); }
    Window& AnyWindow() { return *hierarchy.GetWindows()[Below(static_cast<int>(hierarchy.GetWindows().size()))]; }

    template <class Kind> void AddWatched(const std::string& key, const char* mark = nullptr)
    {
        auto& window = Add<Kind>(key);
        if (mark) SetField(window, mark, true);
        // Goes through AddWatched again, so that a replacement has the same key and mark and gets
        // listeners and a stage of its own, starting at Hidden.
        makers[key] = [=, this] { AddWatched<Kind>(key, mark); };
        // Shared by the four listeners below, whose copied pointers keep it alive after this
        // method has returned.
        auto stage = std::make_shared<Stage>(Stage::Hidden);
        auto follow = [&](Halvene::Event<>& event, std::vector<Stage> before, Stage now) {
            event.Subscribe([=, this] {
                EXPECT_THAT(before, testing::Contains(*stage)) << key;
                *stage = now;
                // About one event in six sets off a deed while the window is still telling of its
                // change. With mostDepth at 0 the listeners stay quiet.
                if (depth < mostDepth && Below(6) == 0) Act();
            });
        };
        auto interfere = [this](Halvene::Event<>& event) {
            event.Subscribe([this] {
                if (depth < mostDepth && Below(12) == 0) Act();
            });
        };
        interfere(window.Enabled), interfere(window.Disabled), interfere(window.Deinitialized);
        if constexpr (std::is_base_of_v<FocusableWindow, Kind>) interfere(window.Focused), interfere(window.Unfocused);
        // A transition may be turned around midway: WillShow can follow WillHide and the other way
        // round. Shown straight after WillHide would fail.
        follow(window.WillShow, {Stage::Hidden, Stage::WillHide}, Stage::WillShow);
        follow(window.Shown, {Stage::WillShow}, Stage::Shown);
        follow(window.WillHide, {Stage::WillShow, Stage::Shown}, Stage::WillHide);
        follow(window.Hidden, {Stage::WillHide}, Stage::Hidden);
    }

    void Act()
    {
        ++depth;
        auto& window = AnyWindow();
        int deed = Below(22);
        // Written before the deed, so that what listeners do in turn comes after it: "hud.3
        // >popup1.9 " means that while hud was being shown, a listener asked popup1 to hide.
        story += fmt::format("{}{}.{} ", std::string(depth - 1, '>'), window.Key(), deed);
        if (deed < 8) answers.push_back(window.Show());
        else if (deed < 14) answers.push_back(window.Hide());
        else if (deed < 16) answers.push_back(window.ShowWithoutTransition());
        else if (deed < 18) answers.push_back(window.HideWithoutTransition());
        else if (deed == 18) hierarchy.HideCurrentFocusedWindow();
        else if (deed == 19) window.Drop();
        else if (deed == 20) Replace(window);
        else if (auto* focusable = dynamic_cast<FocusableWindow*>(&window)) focusable->OnPointerClick({});
        --depth;
    }
    void Replace(Window& window)
    {
        // Copied, because make() ends up in AddWatched, which assigns this very entry of makers
        // while the function is still running.
        auto make = makers[window.Key()];
        window.GetObject().Destroy();
        make();
    }
    void Rest()
    {
        // The limit turns a queue that stays locked into a failure in Check instead of an endless
        // loop.
        for (int frames = 0; frames < 2000 && !hierarchy.queue.IsIdle(); ++frames) Step();
        Step(30);
    }
    void Check();

    std::mt19937 random{1};
    std::map<std::string, std::function<void()>> makers;
    std::vector<Engine::Task<bool>> answers;
    std::string story;
    int depth = 0, mostDepth = 0;
};

void Disorder::Check()
{
    EXPECT_TRUE(hierarchy.queue.IsIdle());
    EXPECT_FALSE(hierarchy.history.IsInTransition());
    EXPECT_FALSE(hierarchy.IsFocusInTransition());
    for (auto& answer : answers) EXPECT_TRUE(answer.IsCompleted());
    answers.clear();

    std::vector<Window*> visible;
    for (auto* window : hierarchy.GetWindows()) {
        SCOPED_TRACE(window->Key());
        EXPECT_NE(window->IsVisible(), window->IsHidden());
        EXPECT_EQ(window->GetObject().IsActive(), window->IsVisible());
        if (auto* focusable = dynamic_cast<FocusableWindow*>(window))
            EXPECT_EQ(focusable->IsFocused(), hierarchy.CurrentFocusedWindow() == focusable);
        if (window->IsVisible()) visible.push_back(window);
    }
    EXPECT_THAT(hierarchy.VisibleWindows(), testing::UnorderedElementsAreArray(visible));

    // The null pointers passed as Kind carry a type and no object, so that one generic lambda can
    // count windows of a given class.
    auto is = []<class Kind>(Window* window, Kind*) { return dynamic_cast<Kind*>(window) != nullptr; };
    auto count = [&](auto* kind) { return std::ranges::count_if(visible, [&](auto* window) { return is(window, kind); }); };
    bool isLocked = count(static_cast<ModalWindow*>(nullptr)) > 0;
    EXPECT_EQ(hierarchy.IsLockedByModal(), isLocked);
    // With hud and popup1 visible and popup1 focused, popup1 must take input and hud must not.
    for (auto* window : visible) EXPECT_EQ(window->IsEnabled(), !isLocked || hierarchy.CurrentFocusedWindow() == window) << window->Key();
    EXPECT_LE(count(static_cast<StandardWindow*>(nullptr)), 1);
}

TEST_F(Disorder, EndsInOrder)
{
    for (std::string number : {"1", "2", "3"}) {
        AddWatched<StandardWindow>("screen" + number);
        AddWatched<StandardWindow>("swapped" + number, "supportsSimultaneousTransition");
        AddWatched<ModalWindow>("popup" + number);
    }
    AddWatched<HudWindow>("hud");
    AddWatched<HudWindow>("queued", "useQueue");
    AddWatched<FreeWindow>("free");
    for (int round = 0; round < 700 && !HasFailure(); ++round) {
        story.clear();
        mostDepth = 3;
        for (int deeds = Below(12); deeds > 0; --deeds) {
            Act();
            // Gives 0 to 22 frames, and none in 7 of 18 cases, so that deeds often meet in the
            // same frame or amid a transition.
            Step(Below(3) * Below(12));
        }
        // From here on listeners start nothing new; otherwise the windows might not come to rest
        // and the story would still grow.
        mostDepth = 0;
        Rest();
        SCOPED_TRACE(fmt::format("{}: {}", round, story));
        Check();
        if (auto* screen = hierarchy.history.Top(); screen && screen->IsHidden()) {  // the one over it has been destroyed
            EXPECT_TRUE(Wait(screen->Show()));
            Rest();
            Check();
        }
    }
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
