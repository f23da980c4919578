/*
 * Shows and hides windows of several kinds in one hierarchy and checks their events, the answers
 * of the calls and the state in the end. Calls return tasks that complete while the test steps
 * through frames, with true if the call brought about its change and false if it changed nothing
 * or was overtaken. Locking the hierarchy's queue holds requests back, so that several can meet
 * before the first one runs. The tests go from a single window to screens that replace each other
 * and popups that lie above them.
 */
#include "tests/presentation/ui/hierarchy_test.h"

using namespace Halvene::UI;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Ask = Engine::Task<bool> (Window::*)();
// As member pointers the four calls can stand in tables and be compared, which the expectations
// below rely on.
constexpr Ask Show = &Window::Show, Hide = &Window::Hide, ShowAtOnce = &Window::ShowWithoutTransition,
              HideAtOnce = &Window::HideWithoutTransition;

struct WindowsTest : HierarchyTest {
    // Adds a window whose events are recorded.
    template <class Kind = Window> Kind& AddHeard(std::string key)
    {
        auto& window = Add<Kind>(std::move(key));
        // The text is captured by value because the listener outlives this call. The space after
        // each word lets a test compare a whole sequence, such as "will-show shown enabled ", with
        // one string.
        auto note = [this](Halvene::Event<>& event, std::string text) { event.Subscribe([this, text] { log += text + ' '; }); };
        note(window.WillShow, "will-show"), note(window.Shown, "shown"), note(window.Enabled, "enabled");
        note(window.WillHide, "will-hide"), note(window.Hidden, "hidden"), note(window.Disabled, "disabled");
        return window;
    }
    std::string log;
};

// The result is read only from a completed task; "none" makes a call that never ended show up as a
// failed comparison.
std::string Answer(const Engine::Task<bool>& task) { return !task.IsCompleted() ? "none" : task.await_resume() ? "yes" : "no"; }

