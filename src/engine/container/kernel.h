// Base of a module's facade: passes the hooks of the outer container on to the objects of the module.
#pragma once
#include "engine/container/container.h"

namespace Engine {

// A derived facade asks for `Container&`, which is its module's own, and hands it on.
class Kernel : public IInitializable,
               public ITickable,
               public IFixedTickable,
               public ILateTickable,
               public IDisposable,
               public ILateDisposable {
public:
    explicit Kernel(Container& module) : module_(module) {}
    Kernel(const Kernel&) = delete;
    Kernel& operator=(const Kernel&) = delete;

    // A facade that must wait for something first overrides it and calls this one later; until then the module is not ticked.
    void Initialize() override { module_.OwnHooks().Start(module_); }
    void Tick() override { module_.OwnHooks().Tick(); }
    void FixedTick() override { module_.OwnHooks().FixedTick(); }
    void LateTick() override { module_.OwnHooks().LateTick(); }
    void Dispose() override { module_.OwnHooks().Dispose(); }
    void LateDispose() override { module_.OwnHooks().LateDispose(); }

private:
    Container& module_;
};

}  // namespace Engine
