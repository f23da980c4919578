// Base class of a module's facade: forwards the hooks that the outer container calls to the objects of the module.
#pragma once
#include "engine/container/container.h"

namespace Engine {

// A derived facade takes a `Container&`, which is its module's own, and passes it to this constructor.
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

    // A facade that has to wait for something overrides this and calls it later; the module is not ticked until then.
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
