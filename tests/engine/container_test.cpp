/*
 * Checks how the container builds objects from the types in their constructors, runs their hooks
 * and takes them down again. The small systems append words to the shared string `course`, so one
 * comparison shows both which hooks ran and in what order. The first test hides a module behind a
 * facade and follows it from binding to destruction. The others resolve cycles, optional and
 * listed dependencies, and compare the errors for what cannot be built.
 */
#include "engine/container/kernel.h"
#include "tests/support/world.h"

using namespace Engine;

namespace {

std::string course;

struct IClock {
    virtual ~IClock() = default;
    virtual int Now() const = 0;
};
struct FixedClock : IClock {
    int Now() const override { return 7; }
};
struct Model {
    int coins = 3;
};
struct Service {
    Model& model;
    const IClock& clock;
    Service(Model& boundModel, const IClock& boundClock) : model(boundModel), clock(boundClock) {}
    int Sum() const { return model.coins + clock.Now(); }
};
struct StartSystem : IInitializable, ITickable, IDisposable {
    Service& service;
    explicit StartSystem(Service& bound) : service(bound) {}
    // Written apart from "dispose", so that the text proves that disposal comes before
    // destruction.
    ~StartSystem() override { course += "~start "; }
    void Initialize() override { course += "start "; }
    void Tick() override { ++service.model.coins; }
    void Dispose() override { course += "dispose "; }
};
struct FailingSystem : IInitializable {
    // Bound between two working systems, so that the test can see the start go on after an error.
    void Initialize() override { throw std::runtime_error("bad system"); }
};
struct LateSystem : IInitializable {
    void Initialize() override { course += "late "; }
};
struct Facade : Kernel {
    Service& service;
    Facade(Container& module, Service& bound) : Kernel(module), service(bound) {}
};

struct Second;
struct First {
    // Breaks the cycle: this can be built before a Second exists, which a plain reference would
    // not allow.
    Lazy<Second> second;
    explicit First(Lazy<Second> bound) : second(bound) {}
};
struct Second {
    First& first;
    Optional<Service> none;
    All<IClock> clocks;
    Second(First& boundFirst, Optional<Service> optional, All<IClock> all) : first(boundFirst), none(optional), clocks(all) {}
};
struct Egg;
struct Hen {
    explicit Hen(Egg&) {}
};
struct Egg {
    explicit Egg(Hen&) {}
};

struct ContainerTest : WorldTest {
    ContainerTest() { course.clear(); }
};

TEST_F(ContainerTest, AModuleLivesBehindItsFacade)
{
    {
        Container scene;
        scene.Bind<FixedClock>().As<IClock>();
        scene.BindModule<Facade>([](Container& module) {
            module.Bind<Model>();
            module.Bind<Service>();
            module.Bind<StartSystem>();
            module.Bind<FailingSystem>();
            module.Bind<LateSystem>();
        });
        // Everything bound is to be built without being asked for, yet `course` stays empty below,
        // because building runs no hooks.
        scene.MakeEager();
        auto& facade = scene.Resolve<Facade>();
        EXPECT_EQ(course, "");
        scene.OwnHooks().Start(scene);
        EXPECT_EQ(course, "start late ");
        EXPECT_EQ(complaints, std::vector<std::string>{"bad system"});
        scene.OwnHooks().Tick();
        // 3 coins, 1 from the single tick and 7 from the clock.
        EXPECT_EQ(facade.service.Sum(), 11);
        // The model is bound only in the module, so the scene outside cannot find it.
        EXPECT_EQ(scene.TryResolve<Model>(), nullptr);
    }
    EXPECT_EQ(course, "start late dispose ~start ");
}

TEST_F(ContainerTest, ResolvesCyclesOptionsAndLists)
{
    Container container;
    container.Bind<First>();
    container.Bind<Second>();
    container.Bind<FixedClock>(Lifetime::Cached).As<IClock>();
    container.Bind<FixedClock>(Lifetime::Cached).As<IClock>();
    auto& second = container.Resolve<Second>();
    // The lazy reference leads to the same object that was resolved, not to a second copy.
    EXPECT_EQ(&*second.first.second, &second);
    EXPECT_FALSE(second.none);
    ASSERT_EQ(second.clocks.size(), 2u);
    // Two bindings of one type remain two objects, even though both are cached.
    EXPECT_NE(&second.clocks[0], &second.clocks[1]);
}

TEST_F(ContainerTest, ReportsMissingAndCyclicDependencies)
{
    Container container;
    container.Bind<Service>();
    container.Bind<Hen>();
    container.Bind<Egg>();
    auto errorOf = [&](auto resolve) -> std::string {
        try {
            resolve();
        } catch (const std::logic_error& error) {
            return error.what();
        }
        return "none";
    };
    EXPECT_THAT(errorOf([&] { container.Resolve<Service>(); }), testing::HasSubstr("Model, asked for by (anonymous namespace).Service"));
    EXPECT_THAT(errorOf([&] { container.Resolve<Hen>(); }), testing::HasSubstr("Hen depends on itself"));
    container.Bind<Model>();
    container.Bind<FixedClock>().As<IClock>();
    // The errors above must leave no half-built state behind. With the model and clock now bound,
    // the sum is 3 + 7.
    EXPECT_EQ(container.Resolve<Service>().Sum(), 10) << "a failed try can be repeated";
}

}  // namespace
