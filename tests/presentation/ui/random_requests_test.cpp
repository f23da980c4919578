// Makes random requests to windows of all kinds, also from within their events, with callers that throw or are gone before the answer,
// while scenes remove their windows. Whenever the windows come to rest, each call must have completed, no lock may be held, and visibility,
// focus and input must be as they should.
#include "engine/files/files.h"
#include "framework/update_host/update_host_service.h"
#include "presentation/ui/hud_window.h"
#include "presentation/ui/modal_window.h"
#include "presentation/ui/standard_window.h"
#include "presentation/ui/ui_service.h"
#include "tests/support/module_test.h"

#include <functional>
#include <random>

using namespace Halvene;
using namespace Halvene::UI;

namespace {

// Something within a window that acts as it is enabled and disabled.
struct Content final : Engine::Component {
    void OnEnabled() override { act(); }
    void OnDisabled() override { act(); }
    // Does nothing until it is set, because calling an empty std::function would throw if the
    // component were enabled first.
    std::function<void()> act = [] {};
};

// Holds the windows, the random source and the record of a round. Start brings up the framework
// and listens to the whole hierarchy, Add and Watch attach listeners to single windows, and these
// lead back through Interfere to Act.
struct RandomRequestsTest : FrameworkTest {
    enum class Stage { Hidden, WillShow, Shown, WillHide };

    // Waits for an answer and then makes another request.
    struct Asker : Engine::TaskOwner {
        // The waiting begins with construction and its own task is forgotten. Act may erase an
        // Asker at any moment, also before the answer has come.
        Asker(RandomRequestsTest& test, Engine::Task<bool> answer) : test(test) { Wait(std::move(answer)).Forget(); }
        Engine::Task<> Wait(Engine::Task<bool> answer)
        {
            co_await answer;
            // Set before Interfere, which may throw, and after the await, so it stays false if the
            // answer itself ends in an exception. Check then fails.
            hasHeard = true;
            test.Interfere(4);
        }
        RandomRequestsTest& test;
        bool hasHeard = false;
    };

    ~RandomRequestsTest() override { framework.reset(); }
    // The settings are put behind the last member of the "UI" object, so they must be empty or
    // start with a comma, as in ', "useCanvasHierarchy": true'.
    void Start(const std::string& settings)
    {
        world.directories.assets = folder.path / "assets";
        Engine::WriteFile(world.directories.assets / "Core/config.json",
                          R"({"UI": {"version": 2, "predefinedWindowsConfiguration": {"preloadedWindowsTemplatesPaths": []})" + settings +
                              "}}");
        // Makes the framework read the file just written instead of settings kept from an earlier
        // test.
        Config::ConfigTools::ResetConfigCache();
        services.Add<UpdateHostService, IUpdateHostService>();
        services.Add<UIService, IUIService>();
        framework.emplace(services);
        ASSERT_TRUE(Wait(Core::Initialize()));
        hierarchy = &ui().Windows();
        // These events concern the hierarchy as a whole and come for many windows, so their
        // listeners act less often than those of a single window, which use 6 or 12.
        for (auto* event : {&hierarchy->WindowWillShow, &hierarchy->WindowShown, &hierarchy->WindowWillHide, &hierarchy->WindowHidden,
                            &hierarchy->WindowEnabled, &hierarchy->WindowDisabled})
            event->Subscribe([this](Window&) { Interfere(20); });
        for (auto* event : {&hierarchy->WindowFocused, &hierarchy->WindowUnfocused})
            event->Subscribe([this](FocusableWindow&) { Interfere(20); });
        for (auto* event : {&hierarchy->history.TransitionWillStart, &hierarchy->history.TransitionEnded})
            event->Subscribe([this](StandardWindow*, StandardWindow*) { Interfere(10); });
    }
    UIService& ui() { return *Core::GetService<UIService>(); }

    int Below(std::size_t count) { return static_cast<int>(random() % count); }
    Window& AnyWindow() { return *hierarchy->GetWindows()[Below(hierarchy->GetWindows().size())]; }

