// Pools of template copies, so that screens can show and hide rows, rewards and effects without creating them each time:
//     auto& row = pools.SpawnObject(rowTemplate);
//     pools.ReleaseObject(row);
#pragma once
#include "engine/container/kernel.h"
#include "toolkit/view_pools/view_pool_service.h"

namespace Tarnwick {

class ViewPoolFacade : public Engine::Kernel {
public:
    ViewPoolFacade(Engine::Container& module, ViewPoolService& service) : Kernel(module), service_(service) {}

    void RegisterPool(Engine::Object& templateObject, int initialSize = 1, ViewPoolScope scope = ViewPoolScope::GameState,
                      bool silent = false, Engine::Object* parent = nullptr)
    {
        service_.RegisterPool(templateObject, initialSize, scope, silent, parent);
    }
    void UnregisterPool(const Engine::Object& templateObject, bool silent = false)
    {
        service_.UnregisterPool(templateObject.InstanceId(), silent);
    }
    ViewPool* TryGetPool(const Engine::Object& templateObject, ViewPoolScope scope = ViewPoolScope::GameState)
    {
        return service_.FindPool(templateObject.InstanceId(), scope);
    }
    bool HasPool(const Engine::Object& templateObject, ViewPoolScope scope = ViewPoolScope::GameState)
    {
        return TryGetPool(templateObject, scope) != nullptr;
    }

    // A template without a pool gets one.
    Engine::Object& SpawnObject(Engine::Object& templateObject, ViewPoolScope scope = ViewPoolScope::GameState)
    {
        return PoolOf(templateObject, scope).SpawnObject();
    }
    template <std::derived_from<Engine::Component> T> T& SpawnObject(T& templateComponent, ViewPoolScope scope = ViewPoolScope::GameState)
    {
        return *PoolOf(templateComponent.GetObject(), scope).template SpawnObject<T>();
    }

    // Ignores copies that are already destroyed, usually with their scene. An empty handle also logs a warning.
    void ReleaseObject(const Engine::Handle<Engine::Component>& copy);
    void ReleaseObject(Engine::Object& copy);

private:
    ViewPool& PoolOf(Engine::Object& templateObject, ViewPoolScope scope);

    ViewPoolService& service_;
};

}  // namespace Tarnwick
