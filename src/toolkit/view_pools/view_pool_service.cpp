/*
 * Registers, removes and finds pools in the lists that the model keeps per scope. A pool is
 * identified by the instance id of its template, a copy by its presence among the alive objects of
 * a pool.
 */
#include "toolkit/view_pools/view_pool_service.h"

#include "engine/log/console.h"

#include <fmt/format.h>

#include <algorithm>

namespace Tarnwick {

void ViewPoolService::RegisterPool(Engine::Object& templateObject, int initialSize, ViewPoolScope scope, bool silent,
                                   Engine::Object* parent)
{
    // The check covers this scope alone, so one template can have a pool in both scopes.
    if (!FindPool(templateObject.InstanceId(), scope))
        model_.GetPools(scope).push_back(std::make_unique<ViewPool>(templateObject, parent, model_.defaultParent.GetObject(), initialSize));
    else if (!silent)
        Engine::Console::Warning(
            fmt::format("Pool for {} is already registered in scope {}! Request ignored", templateObject.Name(), Engine::NameOf(scope)));
}

void ViewPoolService::UnregisterPool(int templateId, bool silent)
{
    for (auto& [scope, pools] : model_.scopes) {
        auto place = std::ranges::find(pools, templateId, [](auto& pool) { return pool->InstanceId(); });
        if (place == pools.end()) continue;
        // Keeps the pool alive until the return, so that it is destroyed when the list no longer
        // holds it.
        auto gone = std::move(*place);
        pools.erase(place);
        return;
    }
    if (!silent) Engine::Console::Warning("You are trying to unregister pool for object that has no pool register");
}

ViewPool* ViewPoolService::FindPool(int templateId, ViewPoolScope scope)
{
    // GetPools adds an empty list for a scope that is new, so even a lookup can extend the model's
    // scopes.
    for (auto& pool : model_.GetPools(scope))
        if (pool->InstanceId() == templateId) return pool.get();
    return nullptr;
}

ViewPool* ViewPoolService::FindPoolOf(const Engine::Object& copy)
{
    for (auto& [scope, pools] : model_.scopes)
        for (auto& pool : pools)
            if (pool->AliveObjects().contains(copy.InstanceId())) return pool.get();
    return nullptr;
}

}  // namespace Tarnwick
