// The base for tests of features: a started game with saves, the rules and a new player, and a scene to install modules in.
//
//     struct TalentsTest : GameTest {
//         TalentsTest()
//         {
//             Player().TalentsUserData->LastUnlockedPerkIndex = 2;
//             Install<TalentsInstaller>();  // after the modules that it uses
//             Begin();
//         }
//     };
//
// The layers above the feature are replaced by the neighbours, whose results the test sets.
#pragma once
#include "backend/backend_installer.h"
#include "backend/classes.h"
#include "backend_rules/backend_rules.h"
#include "data/classes.h"
#include "data/records/general/random_helper.h"
#include "engine/files/files.h"
#include "engine/look/look.h"
#include "engine/scenes/scene_file.h"
#include "engine/templates/value_reader.h"
#include "framework/classes.h"
#include "tests/support/module_test.h"
#include "tests/support/neighbours.h"
#include "toolkit/storage/storage_installer.h"
#include "toolkit/view_pools/view_pool_installer.h"
#include "toolkit/waits/task_waits.h"

using Tarnwick::Pellaro::Neighbours;

struct GameTest : FrameworkTest {
    using UserData = Tarnwick::Backend::UserData;

    // What is added beside the neighbours, before them.
    struct More {
        void (*addServices)(Halvene::ServiceClasses&);
        void (*bind)(Engine::Container& base);
    };
    GameTest() = default;
    explicit GameTest(More more) : game(StartGame(more)) {}

    // Installs a module with the fields that it has in the game's scenes. To change them, use SetField before Begin.
    template <class Installer> Installer& Install()
    {
        auto& installer = scene->Add("installer").template Add<Installer>();
        ReadFieldsFromScenes(installer);
        installer.InstallBindings(scene->GetContainer());
        return installer;
    }
    void Begin() { scene->GetContainer().Start(); }
    // TalentsFacade& talents = Begin(Install<TalentsInstaller>());
    template <class Facade, class... Interfaces> Facade& Begin(const Tarnwick::SceneInstaller<Facade, Interfaces...>&)
    {
        Begin();
        return Get<Facade>();
    }
    template <class T> T& Get() { return scene->GetContainer().Resolve<T>(); }

    // Ends the modules, which can then be installed again and load what they have saved.
    void NextRun()
    {
        Wait(world.scenes.Unload("Test"));
        scene = &world.scenes.Create("Test");
    }

    UserData& Player() { return *backend.UserData().Value(); }
    // Changes the player's state as a rule does: the features are notified.
    void Change(const std::function<void(UserData&)>& change)
    {
        using namespace Tarnwick::Pellaro::BackendLogic;
        auto answer = rules.state.ReadAndWriteUserData([&](UserDataResource& player) {
            change(*player.Data);
            return BackendResponse<>::Ok();
        });
        if (answer.UserDataDiff) game.Resolve<Tarnwick::Backend::BackendCallService>().OnNewUserDataDiff.Fire(*answer.UserDataDiff);
    }

    // The modules below all features; the test has access to their parts.
    Engine::Container& game = StartGame();
    Neighbours& neighbours = game.Resolve<Neighbours>();
    Tarnwick::StorageFacade& storage = game.Resolve<Tarnwick::StorageFacade>();
    Tarnwick::Pellaro::BackendLogic::BackendRules& rules = game.Resolve<Tarnwick::Pellaro::BackendLogic::BackendRules>();
    Tarnwick::Backend::BackendFacade& backend = game.Resolve<Tarnwick::Backend::BackendFacade>();
    Engine::Scene* scene = &world.scenes.Create("Test");

private:
    // References in the scene lead to empty objects here.
    struct FieldReader : Engine::ValueReader {
        FieldReader(const std::string& file, Engine::Scene& own) : ValueReader(file), scene(own) {}
        Engine::Object& FindObject(const Engine::YamlNode& path) override { return scene.Add(path.text); }
        Engine::Scene& scene;
    };
    static void ReadFieldsFromScenes(Engine::Component& installer)
    {
        [[maybe_unused]] static bool isLookRead = (Engine::ReadLook(), true);
        auto& description = installer.GetClass();
        if (!description.type) return;  // it has none
        auto name = description.name.substr(description.name.rfind('.') + 1);
        for (std::string scene : {"Base", "Meta", "Init", "Menu"})
            for (auto& object : Engine::ParseYaml(Engine::ReadFile(Engine::SceneFile(scene)).value(), scene).items)
                if (auto* fields = object.Find(name))
                    FieldReader(scene, installer.GetObject().GetScene()).Read(*description.type, description.described(installer), *fields);
    }
    Engine::Container& StartGame(More more = {[](Halvene::ServiceClasses&) {}, [](Engine::Container&) {}})
    {
        Tarnwick::BackendModel::RandomHelper::Seed(1);
        Halvene::AddFrameworkClasses();
        Halvene::Data::AddDataClasses();
        Halvene::AddFrameworkServices(services);
        Halvene::Data::AddDataServices(services);
        Halvene::AddBackendServices(services);
        more.addServices(services);
        framework.emplace(services);
        if (!Wait(Halvene::Core::Initialize())) throw std::runtime_error("the framework does not start");

        auto& base = world.scenes.Create("Base");
        auto& container = base.GetContainer();
        more.bind(container);
        Neighbours::Bind(container);
        base.Add("storage").Add<Tarnwick::StorageInstaller>().InstallBindings(container);
        base.Add("backend").Add<Tarnwick::Backend::BackendInstaller>().Install(container);
        container.BindModule<Tarnwick::Backend::BackendFacade>([](Engine::Container&) {});
        auto& pools = base.Add("pools").Add<Tarnwick::ViewPoolInstaller>();
        SetField(pools, "_defaultParent", Engine::Handle(pools.GetObject().Add<Tarnwick::ViewPoolDefaultParent>()));
        pools.InstallBindings(container);
        container.Start();
        auto& model = container.Resolve<Tarnwick::Backend::BackendModel>();
        Wait(Tarnwick::WaitUntil([&] { return model.IsBackendReady.Value(); }, {}));
        return container;
    }
};
