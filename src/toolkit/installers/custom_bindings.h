// Classes that a scene file adds to a module by name.
#pragma once
#include "engine/container/container.h"
#include "engine/description/names.h"

#include <span>
#include <string>

namespace Tarnwick {

struct BindInfo {
    std::string Type;  // full name of a bindable class
    FIELDS(BindInfo, Type)
};

using BindClass = void (*)(Engine::Container& module);
void AddBindable(const std::string& name, BindClass bind);

// Lets scene files name the class. It is bound as itself and as these interfaces.
template <class T, class... Interfaces> void AddBindable()
{
    AddBindable(Engine::FullName<T>(), [](Engine::Container& module) { module.Bind<T>().template As<Interfaces...>().Eager(); });
}

void BindCustom(Engine::Container& module, std::span<const BindInfo> bindings);

}  // namespace Tarnwick
