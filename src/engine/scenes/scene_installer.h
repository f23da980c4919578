// A component that binds modules while its scene is being loaded, before the other components are injected.
// Installers on active objects run, depth first; each is itself injected just before it runs.
#pragma once

namespace Engine {

class Container;

struct ISceneInstaller {
    virtual ~ISceneInstaller() = default;
    virtual void InstallBindings(Container& container) = 0;  // the scene's container
};

}  // namespace Engine