    template <class Kind> void Add(const std::string& key, const std::string& home = "", const char* mark = nullptr)
    {
        // An empty home means the lasting scene. Any other must name an existing scene, as the
        // result of Find is dereferenced.
        auto& scene = home.empty() ? world.scenes.Lasting() : *world.scenes.Find(home);
        auto& window = scene.AddInactive(key).Add<Kind>();
        SetField(window, "key", key);
        if (mark) SetField(window, mark, true);
        // Spreads the numbered windows over two canvases: screen1 stays on the usual one, while
        // screen2 asks for "other", which the second test configures.
        if (key.ends_with('2')) SetField(window, "alternativeCanvas", std::string("other"));
        // Does nothing once the home scene has been unloaded, since Add could not find it then.
        // The arguments are copied because the function outlives this call.
        makers[key] = [=, this] {
            if (home.empty() || world.scenes.IsLoaded(home)) Add<Kind>(key, home, mark);
        };
        // Listeners are attached before the window is registered, so that they also hear what
        // registering sets off.
        Watch(window);
        window.GetObject().template Add<Content>().act = [this] { Interfere(20); };
        ui().RegisterWindow(window);
    }
    void Watch(Window& window)
    {
        auto stage = std::make_shared<Stage>(Stage::Hidden);
        auto follow = [&](Event<>& event, std::vector<Stage> before, Stage now) {
            // The key is copied now, so that a failure can be named without touching the window.
            event.Subscribe([=, this, key = window.Key()] {
                EXPECT_THAT(before, testing::Contains(*stage)) << key;
                *stage = now;
                Interfere(6);
            });
        };
        // Turning around midway is allowed, so WillShow may follow WillHide and WillHide may
        // follow WillShow. Shown and Hidden must each come right after their own announcement.
        follow(window.WillShow, {Stage::Hidden, Stage::WillHide}, Stage::WillShow);
        follow(window.Shown, {Stage::WillShow}, Stage::Shown);
        follow(window.WillHide, {Stage::WillShow, Stage::Shown}, Stage::WillHide);
        follow(window.Hidden, {Stage::WillHide}, Stage::Hidden);
        for (auto* event : {&window.Initialized, &window.Deinitialized}) event->Subscribe([this] { Interfere(12); });
    }

