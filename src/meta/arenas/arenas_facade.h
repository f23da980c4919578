#pragma once
#include "engine/container/kernel.h"
#include "meta/arenas/arena_settings.h"
#include "meta/game/catalogue.h"

namespace Tarnwick::Pellaro::Arenas {

// Where cups are played.
class ArenasFacade : public Engine::Kernel {
public:
    ArenasFacade(Engine::Container& module, const ArenasCatalog& catalog) : Kernel(module), catalog_(catalog) {}

    const ArenaSettings& GetArena(const std::string& id) const { return EntryOf(catalog_.Elements, &ArenaSettings::Id, id); }
    int GetArenaIndex(const std::string& id) const { return static_cast<int>(&GetArena(id) - catalog_.Elements.data()); }

private:
    const ArenasCatalog& catalog_;
};

}  // namespace Tarnwick::Pellaro::Arenas
