/*
 * Finds the pool for a template or a copy and passes the work on to it. Spawning creates a pool if
 * needed; releasing never does.
 */
#include "toolkit/view_pools/view_pool_facade.h"

#include "engine/log/console.h"

namespace Tarnwick {

ViewPool& ViewPoolFacade::PoolOf(Engine::Object& templateObject, ViewPoolScope scope)
{
    // Registered before each lookup, silently and with one initial copy, because the result of
    // FindPool is dereferenced unchecked.
    service_.RegisterPool(templateObject, 1, scope, true);
    return *service_.FindPool(templateObject.InstanceId(), scope);
}

void ViewPoolFacade::ReleaseObject(const Engine::Handle<Engine::Component>& copy)
{
    // The handle is tested before its object is used, since the copy may have been destroyed.
    if (copy) ReleaseObject(copy->GetObject());
    else Engine::Console::Warning("probably exiting the scene and object was already destroyed, ignored");
}

void ViewPoolFacade::ReleaseObject(Engine::Object& copy)
{
    if (copy.IsDestroyed()) return;  // it ends with its pool
    if (auto* pool = service_.FindPoolOf(copy)) pool->ReleaseObject(copy);
    else Engine::Console::Error("The object you are trying release was not created by pool or pool is no longer available");
}

}  // namespace Tarnwick
