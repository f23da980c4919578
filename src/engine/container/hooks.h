// The hooks that a container calls on the objects bound in it, in binding order.
#pragma once
#include "engine/flows/flow.h"

#include <type_traits>
#include <vector>

namespace Engine {

class Container;

// Initialize may start flows and subscriptions, which end once the object has been disposed.
struct IInitializable : virtual TaskOwner {
    virtual ~IInitializable() = default;
    virtual void Initialize() = 0;  // once, when all objects with hooks exist
};
struct ITickable {
    virtual ~ITickable() = default;
    virtual void Tick() = 0;  // every frame
};
struct IFixedTickable {
    virtual ~IFixedTickable() = default;
    virtual void FixedTick() = 0;  // every physics step
};
struct ILateTickable {
    virtual ~ILateTickable() = default;
    virtual void LateTick() = 0;  // every frame, after all updates
};
struct IDisposable {
    virtual ~IDisposable() = default;
    virtual void Dispose() = 0;  // when the container ends: stop using other objects
};
struct ILateDisposable {
    virtual ~ILateDisposable() = default;
    virtual void LateDispose() = 0;  // after everything has been disposed
};

// Calls the hooks of one container's objects. An error in one is logged and the others are still called.
class Hooks {
public:
    void Start(Container& container);  // creates all objects that have hooks, then initializes them
    void Tick();
    void FixedTick();
    void LateTick();
    void Dispose();      // once; ends the ticking
    void LateDispose();  // once

private:
    std::vector<IInitializable*> initialized_;
    std::vector<ITickable*> ticking_;
    std::vector<IFixedTickable*> fixedTicking_;
    std::vector<ILateTickable*> lateTicking_;
    std::vector<IDisposable*> disposed_;
    std::vector<ILateDisposable*> lateDisposed_;
};

}  // namespace Engine
