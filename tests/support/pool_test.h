// A scene with view pools, for modules whose views come from them.
#pragma once
#include "tests/support/module_test.h"
#include "toolkit/view_pools/view_pool_installer.h"

// Binds a loading screen and installs the view pools with an object of the scene as their default
// parent. A derived test adds its own modules and then calls Begin. SwitchState fires the loading
// event and steps one frame.
struct PoolTest : ModuleTest {
    struct Loading : Tarnwick::ILoadingScreen {
        Tarnwick::IReadOnlyObservableEvent<>& OnLoadingShown() const override { return shown; }
        Tarnwick::ObservableEvent<> shown;
    };

    PoolTest()
    {
        container.Bind<Loading>().As<Tarnwick::ILoadingScreen>();
        SetField(Install<Tarnwick::ViewPoolInstaller>(), "_defaultParent",
                 Engine::Handle(defaultParent.Add<Tarnwick::ViewPoolDefaultParent>()));
    }
    void SwitchState()
    {
        Get<Loading>().shown.Fire();
        Step();
    }
    Engine::Object& defaultParent = scene.Add("pools");
};
