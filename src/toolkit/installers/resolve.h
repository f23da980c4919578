// Finds modules for code that no container creates: debug pages and automated flows. Classes that a container creates take them in their
// constructor instead.
#pragma once
#include "engine/description/names.h"
#include "engine/log/console.h"
#include "engine/scenes/scenes.h"
#include "framework/log/log.h"

namespace Tarnwick {

struct InjectionExtensions {
    // Searches the scenes in the order in which they were loaded. Null if none has it.
    template <class T> static T* TryGlobalResolve()
    {
        for (auto* container : Engine::Scenes::Current().Containers())
            if (auto* found = container->TryResolve<T>()) return found;
        return nullptr;
    }
    template <class T> static T* Resolve(bool silent = false)
    {
        auto* found = TryGlobalResolve<T>();
        if (!found && !silent) Engine::Console::Error("can't resolve " + Engine::FullName<T>());
        return found;
    }
};

// The same as a member. It searches again at each use, since the scene may have been unloaded and reloaded.
template <class T> class ResolvableField {
public:
    T* Value() const
    {
        auto* found = InjectionExtensions::TryGlobalResolve<T>();
        if (!found) Halvene::Log::ErrorFormat("can't resolve {0}", Engine::FullName<T>());
        return found;
    }
};

}  // namespace Tarnwick
