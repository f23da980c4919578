/*
 * Finds arenas by identifier in a catalog that it refers to but doesn't own. The index lookup goes
 * through GetArena, so both share its fallback.
 */
#pragma once
#include "engine/container/kernel.h"
#include "framework/log/log.h"
#include "meta/arenas/arena_settings.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Arenas {

// Where cups are played.
class ArenasFacade : public Engine::Kernel {
public:
    ArenasFacade(Engine::Container& module, const ArenasCatalog& catalog) : Kernel(module), catalog_(catalog) {}

    const ArenaSettings& GetArena(const std::string& id) const  // the first one if there is no such arena
    {
        auto found = std::ranges::find(catalog_.Elements, id, &ArenaSettings::Id);
        if (found != catalog_.Elements.end()) return *found;
        Halvene::Log::ErrorFormat("There is no arena with id {0}", id);
        // An empty catalog makes this throw.
        return catalog_.Elements.at(0);
    }
    // GetArena returns a reference into Elements, so the pointer difference is the position; an
    // unknown id gives 0.
    int GetArenaIndex(const std::string& id) const { return static_cast<int>(&GetArena(id) - catalog_.Elements.data()); }

private:
    const ArenasCatalog& catalog_;
};

}  // namespace Tarnwick::Pellaro::Arenas