    // Acts once in seldom calls and then throws once in ten of these: with 20 that is one deed in
    // 20 calls and one exception in 200. The depth is tested first, so with mostDepth at 0 it
    // neither acts nor throws nor draws a number.
    void Interfere(int seldom)
    {
        if (depth >= mostDepth || Below(seldom) > 0) return;
        Act();
        if (Below(10) == 0) throw std::runtime_error("a listener fails");
    }
    void Act()
    {
        // AnyWindow takes a remainder by the number of windows, which must not be zero.
        if (hierarchy->GetWindows().empty()) return;
        ++depth;
        auto& window = AnyWindow();
        int deed = Below(24);
        // Each '>' stands for one level of nesting, so ">hud.8 " is a request to hide hud made by
        // a listener during another deed.
        story += fmt::format("{}{}.{} ", std::string(depth - 1, '>'), window.Key(), deed);
        // Of 24 numbers, 8 show, 6 hide and 2 each do so without transition. Number 21 drops an
        // asker and 22 unloads the menu; when there is no asker, or the menu is not loaded or
        // already leaving, they fall through to the click, as 23 does.
        if (deed < 8) Ask(window, &Window::Show);
        else if (deed < 14) Ask(window, &Window::Hide);
        else if (deed < 16) Ask(window, &Window::ShowWithoutTransition);
        else if (deed < 18) Ask(window, &Window::HideWithoutTransition);
        else if (deed == 18) hierarchy->HideCurrentFocusedWindow();
        else if (deed == 19) window.Drop();
        else if (deed == 20) Replace(window);
        else if (deed == 21 && !askers.empty()) askers.erase(askers.begin() + Below(askers.size()));
        else if (deed == 22 && world.scenes.IsLoaded("Menu") && !std::exchange(menuLeaves, true)) world.scenes.Unload("Menu").Forget();
        else if (auto* focusable = dynamic_cast<FocusableWindow*>(&window)) focusable->OnPointerClick({});
        --depth;
    }
    void Ask(Window& window, Engine::Task<bool> (Window::*call)())
    {
        try {
            // The answer is kept twice: in answers, where Check sees that it completed even if its
            // asker has been erased, and in an Asker, which waits for it.
            answers.push_back((window.*call)());
        } catch (const std::logic_error&) {
            return;  // there is no copy of it to hide
        }
        askers.push_back(std::make_unique<Asker>(*this, answers.back()));
    }
    void Replace(Window& window)
    {
        if (window.GetObject().IsDestroyed()) return;
        // Copied before the object goes, also because Add assigns the same entry of makers while
        // the function is running.
        auto make = makers[window.Key()];  // empty for copies
        // Lets Play accept a hidden screen at the top of the history in this round.
        someWereDestroyed = true;
        window.GetObject().Destroy();
        if (make) make();
    }
    // Leaves a loaded menu as it is, so the scene lives on over several rounds until deed 22
    // unloads it. Its windows then have to be made anew, and menuLeaves is reset so that it can be
    // unloaded again.
    void LoadMenu()
    {
        if (world.scenes.IsLoaded("Menu")) return;
        world.scenes.Create("Menu");
        menuLeaves = false;
        Add<StandardWindow>("menu1", "Menu");
        Add<StandardWindow>("menu2", "Menu", "supportsSimultaneousTransition");
        Add<ModalWindow>("offer1", "Menu");
        Add<ModalWindow>("offer2", "Menu", "useWindowPool");
        Add<HudWindow>("bar", "Menu", "visibleOnActivation");
    }
    void Rest()
    {
        auto isMoving = [](auto* window) { return window->IsInTransition(); };
        // At most 100 times 40 frames, so that a window that is stuck shows up in Check instead of
        // hanging the test. An idle queue is not enough, as windows can also move without it.
        int patience = 100;
        do Step(40);
        while ((!hierarchy->queue.IsIdle() || std::ranges::any_of(hierarchy->GetWindows(), isMoving)) && --patience > 0);
    }
    void Check();
    void Play(int rounds);

