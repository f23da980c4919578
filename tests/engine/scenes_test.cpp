/*
 * Loads, builds and unloads scenes in a test world and checks the order in which modules and
 * components are made, connected, woken and destroyed. They write words into the shared trace at
 * these stages, so one string comparison fixes the whole order. Some tests load YAML files written
 * into the test's own assets folder, others build scenes by hand with Create. Loading and
 * unloading take frames, so Step must run before their results are checked.
 */
#include "engine/objects/scene.h"
#include "engine/scenes/scene_file.h"
#include "engine/scenes/scene_installer.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/vocabulary.h"
#include "tests/support/world.h"

using namespace Engine;

namespace ScenesTesting {

// Global because destructors write to it too; it outlives a test, so the fixture empties it first.
std::string trace;

struct Module : ITickable, IDisposable {
    int ticks = 0;
    ~Module() override { trace += "~module "; }
    void Tick() override { ++ticks; }
    void Dispose() override { trace += "dispose "; }
};
// Uses its module in every hook, even in the last ones.
struct ModuleView : Component {
    // The hooks below use this unchecked, so Inject must have run before the component ends. They
    // write nothing if the module has not ticked, so a missing word also shows a missing Tick.
    Module* module = nullptr;
    void Inject(Module& bound) { module = &bound; }
    ~ModuleView() override { trace += module->ticks > 0 ? "~view " : ""; }
    void OnDestroyed() override { trace += module->ticks > 0 ? "destroyed " : ""; }
};

struct StartModule : IInitializable {
    // No component asks for this class, so the word shows that starting the container is enough to
    // create it.
    StartModule() { trace += "made "; }
    void Initialize() override { trace += "initialized "; }
};
struct Installer : Component, ISceneInstaller {
    std::string name;
    FIELDS(Installer, name)
    void Inject(Container&) { trace += "connected "; }
    void InstallBindings(Container& container) override
    {
        trace += name + " ";
        container.Bind<Module>();
        container.Bind<StartModule>();
    }
};
struct Witness : Component {
    void Inject(Module&) { trace += "witness "; }
    void OnCreated() override { trace += "created "; }
};

struct Emigrant : Component {
    void Inject(Container&) { Scenes::Current().MakeLasting(GetObject()); }
};

struct ScenesTest : WorldTest {
    ScenesTest()
    {
        trace.clear();
        world.directories.assets = folder.path / "assets";
        Vocabulary::Known().Add<Installer, Witness, Emigrant>();
    }
    void Write(const std::string& path, std::string_view text) { WriteFile(world.directories.assets / (path + ".yaml"), text); }
    Scenes& scenes = world.scenes;
};

TEST_F(ScenesTest, BindModulesThenConnectComponentsThenWakeObjects)
{
    Write("Scenes/Menu", R"(
- { object: View, Witness: }
- object: Modules
  Installer: { name: first }
  children:
    - { object: Off, active: false, Installer: { name: off } }
    - { object: On, Installer: { name: second } }
)");
    EXPECT_EQ(FindSceneFiles(), std::vector<std::string>{"Menu"});
    scenes.wasLoaded.Join([](Scene& scene) { trace += scene.Name(); });
    auto operation = scenes.Load("Menu");
    // Joins the load under way instead of starting another: in the end Loaded() holds one scene.
    auto again = scenes.Load("Menu");
    std::vector<float> progress{operation.Progress()};
    while (!again.IsCompleted()) {
        EXPECT_FALSE(scenes.IsLoaded("Menu"));
        Step();
        progress.push_back(operation.Progress());
    }
    EXPECT_THAT(progress, testing::ElementsAre(0, 0.5f, 1));
    // View stands first in the file, yet its Witness is connected only after both active
    // installers have bound their modules. The inactive installer binds nothing, so its name is
    // missing, but it is connected with the rest, which gives the third connected. StartModule is
    // bound twice and made once.
    EXPECT_EQ(trace, "connected first connected second witness connected made initialized created Menu");
    EXPECT_EQ(scenes.Loaded().size(), 1u);
    Step();
    EXPECT_EQ(scenes.Containers().front()->Resolve<Module>().ticks, 1);
}

TEST_F(ScenesTest, ConnectAllObjectsEvenIfOneMovesAway)
{
    Write("Scenes/Menu", "[{ object: First, Emigrant: }, { object: Modules, Installer: }, { object: Last, Witness: }]");
    scenes.Load("Menu");
    Step(3);
    // First moves to the lasting scene while the objects are being connected, and Last is still
    // reached. Two spaces follow connected because this installer is given no name.
    EXPECT_EQ(trace, "connected  witness made initialized created ");
    EXPECT_EQ(scenes.Lasting().Roots().size(), 1u);
}

TEST_F(ScenesTest, ThatFailLeaveNothingBehind)
{
    Write("Scenes/Wrong", "- { object: A, Nothing: }");
    Write("Scenes/Poor", "- { object: A, Witness: }");
    Write("Outside", "[]");
    // Each name fails at another point: no file; a file that exists, but outside Scenes; an
    // unknown class; a Witness without a Module. Failing completes the operation without faulting
    // it, and the reason goes to complaints.
    for (auto* name : {"None", "../Outside", "Wrong", "Poor"}) {
        auto operation = scenes.Load(name);
        Step(4);
        EXPECT_TRUE(operation.IsCompleted());
        EXPECT_FALSE(operation.IsFaulted());
    }
    EXPECT_THAT(complaints,
                testing::ElementsAre(
                    "the scene None cannot be loaded: there is no such scene",
                    "the scene ../Outside cannot be loaded: there is no such scene",
                    "the scene Wrong cannot be loaded: Scenes/Wrong.yaml:1: A: there is no component class Nothing in any words.cpp",
                    "the scene Poor cannot be loaded: A: ScenesTesting.Witness: nothing is bound for ScenesTesting.Module"));
    EXPECT_TRUE(scenes.Containers().empty());
    EXPECT_EQ(trace, "");
}

TEST_F(ScenesTest, DisposeModulesThenDestroyObjectsThenModules)
{
    auto& scene = scenes.Create("Menu");
    scene.GetContainer().Bind<Module>();
    // Kept inactive until the container has started, so that the component wakes with its module
    // in place.
    auto& object = scene.AddInactive("view");
    object.Add<ModuleView>();
    auto& kept = object.AddChild("kept");
    object.Inject(scene.GetContainer());
    scene.GetContainer().Start();
    object.SetActive(true);
    // Moves the child out on its own, so the end of its former parent does not take it along.
    scenes.MakeLasting(kept);
    // Gives the module the tick without which ModuleView writes nothing.
    Step();

    std::string unloaded;
    // When this is raised the scene no longer counts as loaded, but its name can still be read.
    scenes.wasUnloaded.Join([&](Scene& gone) { unloaded = gone.Name() + (scenes.IsLoaded("Menu") ? " is there" : " is gone"); });
    auto operation = scenes.Unload("Menu");
    EXPECT_FALSE(operation.IsCompleted());
    Step(2);
    EXPECT_TRUE(operation.IsCompleted());
    EXPECT_EQ(unloaded, "Menu is gone");
    EXPECT_EQ(trace, "dispose destroyed ~view ~module ");
    EXPECT_TRUE(kept.IsActive());

    scenes.Unload("Menu");
    EXPECT_THAT(complaints, testing::ElementsAre("the scene Menu cannot be unloaded: it is not loaded"));
}

// As when one of a scene's last hooks ends the program.
TEST_F(ScenesTest, MayAllBeClearedWhileOneUnloads)
{
    struct LastView : Component {
        void OnDestroyed() override { Scenes::Current().Clear(); }
    };
    struct LastSystem : IDisposable {
        void Dispose() override { Scenes::Current().Clear(); }
    };
    for (auto* name : {"View", "System"}) {
        scenes.Create("Base");
        auto& scene = scenes.Create(name);
        if (name == std::string("View")) scene.Add("view").Add<LastView>();
        else scene.GetContainer().Bind<LastSystem>();
        scene.GetContainer().Start();
        scenes.Create("Later");
        // The scene that clears everything stands between two others, which vanish while it is
        // being unloaded. View does so when its object is destroyed, System already when its
        // modules are disposed.
        scenes.Unload(name);
        Step(3);
        EXPECT_TRUE(scenes.Containers().empty()) << name;
    }
}

TEST_F(ScenesTest, LaterScenesFindTheModulesOfEarlierOnes)
{
    auto& base = scenes.Create("Base");
    auto& first = scenes.Create("First");
    auto& second = scenes.Create("Second");
    first.GetContainer().Bind<Module>();
    EXPECT_EQ(base.GetContainer().TryResolve<Module>(), nullptr);
    EXPECT_EQ(second.GetContainer().TryResolve<Module>(), first.GetContainer().TryResolve<Module>());
    // Needed because the check above would also hold for two nulls.
    EXPECT_NE(first.GetContainer().TryResolve<Module>(), nullptr);
    scenes.Unload("First");
    Step(2);
    EXPECT_EQ(second.GetContainer().TryResolve<Module>(), nullptr);
    // Found even from the earliest scene, though this container is not among Containers().
    scenes.ProjectContainer().Bind<Module>();
    EXPECT_NE(base.GetContainer().TryResolve<Module>(), nullptr);
    EXPECT_THAT(scenes.Containers(), testing::ElementsAre(&base.GetContainer(), &second.GetContainer()));
}

TEST_F(ScenesTest, FindActiveObjectsAndTheSceneForNewOnes)
{
    EXPECT_EQ(&scenes.Active(), &scenes.Lasting());
    auto& base = scenes.Create("Base");
    auto& menu = scenes.Create("Menu");
    EXPECT_EQ(&scenes.Active(), &base);
    scenes.SetActive(menu);
    struct Marker : Component {};
    auto& inMenu = menu.Add("a").Add<Marker>();
    auto& inBase = base.Add("b").AddChild("c").Add<Marker>();
    base.AddInactive("d").Add<Marker>();
    auto& lasting = menu.Add("e").Add<Marker>();
    scenes.MakeLasting(lasting.GetObject());
    // Ordered by scene with the lasting one at the end, not by when the components were added:
    // inMenu came first. The inactive d is left out.
    EXPECT_THAT(scenes.FindAll<Marker>(), testing::ElementsAre(&inBase, &inMenu, &lasting));
    scenes.Unload("Menu");
    Step(2);
    EXPECT_EQ(&scenes.Active(), &base);
}

}  // namespace ScenesTesting