// Whatever a window does and whichever others show or hide, it reports each change once and completes each call once.
TEST_F(WindowsTest, ReportEachChangeAndCompleteEachCallOnce)
{
    // What the window is doing when the call under test arrives.
    enum State { Hidden, Showing, Visible, Hiding };
    // Whether the queue is empty, occupied by the transition of another window, or locked by the
    // test.
    enum Queue { Free, Busy, Locked };
    struct Case {
        // The events are split into those raised before the call returns and those that follow in
        // later frames. For a window that is Showing, Hide raises "will-hide " at once and "hidden
        // " later; there is no "disabled", since the window had not been enabled yet. The Hide
        // then answers "yes" and the overtaken Show "no".
        State state;
        Ask ask;
        std::string atOnce, then;
        const char *answer, *answerBefore = "";  // of the call that is already running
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
    // The number counts the runs, not the cases, and gives each run windows with keys of their
    // own. With three queues for each case, run 17 is case 5, counted from 0, with the locked
    // queue.
    for (int number = 0; auto& [state, ask, atOnce, then, answer, answerBefore] : cases)
        for (auto queue : {Free, Busy, Locked}) {
            SCOPED_TRACE(fmt::format("{}, queue {}", number, static_cast<int>(queue)));
            auto& window = AddHeard("window" + std::to_string(number));
            auto& other = Add<Window>("other" + std::to_string(number++));
            if (state == Visible || state == Hiding) Wait(window.ShowWithoutTransition());
            std::optional<Engine::Task<bool>> before;
            if (state == Showing) before = window.Show();
            if (state == Hiding) before = window.Hide();
            // The transition must still be running after these frames, or the Showing and Hiding
            // rows would test a window at rest.
            Step(5);
            // The other window is asked only now, so that its transition still occupies the queue
            // when the call under test comes.
            if (queue == Busy) other.Show().Forget();
            if (queue == Locked) hierarchy.queue.Lock();
            log = "";

            auto asked = (window.*ask)();
            // A call has to queue only if it wants a transition and the window is at rest. The
            // calls without transition pass the queue, and a window in the middle of a transition
            // turns round at once. Even Hide on a hidden window takes its place in the queue, and
            // answers "no" when its turn comes.
            bool waits = queue != Free && !before && (ask == Show || ask == Hide);
            EXPECT_EQ(std::exchange(log, ""), waits ? "" : atOnce);
            EXPECT_EQ(window.IsRegisteredInShowQueue(), waits && ask == Show);
            EXPECT_EQ(window.IsRegisteredInHideQueue(), waits && ask == Hide);
            Step(5);
            if (queue == Locked) hierarchy.queue.Unlock();
            Step(60);
            // A call that had to wait raises its immediate events later too, so both parts are
            // expected together here.
            EXPECT_EQ(log, (waits ? atOnce : "") + then);
            EXPECT_EQ(Answer(asked), answer);
            EXPECT_EQ(before ? Answer(*before) : "", answerBefore);
            // After "yes" the call decides the final state. After "no" the window ends where it
            // was already heading: one that was Hiding and is asked to hide ends hidden.
            bool isVisible = answer == std::string("yes") ? ask == Show || ask == ShowAtOnce : state == Showing || state == Visible;
            EXPECT_EQ(window.IsVisible(), isVisible);
            EXPECT_EQ(window.IsHidden(), !isVisible);
            EXPECT_EQ(window.IsEnabled(), isVisible);
            EXPECT_EQ(window.GetObject().IsActive(), isVisible);
            EXPECT_TRUE(hierarchy.queue.IsIdle());
        }
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(WindowsTest, WaitForEachOther)
{
    auto& window = AddHeard("window");
    Wait(window.ShowWithoutTransition());
    log = "";
    hierarchy.queue.Lock();
    // Both requests wait while the window is visible. Hide followed by Show leads back to the same
    // state, so both are dropped without an event.
    auto hidden = window.Hide(), shown = window.Show();
    hierarchy.queue.Unlock();
    Step(2);
    EXPECT_EQ(Answer(hidden) + Answer(shown), "nono") << "together they would change nothing";
    EXPECT_EQ(log, "");

    hierarchy.queue.Lock();
    hidden = window.Hide();
    // This call does not wait, and answers "no" because the window is still visible. It must
    // nevertheless withdraw the waiting Hide, which would otherwise run after the unlocking.
    shown = window.ShowWithoutTransition();
    hierarchy.queue.Unlock();
    Step(30);
    EXPECT_EQ(Answer(hidden) + Answer(shown), "nono");
    EXPECT_TRUE(window.IsVisible()) << "the latest request counts";
}

TEST_F(WindowsTest, TheLatestRequestCounts)
{
    auto& window = Add<ModalWindow>("window");
    // Each row ends with Show or Hide, never with a call without transition, because the
    // expectation below compares the last call with Show only.
    const std::vector<Ask> wishes[] = {{Show, Hide},       {Hide, Show},       {Show, Hide, Show},       {Hide, Show, Hide},
                                       {Hide, Hide, Show}, {Show, Show, Hide}, {Show, HideAtOnce, Show}, {Hide, ShowAtOnce, Hide}};
    // One window serves all 32 runs, so each run first puts it into its starting state without a
    // transition.
    for (bool isFree : {true, false})
        for (auto start : {ShowAtOnce, HideAtOnce})
            for (int number = 0; auto& calls : wishes) {
                SCOPED_TRACE(fmt::format("{}, {}, {}", isFree, start == ShowAtOnce, number++));
                (window.*start)().Forget();
                Step(2);
                // With a free queue each call meets the effects of the one before; with a locked
                // one they pile up and are settled together.
                if (!isFree) hierarchy.queue.Lock();
                for (auto call : calls) (window.*call)().Forget();
                if (!isFree) hierarchy.queue.Unlock();
                Step(60);
                EXPECT_EQ(window.IsVisible(), calls.back() == Show);
            }
}

TEST_F(WindowsTest, KeepTheirTurnInTheQueue)
{
    auto &news = Add<ModalWindow>("news"), &question = Add<ModalWindow>("question");
    auto &menu = Add<StandardWindow>("menu"), &shop = Add<StandardWindow>("shop"), &team = Add<StandardWindow>("team");
    Wait(menu.Show());
    hierarchy.queue.Lock();
    // The second request for shop replaces the one for team, while the popups do not compete with
    // the screens. The type of the list is spelled out because the pointers are of different
    // classes.
    for (Window* window : std::initializer_list<Window*>{&shop, &team, &shop, &news, &question, &news}) window->Show().Forget();
    // Team's request is still held by the lock here, so the listener is in place before the window
    // could be shown.
    team.WillShow.Subscribe([] { ADD_FAILURE() << "shown although a later request had replaced it"; });
    hierarchy.queue.Unlock();
    Step(120);
    EXPECT_TRUE(shop.IsVisible() && news.IsVisible() && question.IsVisible());

    Wait(question.Hide()), Wait(news.Hide());
    auto shown = menu.Show();
    // After five frames shop is on its way out and menu has not appeared yet. Taking menu back now
    // must bring shop back, or the player would be left without a screen.
    Step(5);
    EXPECT_TRUE(shop.IsHiding());
    EXPECT_TRUE(Wait(menu.HideWithoutTransition())) << "the menu was about to be shown";
    Step(60);
    EXPECT_TRUE(Wait(shown));
    EXPECT_TRUE(shop.IsVisible());

    menu.Show().Forget();
    Step(5);
    // The same gap as above, but now the window that should come is destroyed instead of hidden.
    menu.GetObject().Destroy();
    Step(60);
    EXPECT_TRUE(shop.IsVisible()) << "no other window has taken its place";
}

TEST_F(WindowsTest, ScreensFollowEachOther)
{
    std::string changes;
    auto name = [](StandardWindow* window) { return window ? window->Key() : "-"; };
    // The start of a change is written as from>to and its end as from:to, with "-" where there is
    // no window.
    hierarchy.history.TransitionWillStart.Subscribe([&](auto* from, auto* to) { changes += name(from) + ">" + name(to) + " "; });
    hierarchy.history.TransitionEnded.Subscribe([&](auto* from, auto* to) { changes += name(from) + ":" + name(to) + " "; });
    auto& menu = Add<StandardWindow>("menu");
    auto& shop = Add<StandardWindow>("shop");
    auto& offer = Add<StandardWindow>("offer");
    EXPECT_TRUE(Wait(menu.Show()));
    auto shown = shop.Show();
    // Without simultaneous transitions the next screen stays hidden until the former one has gone.
    Step();
    EXPECT_TRUE(menu.IsHiding());
    EXPECT_TRUE(shop.IsHidden());
    EXPECT_TRUE(Wait(shown));
    EXPECT_TRUE(Wait(offer.Show()));
    EXPECT_EQ(std::exchange(changes, ""), "->menu -:menu menu>shop menu:shop shop>offer shop:offer ");

    // The call returns the window that comes next, not the one that it hides.
    EXPECT_EQ(hierarchy.HideCurrentFocusedWindow(), &shop);
    Step(60);
    EXPECT_TRUE(shop.IsVisible());
    // On the way back, the start names offer as the window that leaves but the end names menu, so
    // a listener cannot pair the two events by their first window.
    EXPECT_EQ(std::exchange(changes, ""), "offer>shop menu:shop ");
    EXPECT_TRUE(Wait(offer.Show()));
    // Shop is hidden behind offer at this moment, yet hiding it has to remove it from the history,
    // or it would return as soon as offer has gone.
    auto offerHidden = offer.Hide(), shopHidden = shop.Hide();
    Step(90);
    EXPECT_TRUE(menu.IsVisible()) << "both have gone at once";
    EXPECT_THAT(hierarchy.history.Windows(), ElementsAre(&menu));

    SetField(menu, "supportsSimultaneousTransition", true);
    SetField(shop, "supportsSimultaneousTransition", true);
    shown = shop.Show();
    Step(5);
    EXPECT_TRUE(menu.IsHiding() && shop.IsShowing());
    // Both transitions are under way and must turn round within this call, without a frame in
    // between. The Show of shop is overtaken and answers "no".
    auto back = menu.Show();
    EXPECT_TRUE(menu.IsShowing() && shop.IsHiding());
    Step(60);
    EXPECT_EQ(Answer(shown) + Answer(back), "noyes");
    changes = "";
    EXPECT_TRUE(Wait(menu.Hide()));
    EXPECT_TRUE(Wait(shop.Hide()));
    EXPECT_EQ(changes, "menu>shop menu:shop shop>- shop:- ");
    EXPECT_EQ(hierarchy.HideCurrentFocusedWindow(), nullptr);
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(WindowsTest, PopupsBlockInputBelowThem)
{
    auto& screen = Add<StandardWindow>("screen");
    auto& counters = Add<HudWindow>("counters");
    auto& tips = Add<HudWindow>("tips");
    SetField(tips, "hudLayer", HudLayer::OverModal);
    auto& news = Add<ModalWindow>("news");
    auto& question = Add<ModalWindow>("question");
    // Lets the transitions end, then lists the visible windows from the lowest to the highest,
    // with a plus after each that takes input. One string so checks both the order and the
    // blocking.
    auto enabled = [this] {
        Step(40);
        std::string keys;
        for (auto* window : hierarchy.VisibleWindows()) keys += window->Key() + (window->IsEnabled() ? "+ " : " ");
        return keys;
    };
    // They are requested in another order than the expected one, so the result shows that the
    // layers decide and not the time of the request.
    for (Window* window : {static_cast<Window*>(&tips), static_cast<Window*>(&screen), static_cast<Window*>(&counters)})
        window->Show().Forget();
    EXPECT_EQ(enabled(), "counters+ screen+ tips+ ");
    news.Show().Forget();
    // No frame has passed since the request, so the block cannot depend on the popup's transition.
    EXPECT_FALSE(screen.IsEnabled()) << "a popup must block the screen as soon as it is requested";
    question.Show().Forget();
    EXPECT_EQ(enabled(), "counters screen news question+ tips+ ");
    auto& other = Add<StandardWindow>("other");
    // A new screen replaces the one below the popups, but must not take the input from them.
    other.Show().Forget();
    EXPECT_EQ(enabled(), "counters other news question+ tips+ ");
    EXPECT_EQ(hierarchy.CurrentFocusedWindow(), &question);
    // The input goes back step by step: first to the popup below, and to the screen and the
    // counters only when no popup is left.
    question.Hide().Forget();
    EXPECT_EQ(enabled(), "counters other news+ tips+ ");
    news.Hide().Forget();
    EXPECT_EQ(enabled(), "counters+ other+ tips+ ");
    EXPECT_TRUE(other.IsFocused());
}

}  // namespace
