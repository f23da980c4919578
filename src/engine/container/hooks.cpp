/*
 * Collects a container's objects into one list per hook when Start runs, then calls hooks by
 * walking those lists, so ticking resolves nothing. Dispose and LateDispose take their lists out
 * of the members first, which leaves nothing for a second call.
 */
#include "engine/container/hooks.h"

#include "engine/container/container.h"
#include "engine/log/guard.h"
#include "engine/objects/handle.h"

namespace Engine {

namespace {
// By index, since a callback may call Dispose, which clears the list.
template <class Hook> void Call(const std::vector<Hook*>& objects, void (Hook::*hook)())
{
    for (std::size_t i = 0; i < objects.size(); ++i) Guarded([&] { (objects[i]->*hook)(); });
}
template <class Hook> void Collect(Container& container, std::vector<Hook*>& objects)
{
    objects.clear();
    for (Hook& object : container.ResolveOwn<Hook>()) objects.push_back(&object);
}
}  // namespace

void Hooks::Start(Container& container)
{
    // All six lists are filled before the first Initialize runs.
    Collect(container, initialized_);
    Collect(container, ticking_);
    Collect(container, fixedTicking_);
    Collect(container, lateTicking_);
    Collect(container, disposed_);
    Collect(container, lateDisposed_);
    Call(initialized_, &IInitializable::Initialize);
    // Components retire when they are destroyed, which may be earlier.
    std::erase_if(initialized_, [](auto* object) { return dynamic_cast<Entity*>(object); });
}

void Hooks::Tick() { Call(ticking_, &ITickable::Tick); }
void Hooks::FixedTick() { Call(fixedTicking_, &IFixedTickable::FixedTick); }
void Hooks::LateTick() { Call(lateTicking_, &ILateTickable::LateTick); }

void Hooks::Dispose()
{
    // Clearing also stops a tick in progress: if the third of five objects calls Dispose, Call
    // next compares index 3 with size 0 and ends.
    ticking_.clear();
    fixedTicking_.clear();
    lateTicking_.clear();
    Call(std::exchange(disposed_, {}), &IDisposable::Dispose);
    // Retiring waits until every Dispose has been called.
    for (auto* object : std::exchange(initialized_, {})) object->Retire();
}

void Hooks::LateDispose() { Call(std::exchange(lateDisposed_, {}), &ILateDisposable::LateDispose); }

}  // namespace Engine
