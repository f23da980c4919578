// A scene in which a test installs modules, as the game does when it loads one.
#pragma once
#include "engine/scenes/scenes.h"
#include "tests/support/framework.h"
#include "tests/support/set_field.h"

struct ModuleTest : FrameworkTest {
    Engine::Scene& scene = world.scenes.Create("Test");
    Engine::Container& container = scene.GetContainer();

    // Call Install for all modules, then Begin; then Get returns their facades.
    template <class Installer> Installer& Install()
    {
        auto& installer = scene.Add("installer").Add<Installer>();
        installer.InstallBindings(container);
        return installer;
    }
    void Begin() { container.Start(); }
    template <class T> T& Get() { return container.Resolve<T>(); }
};
