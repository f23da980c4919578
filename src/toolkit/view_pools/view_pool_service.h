#pragma once
#include "toolkit/view_pools/view_pool_model.h"

namespace Tarnwick {

// Registers pools and takes them away.
class ViewPoolService {
public:
    explicit ViewPoolService(ViewPoolModel& model) : model_(model) {}

    // A template has one pool in a scope: a second registration changes nothing and, unless silent, warns.
    void RegisterPool(Engine::Object& templateObject, int initialSize = 1, ViewPoolScope scope = ViewPoolScope::GameState,
                      bool silent = false, Engine::Object* parent = nullptr);
    void UnregisterPool(int templateId, bool silent = false);  // the first one in the order of the scopes
    void UnregisterAllPoolsAtScope(ViewPoolScope scope)
    {
        for (auto& pools = model_.GetPools(scope); !pools.empty();) {
            auto gone = std::move(pools.back());  // off the list before its copies end, which may give back others
            pools.pop_back();
        }
    }

    ViewPool* FindPool(int templateId, ViewPoolScope scope);
    ViewPool* FindPoolOf(const Engine::Object& copy);  // which is in use

private:
    ViewPoolModel& model_;
};

}  // namespace Tarnwick
