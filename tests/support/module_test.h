// A scene in which a test installs modules, as the game does when it loads one.
#pragma once
#include "engine/scenes/scenes.h"
#include "tests/support/framework.h"

#include <fmt/format.h>

// What a scene file would write into a component.
template <class T> void SetField(Engine::Component& component, std::string_view name, T value)
{
    auto& description = component.GetClass();
    auto* field = description.type ? description.type->FindField(name) : nullptr;
    if (!field || *field->type->info != typeid(T))
        throw std::invalid_argument(fmt::format("{} has no field {} of class {}", description.name, name, Engine::FullName<T>()));
    *static_cast<T*>(field->in(description.described(component))) = std::move(value);
}

struct ModuleTest : FrameworkTest {
    Engine::Scene& scene = world.scenes.Create("Test");
    Engine::Container& container = scene.GetContainer();

    // Installers first, then Begin, then the facades can be had.
    template <class Installer> Installer& Install()
    {
        auto& installer = scene.Add("installer").Add<Installer>();
        installer.InstallBindings(container);
        return installer;
    }
    void Begin() { container.Start(); }
    template <class T> T& Get() { return container.Resolve<T>(); }
};
