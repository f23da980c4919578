#include "engine/scenes/scene_installer.h"
#include "tests/support/world.h"

using namespace Engine;

namespace {

std::string trace;

struct Module : ITickable, IDisposable {
    int ticks = 0;
    ~Module() override { trace += "~module "; }
    void Tick() override { ++ticks; }
    void Dispose() override { trace += "dispose "; }
};
// Reaches its module from every hook, the last ones included.
struct ModuleView : Component {
    Module* module = nullptr;
    void Inject(Module& bound) { module = &bound; }
    ~ModuleView() override { trace += module->ticks > 0 ? "~view " : ""; }
    void OnDestroyed() override { trace += module->ticks > 0 ? "destroyed " : ""; }
};

struct ScenesTest : WorldTest {
    ScenesTest() { trace.clear(); }
    Scenes& scenes = world.scenes;
};

TEST_F(ScenesTest, UnloadAfterTheirModulesAreDisposedAndBeforeTheyAreGone)
{
    auto& scene = scenes.Create("Menu");
    scene.GetContainer().Bind<Module>();
    auto& object = scene.AddInactive("view");
    object.Add<ModuleView>();
    auto& kept = object.AddChild("kept");
    object.Inject(scene.GetContainer());
    scene.GetContainer().Start();
    object.SetActive(true);
    scenes.MakeLasting(kept);
    Step();

    std::string unloaded;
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

TEST_F(ScenesTest, LaterScenesFindWhatEarlierOnesHaveBound)
{
    auto& base = scenes.Create("Base");
    auto& first = scenes.Create("First");
    auto& second = scenes.Create("Second");
    first.GetContainer().Bind<Module>();
    EXPECT_EQ(base.GetContainer().TryResolve<Module>(), nullptr);
    EXPECT_EQ(second.GetContainer().TryResolve<Module>(), first.GetContainer().TryResolve<Module>());
    EXPECT_NE(first.GetContainer().TryResolve<Module>(), nullptr);
    scenes.Unload("First");
    Step(2);
    EXPECT_EQ(second.GetContainer().TryResolve<Module>(), nullptr);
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
    EXPECT_THAT(scenes.FindAll<Marker>(), testing::ElementsAre(&inBase, &inMenu, &lasting));
    scenes.Unload("Menu");
    Step(2);
    EXPECT_EQ(&scenes.Active(), &base);
}

}  // namespace
