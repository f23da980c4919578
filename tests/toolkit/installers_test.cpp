/*
 * Checks how installers hide a module of classes behind one facade in a scene's container, and how
 * a factory makes items that are started, ticked and disposed with their scene. Constructors and
 * hooks append words to one shared string, which shows how often and in what order things happen.
 * The helper installer reads its scope from a field, which local classes set in their
 * constructors. Most tests install, begin, and then compare the string, the complaints and what
 * can be resolved.
 */
#include "tests/support/module_test.h"
#include "toolkit/installers/kernel_factory.h"
#include "toolkit/installers/resolve.h"
#include "toolkit/installers/scene_installer.h"

using namespace Tarnwick;
using testing::ElementsAre;

namespace {

// Shared by the whole program run, so the fixture clears it before each test.
std::string trace;

struct IDoor {
    virtual ~IDoor() = default;
    virtual int Parts() const = 0;
};
struct Part {
    Part() { trace += "part "; }
};
struct HouseFacade : Engine::Kernel, IDoor {
    // Asking for a Part makes the module create one along with the facade, which is what puts
    // "part" into the trace.
    HouseFacade(Engine::Container& module, Part&) : Kernel(module), parts(module) {}
    int Parts() const override { return static_cast<int>(parts.size()); }
    Engine::All<Part> parts;
};
struct HouseInstaller : SceneInstaller<HouseFacade, IDoor> {
    BindScope scope = BindScope::Single;
    BindScope Scope() const override { return scope; }
    void Install(Engine::Container& module) override { module.Bind<Part>(); }
};
struct Guest : Engine::IInitializable {
    explicit Guest(HouseFacade&) {}
    void Initialize() override { trace += "guest "; }
};

struct InstallersTest : ModuleTest {
    InstallersTest() { trace.clear(); }
};

TEST_F(InstallersTest, HideTheModuleBehindItsFacade)
{
    Install<HouseInstaller>();
    // With the single scope a second installer adds no second module: one Part and one facade
    // result.
    Install<HouseInstaller>();
    Begin();
    EXPECT_EQ(trace, "part ");
    EXPECT_EQ(&Get<IDoor>(), &Get<HouseFacade>());
    EXPECT_EQ(container.TryResolve<Part>(), nullptr);
    EXPECT_EQ(container.ResolveAll<HouseFacade>().size(), 1);
}

TEST_F(InstallersTest, OfCachedScopeHaveAFacadeEach)
{
    struct Rooms : HouseInstaller {
        Rooms() { scope = BindScope::Cached; }
    };
    Install<Rooms>();
    Install<Rooms>();
    Begin();
    // Here each installer brings its own module, so a Part is created twice.
    EXPECT_EQ(trace, "part part ");
    EXPECT_EQ(container.ResolveAll<IDoor>().size(), 2);
}

TEST_F(InstallersTest, RefuseAnyOtherScope)
{
    struct Tents : HouseInstaller {
        Tents() { scope = BindScope::Transient; }
    };
    Install<Tents>();
    // The refusal comes while installing, before any Begin, and leaves no facade behind.
    EXPECT_THAT(complaints, ElementsAre("Not supported scope!"));
    EXPECT_EQ(container.TryResolve<HouseFacade>(), nullptr);
}

TEST_F(InstallersTest, BindTheClassesThatTheSceneNames)
{
    AddBindable<Guest>();
    for (bool isUsed : {false, true}) {
        auto& other = world.scenes.Create(isUsed ? "With" : "Without");
        auto& installer = other.Add("installer").Add<HouseInstaller>();
        SetField(installer, "_useCustomBindings", isUsed);
        // The same list is set in both rounds, but only the second uses it. The unknown name is
        // reported once and does not keep Guest from being created.
        SetField(installer, "_customBindings", std::vector<BindInfo>{{Engine::FullName<Guest>()}, {"Nobody"}});
        installer.InstallBindings(other.GetContainer());
        other.GetContainer().Start();
    }
    EXPECT_EQ(trace, "part part guest ");
    EXPECT_THAT(complaints, ElementsAre("no bindable class is named Nobody"));
}

struct ItemData {
    std::string name;
    int children = 0;
};
struct ItemFacade : Engine::Kernel {
    // The name is copied, because the data passed to Create is a temporary in the test below.
    ItemFacade(Engine::Container& item, const ItemData& data) : Kernel(item), name(data.name) {}
    void Initialize() override { trace += "+" + name + " "; }
    void Tick() override;
    void Dispose() override { trace += "-" + name + " "; }
    std::string name;
    std::function<void()> once;
};
void ItemFacade::Tick()
{
    trace += name + " ";
    // Emptied before the call, so an action that throws does not run again in the next tick.
    if (auto act = std::exchange(once, nullptr)) act();
}
struct ItemFactory : KernelFactory<ItemData, ItemFacade> {
    using KernelFactory::KernelFactory;
    void Install(Engine::Container&) override {}
};

TEST_F(InstallersTest, OfItemsCallTheHooksOfEachItem)
{
    container.Bind<ItemFactory>();
    Begin();
    auto& factory = Get<ItemFactory>();
    auto& first = factory.Create({"a"});
    first.once = [&] {
        factory.Create({"b"});
        throw std::runtime_error("failed");
    };
    Step();
    // The item made during a tick is initialised and ticked in that same frame, and the exception
    // from "a" becomes a complaint without stopping "b".
    EXPECT_EQ(std::exchange(trace, {}), "+a a +b b ");
    EXPECT_THAT(complaints, ElementsAre("failed"));
    Step();
    world.scenes.Unload("Test");
    Step(2);
    EXPECT_THAT(trace, testing::StartsWith("a b "));
    // Unloading disposes the items in the order they were created.
    EXPECT_THAT(trace, testing::EndsWith("-a -b "));
}

TEST_F(InstallersTest, ModulesAreFoundFromOutsideWhileTheirSceneIsLoaded)
{
    ResolvableField<HouseFacade> field;
    EXPECT_EQ(field.Value(), nullptr);
    EXPECT_EQ(InjectionExtensions::Resolve<HouseFacade>(true), nullptr);
    EXPECT_THAT(complaints, ElementsAre(testing::HasSubstr("can't resolve ")));

    Install<HouseInstaller>();
    Begin();
    auto& later = world.scenes.Create("Later").GetContainer();
    later.BindModule<HouseFacade>([](Engine::Container& module) { module.Bind<Part>(); });
    // Both scenes now offer the facade, and the one loaded first is found.
    EXPECT_EQ(field.Value(), &Get<HouseFacade>());
    world.scenes.Unload("Test");
    Step(2);
    // The field looks again after the unload and moves on to the other scene, so it keeps no
    // pointer to the destroyed facade.
    EXPECT_EQ(field.Value(), later.TryResolve<HouseFacade>());
    EXPECT_NE(field.Value(), nullptr);
}

}  // namespace
