// What a container calls on the objects that are bound in it, in binding order.
#pragma once
#include "engine/flows/flow.h"

#include <type_traits>
#include <vector>

namespace Engine {

class Container;

// What begins here may wait and subscribe: its flows and subscriptions end when it was disposed.
struct IInitializable : virtual TaskOwner {
    virtual ~IInitializable() = default;
    virtual void Initialize() = 0;  // once, when everything bound exists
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
    virtual void Dispose() = 0;  // when the container ends: let go of others
};
struct ILateDisposable {
    virtual ~ILateDisposable() = default;
    virtual void LateDispose() = 0;  // after everything was disposed
};

// Calls the hooks of one container's objects. An error in one is logged and the others go on.
class Hooks {
public:
    void Start(Container& container);  // makes every object that has hooks, then initializes them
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