    std::mt19937 random{1};
    Hierarchy* hierarchy = nullptr;
    std::map<std::string, std::function<void()>> makers;
    std::vector<Engine::Task<bool>> answers;
    std::vector<std::unique_ptr<Asker>> askers;
    std::string story;
    int depth = 0, mostDepth = 0;
    bool menuLeaves = false, someWereDestroyed = false;
};

void RandomRequestsTest::Check()
{
    EXPECT_TRUE(hierarchy->queue.IsIdle());
    EXPECT_FALSE(hierarchy->history.IsInTransition());
    EXPECT_FALSE(hierarchy->IsFocusInTransition());
    // Takes the answers out of the member, so that the next check starts with an empty list.
    for (auto& answer : std::exchange(answers, {})) EXPECT_TRUE(answer.IsCompleted());
    // Askers erased by Act are no longer here; those left must have had their answer.
    for (auto& asker : askers) EXPECT_TRUE(asker->hasHeard);
    askers.clear();

    std::vector<Window*> visible;
    for (auto* window : hierarchy->GetWindows()) {
        SCOPED_TRACE(window->Key());
        // At rest a window is one or the other, and its object must be active exactly when it is
        // visible.
        EXPECT_NE(window->IsVisible(), window->IsHidden());
        EXPECT_EQ(window->GetObject().IsActive(), window->IsVisible());
        if (auto* focusable = dynamic_cast<FocusableWindow*>(window))
            EXPECT_EQ(focusable->IsFocused(), hierarchy->CurrentFocusedWindow() == focusable);
        if (window->IsVisible()) visible.push_back(window);
    }
    EXPECT_THAT(hierarchy->VisibleWindows(), testing::UnorderedElementsAreArray(visible));

    // The null pointer serves to name a class for the cast and is not followed.
    auto is = []<class Kind>(Window* window, Kind*) { return dynamic_cast<Kind*>(window) != nullptr; };
    auto count = [&](auto* kind) { return std::ranges::count_if(visible, [&](auto* window) { return is(window, kind); }); };
    bool isLocked = count(static_cast<ModalWindow*>(nullptr)) > 0;
    EXPECT_EQ(hierarchy->IsLockedByModal(), isLocked);
    // Without a visible modal window whatever is visible takes input; with one, just the focused
    // window does.
    for (auto* window : visible) EXPECT_EQ(window->IsEnabled(), !isLocked || hierarchy->CurrentFocusedWindow() == window) << window->Key();
    EXPECT_LE(count(static_cast<StandardWindow*>(nullptr)), 1);
}

void RandomRequestsTest::Play(int rounds)
{
    for (std::string number : {"1", "2"}) {
        Add<StandardWindow>("screen" + number);
        Add<StandardWindow>("swapped" + number, "", "supportsSimultaneousTransition");
        Add<ModalWindow>("popup" + number);
    }
    Add<HudWindow>("hud");
    Add<HudWindow>("queued", "", "useQueue");
    Add<FreeWindow>("free");
    // Shown by way of copies, so asking it to hide can throw when there are none, which Ask
    // catches.
    Add<ModalWindow>("question", "", "useWindowPool");
    // Stops after the first round with a failure, so that the traced story belongs to it.
    for (int round = 0; round < rounds && !HasFailure(); ++round) {
        story.clear();
        someWereDestroyed = false;
        // Set before the menu is loaded, so that listeners can already interfere while its windows
        // are being added.
        mostDepth = 3;
        LoadMenu();
        for (int deeds = Below(12); deeds > 0; --deeds) {
            Act();
            // Between 0 and 22 frames, often none, so that deeds fall into the same frame as well
            // as into running transitions.
            Step(Below(3) * Below(12));
        }
        // Silences the listeners, so that the windows can settle and the requests below are not
        // disturbed.
        mostDepth = 0;
        Rest();
        SCOPED_TRACE(fmt::format("{}: {}", round, story));
        Check();

        // A screen is only missing if the one over it was destroyed.
        if (auto* screen = hierarchy->history.Top(); screen && screen->IsHidden()) {
            // Unloading the menu destroys its windows too, so it excuses a missing screen just as
            // a replaced window does.
            EXPECT_TRUE(someWereDestroyed || menuLeaves) << screen->Key();
            EXPECT_TRUE(Wait(screen->Show()));
        }
        // Any window can now be shown or hidden, whatever happened before.
        auto& window = AnyWindow();
        // The original of a pool has no visibility of its own to turn around, so it is asked to
        // show a copy.
        bool isShown = !window.IsPoolOrigin() && window.IsVisible();
        EXPECT_TRUE(Wait(isShown ? window.Hide() : window.Show())) << window.Key();
        Rest();
        Check();
    }
    // Exceptions thrown on purpose by Interfere may be reported, but any other complaint is a
    // failure.
    for (auto& complaint : complaints) EXPECT_TRUE(complaint.ends_with("a listener fails")) << complaint;
}

TEST_F(RandomRequestsTest, LeaveWindowsConsistent)
{
    Start("");
    Play(400);
}

TEST_F(RandomRequestsTest, LeaveWindowsOnSeveralCanvasesConsistent)
{
    // Here the windows whose keys end in 2 live on the canvas "other", so that focus, locking and
    // history have to agree across canvases.
    Start(R"(, "useCanvasHierarchy": true, "alternativeCanvases": [{"name": "other"}])");
    Play(150);
}

}  // namespace
