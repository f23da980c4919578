/*
 * Checks how the UI service finds, loads, shows and gives up windows that come from scenes and
 * templates. The fixture writes a scene and several templates into a temporary assets folder and
 * registers the services; each test that needs the framework then calls Start, which writes the
 * configuration and initializes it. From there windows are reached by class or key, frames pass
 * with Step or Wait, and refused requests are counted through complaints. Small window classes
 * record what the service did to them.
 */
#include "engine/files/files.h"
#include "engine/templates/vocabulary.h"
#include "engine/window/input.h"
#include "engine/words.h"
#include "presentation/ui/canvases/safe_area.h"
#include "presentation/ui/modal_window.h"
#include "presentation/ui/standard_window.h"
#include "presentation/ui/ui_service.h"
#include "presentation/words.h"
#include "tests/framework/fake_states.h"
#include "tests/support/framework.h"

using namespace Halvene;
using namespace Halvene::UI;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Notes while being initialized whether the other window of its scene could already be found.
struct MenuWindow final : StandardWindow {
    void Initialize() override { knowsNews = Core::UI()->GetWindow("NewsWindow") != nullptr; }
    bool knowsNews = false;
};
struct NewsWindow final : ModalWindow, IBackRequestHandler {
    // Raising closed hides the window, which lets a test close it like a button would.
    void Initialize() override { closed.Join({this, &NewsWindow::Hide}); }
    // Just counts, so the window stays open after the back key and the test can tell who got the
    // request.
    void ProcessBackRequest() override { ++requests; }
    Engine::Signal<> closed;
    int requests = 0;
};

struct Prices {
    int users = 0;
};
// Needs Inject before Initialize, because prices is null until then, and a Prices that lives until
// Deinitialize. The scene's container has to hold one before the window is loaded.
struct ShopWindow final : StandardWindow {
    void Inject(Prices& found) { prices = &found; }
    void Initialize() override { ++prices->users; }
    void Deinitialize() override { --prices->users; }
    Prices* prices = nullptr;
};

struct UIServiceTest : FrameworkTest {
    UIServiceTest()
    {
        Engine::AddEngineWords();
        AddPresentationWords();
        // The scene and the templates name these classes, so they must be known before any of them
        // is loaded.
        Engine::Vocabulary::Known().Add<MenuWindow, NewsWindow, ShopWindow>();
        world.directories.assets = folder.path / "assets";
        // MenuWindow and NewsWindow get no key, and NewsWindow sits below a plain object, so that
        // searching has to go deeper than the first level.
        Write("Scenes/Menu", R"(
- object: Windows
  WindowGroup: {}
  children: [{ object: Menu, MenuWindow: {} }, { object: Group, children: [{ object: News, NewsWindow: {} }] }]
- { object: Frame, PurgeableUIHierarchy: {} }
)");
        Write("Windows/Question", "{ object: Question, ModalWindow: { key: Question, useWindowPool: true } }");
        Write("Windows/Tip", "{ object: Tip, HudWindow: { key: Tip, visibleOnActivation: true } }");
        Write("Windows/ShopWindow", "{ object: ShopWindow, ShopWindow: {} }");
        // Has no window in it, for the test of templates that must be refused.
        Write("Windows/Picture", "{ object: Picture, Image: {} }");
        services.Add<UpdateHostService, IUpdateHostService>();
        services.Add<UIService, IUIService>();
    }
    void Write(const std::string& path, std::string_view text) { Engine::WriteFile(world.directories.assets / (path + ".yaml"), text); }
    // The settings go behind the last member of "UI" and must start with a comma if there are any.
    // Doubled braces stand for single ones in the format string.
    void Start(std::string_view settings = "")
    {
        Engine::WriteFile(world.directories.assets / "Core/config.json", fmt::format(R"({{
            "diagnostics": {{"throwExceptions": false}},
            "UI": {{"version": 2, "predefinedWindowsConfiguration": {{"preloadedWindowsTemplatesPaths": ["Windows/Tip"]}}{}}}
        }})",
                                                                                     settings));
        // Comes before Core::Config() is asked, so that a second Start within one test sees its
        // own file and not the earlier settings.
        Config::ConfigTools::ResetConfigCache();
        Core::Config().GetProperty("servicesFacade/servicesConfig/stateServiceType", Engine::FullName<FakeStates>());
        framework.emplace(services);
        ASSERT_TRUE(Wait(Core::Initialize()));
    }
    UIService& ui() { return *Core::GetService<UIService>(); }
    template <class Kind> Kind* Get() { return ui().Windows().GetWindow<Kind>(); }
    void PressBack()
    {
        world.input.Report(Engine::Stroke{Engine::Key::Back, ""});
        // Gives the reported stroke time to travel from the input to the focused window.
        Step(2);
    }
};

