// A component that binds modules while its scene is loaded, before anything in the scene is given what it asks for.
// Those on active objects run, depth first; each one is itself given what it asks for just before.
#pragma once

namespace Engine {

class Container;

struct ISceneInstaller {
    virtual ~ISceneInstaller() = default;
    virtual void InstallBindings(Container& container) = 0;  // the scene's
};

}  // namespace Engine
