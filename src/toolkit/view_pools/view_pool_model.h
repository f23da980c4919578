#pragma once
#include "engine/description/names.h"
#include "toolkit/view_pools/view_pool.h"

namespace Tarnwick {

enum class ViewPoolScope : std::int32_t {
    Persistent = 0,  // lasts until it is unregistered
    GameState = 1    // destroyed with all its copies whenever the loading window covers the screen
};
ENUMERATORS(ViewPoolScope, Persistent, GameState)

// Marks the parent of copies whose pool has no parent of its own. It outlives switches between scenes.
class ViewPoolDefaultParent : public Engine::Component {};

struct ViewPoolModel {
    using Pools = std::vector<std::unique_ptr<ViewPool>>;

    explicit ViewPoolModel(ViewPoolDefaultParent& parent) : defaultParent(parent) {}

    Pools& GetPools(ViewPoolScope scope)
    {
        for (auto& [known, pools] : scopes)
            if (known == scope) return pools;
        return scopes.emplace_back(scope, Pools()).second;
    }

    ViewPoolDefaultParent& defaultParent;
    std::deque<std::pair<ViewPoolScope, Pools>> scopes;  // in the order of their first use
};

}  // namespace Tarnwick
