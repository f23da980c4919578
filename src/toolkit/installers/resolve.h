// Reaches modules from code that no container makes: debug pages and automated flows.
// What a container makes asks for them in its constructor instead.
#pragma once
#include "engine/description/names.h"
#include "engine/log/console.h"
#include "engine/scenes/scenes.h"
#include "framework/log/log.h"

namespace Tarnwick {

struct InjectionExtensions {
    // From the scene that was loaded first of those that have it; none when no scene has.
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

// The same as a member. It looks anew at each use, since the scene may have gone and come again.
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