TEST_F(UIServiceTest, KnowsTheWindowsOfScenesWhileTheseAreLoaded)
{
    Start();
    EXPECT_TRUE(ui().GetWindow("Tip")->IsVisible());
    Wait(world.scenes.Load("Menu"));
    auto* menu = Get<MenuWindow>();
    ASSERT_TRUE(menu);
    EXPECT_TRUE(menu->knowsNews) << "all windows of a scene are registered before they are initialized";
    EXPECT_EQ(menu->Key(), "MenuWindow");
    EXPECT_FALSE(menu->GetObject().IsActive());
    // The file has two roots; one of them must be gone after loading.
    EXPECT_EQ(world.scenes.Find("Menu")->Roots().size(), 1u);

    EXPECT_TRUE(Wait(menu->Show()));
    // Three frames later the popup already locks the others while its caller still waits.
    // Unloading then has to answer false and give the lock back.
    auto waiting = Get<NewsWindow>()->Show();
    Step(3);
    EXPECT_TRUE(ui().Windows().IsLockedByModal());
    Wait(world.scenes.Unload("Menu"));
    EXPECT_FALSE(Wait(waiting));
    EXPECT_FALSE(ui().Windows().IsLockedByModal());
    // Tip is left, as it was preloaded and doesn't belong to the scene.
    EXPECT_EQ(ui().Windows().GetWindows().size(), 1u);
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(UIServiceTest, ShowsNoQueuedWindowOfAnUnloadedScene)
{
    Start();
    Wait(world.scenes.Load("Menu"));
    auto* scene = world.scenes.Find("Menu");
    // ShopWindow is given its Prices from this container, so the binding must precede the loading.
    scene->GetContainer().Bind<Prices>();
    ui().LoadAndRegisterWindow("Windows/ShopWindow", "", scene);
    Wait(Get<MenuWindow>()->Show());
    Get<ShopWindow>()->Show().Forget();
    Step();
    // Makes sure of the moment in question: the menu is still going and the shop waits for its
    // turn. The listener below is added now, so that it hears just what the unloading brings
    // about.
    ASSERT_TRUE(Get<MenuWindow>()->IsHiding());
    std::vector<std::string> came;
    ui().Windows().WindowWillShow.Subscribe([&](Window& window) { came.push_back(window.Key()); });
    Wait(world.scenes.Unload("Menu"));
    EXPECT_THAT(came, IsEmpty());
}

TEST_F(UIServiceTest, MakesWindowsFromTemplates)
{
    Start();
    // The same template can be loaded twice under different keys; without a new key it clashes
    // with the preloaded Tip below.
    auto* other = ui().LoadAndRegisterWindow("Windows/Tip", "Other");
    ASSERT_TRUE(other);
    EXPECT_EQ(ui().GetWindow("Other"), other);
    EXPECT_EQ(ui().LoadAndRegisterWindow("Windows/Tip"), nullptr);
    EXPECT_EQ(ui().LoadAndRegisterWindow("Windows/Picture"), nullptr);
    EXPECT_EQ(ui().LoadAndRegisterWindow("Windows/Nothing"), nullptr);
    // Leads to an existing template, but by a path that leaves the assets folder, and is refused
    // for that.
    EXPECT_EQ(ui().LoadAndRegisterWindow("../assets/Windows/Picture"), nullptr);
    EXPECT_EQ(complaints.size(), 5u);

    std::string change;
    other->KeyChanged.Subscribe([&](const std::string& from, const std::string& to) { change = from + " " + to; });
    other->SetKey("Hint");
    EXPECT_EQ(change, "Other Hint");
    // The window must be found under its new key as soon as SetKey returns.
    EXPECT_EQ(ui().GetWindow("Hint"), other);
    ui().UnloadAndUnregisterWindow(*other);
    EXPECT_EQ(ui().GetWindow("Hint"), nullptr);
    Wait(world.scenes.Load("Menu"));
    // A window that came with a scene is not the service's to unload: it stays, and the sixth
    // complaint tells so.
    ui().UnloadAndUnregisterWindow(*Get<MenuWindow>());
    EXPECT_TRUE(Get<MenuWindow>());
    EXPECT_EQ(complaints.size(), 6u);

    auto* menu = world.scenes.Find("Menu");
    menu->GetContainer().Bind<Prices>();
    ui().LoadAndRegisterWindow("Windows/ShopWindow", "", menu);
    ASSERT_TRUE(Get<ShopWindow>());
    EXPECT_TRUE(Get<ShopWindow>()->prices);
    // A template loaded for a scene goes with it, although it wasn't part of the scene's file.
    Wait(world.scenes.Unload("Menu"));
    EXPECT_FALSE(Get<ShopWindow>());
}

TEST_F(UIServiceTest, UpgradesTheTemplatePathsOfOlderSettings)
{
    UIConfigNode settings;
    auto& windows = settings.predefinedWindowsConfiguration;
    windows.loadingWindow.windowTemplatePath = "Windows/Tip";
    // This path is in the list already while the other is new, so both cases are met in one
    // upgrade.
    windows.messageDialogTemplatePath = windows.preloadedWindowsTemplatesPaths.back();
    EXPECT_TRUE(settings.UpgradeVersion());
    EXPECT_EQ(windows.preloadedWindowsTemplatesPaths.size(), 4u);
    EXPECT_EQ(windows.preloadedWindowsTemplatesPaths.back(), "Windows/Tip");
    // A second call finds nothing left to upgrade, so upgrading can be repeated without adding
    // paths again.
    EXPECT_FALSE(settings.UpgradeVersion());
}

TEST_F(UIServiceTest, HandsTheBackKeyToTheFocusedWindow)
{
    Start();
    Wait(world.scenes.Load("Menu"));
    Wait(Get<MenuWindow>()->Show());
    Wait(Get<NewsWindow>()->Show());
    PressBack();
    EXPECT_EQ(Get<NewsWindow>()->requests, 1);
    Get<NewsWindow>()->closed.Raise();
    Step(30);
    // With the news gone the focus is back at the menu. It handles no back requests itself, so it
    // is hidden, and the count of the news stays at 1.
    PressBack();
    EXPECT_TRUE(Get<MenuWindow>()->IsHiding());
    EXPECT_EQ(Get<NewsWindow>()->requests, 1);
}

TEST_F(UIServiceTest, ShowsPooledWindowsSeveralTimesAtOnce)
{
    Start();
    auto& question = *ui().LoadAndRegisterWindow("Windows/Question");
    auto keys = [&] {
        std::string keys;
        for (auto* window : ui().Windows().VisibleWindows()) keys += window->Key() + " ";
        return keys;
    };
    // The original is not shown itself, and without a copy in use there is nothing to hide.
    EXPECT_THROW(question.Hide().Forget(), std::logic_error);
    for (int i = 0; i < 3; ++i) EXPECT_TRUE(Wait(question.Show()));
    // Copies get the original's key with a number, and the list follows the order in which windows
    // were shown.
    EXPECT_EQ(keys(), "Tip Question1 Question2 Question3 ");
    auto& pools = ui().Windows().pools;
    EXPECT_EQ(pools.Find(question)->ObjectsInUse().size(), 3u);
    // A copy leads to the same pool as its original, while a window without a pool leads to none.
    EXPECT_EQ(pools.Find(*ui().Windows().VisibleWindows().back()), pools.Find(question));
    EXPECT_EQ(pools.Find(*ui().Windows().VisibleWindows().front()), nullptr);
    EXPECT_TRUE(Wait(static_cast<Window*>(ui().Windows().GetWindow("Question2"))->Hide()));
    EXPECT_EQ(ui().GetWindow("Question2"), nullptr);
    EXPECT_TRUE(Wait(question.Show()));
    // The number 2 was free again and is reused, but the window comes last because it was shown
    // last.
    EXPECT_EQ(keys(), "Tip Question1 Question3 Question2 ");
    // Takes the copies along, and with them the lock they held as modal windows.
    ui().UnregisterWindow(question);
    EXPECT_EQ(keys(), "Tip ");
    EXPECT_FALSE(ui().Windows().IsLockedByModal());
}

TEST_F(UIServiceTest, LooksForNewWindowsAtTheConfiguredEvent)
{
    services.Add<FakeStates, States::IStateService>();
    struct Case {
        const char* event;
        std::function<void(FakeStates&)> happens;
    };
    // Pairs each setting with the signal of the fake that stands for it, so that one loop can
    // cover the three.
    const Case cases[] = {{"StateChange", [](auto& states) { states.ActiveStateChanged().Raise(nullptr, nullptr); }},
                          {"StateLoad", [](auto& states) { states.StateWasLoaded().Raise(); }},
                          {"SceneLoad", [](auto& states) { states.StartSucceeded().Raise(); }}};
    for (auto& [event, happens] : cases) {
        SCOPED_TRACE(event);
        Start(fmt::format(R"(, "lookForNewWindowsEvent": "{}")", event));
        Wait(world.scenes.Load("Menu"));
        // With "SceneLoad" the windows are known once the scene is loaded; with the other two they
        // must wait for the signal. The conversion to std::string makes this compare text and not
        // pointers.
        EXPECT_EQ(Get<MenuWindow>() != nullptr, event == std::string("SceneLoad"));
        happens(*Core::GetService<FakeStates>());
        EXPECT_TRUE(Get<MenuWindow>());
        Wait(world.scenes.Unload("Menu"));
        EXPECT_FALSE(Get<MenuWindow>());
        // Ends this run, so that the next Start can initialize again with another event.
        Wait(Core::Deinitialize());
    }
    EXPECT_THAT(complaints, IsEmpty());
}

}  // namespace
