#pragma once
#include "toolkit/view_pools/view_pool_model.h"

namespace Tarnwick {

class ViewPoolService {
public:
    explicit ViewPoolService(ViewPoolModel& model) : model_(model) {}

    // A template has one pool per scope: a second registration changes nothing and, unless silent, logs a warning.
    void RegisterPool(Engine::Object& templateObject, int initialSize = 1, ViewPoolScope scope = ViewPoolScope::GameState,
                      bool silent = false, Engine::Object* parent = nullptr);
    void UnregisterPool(int templateId, bool silent = false);  // in the first scope that has one
    void UnregisterAllPoolsAtScope(ViewPoolScope scope)
    {
        for (auto& pools = model_.GetPools(scope); !pools.empty();) {
            auto gone = std::move(pools.back());  // off the list first: destroying its copies may release others
            pools.pop_back();
        }
    }

    ViewPool* FindPool(int templateId, ViewPoolScope scope);
    ViewPool* FindPoolOf(const Engine::Object& copy);  // null if the copy is not in use

private:
    ViewPoolModel& model_;
};

}  // namespace Tarnwick
