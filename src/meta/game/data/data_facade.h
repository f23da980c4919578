#pragma once
#include "engine/container/kernel.h"
#include "engine/description/fields.h"

#include <string>
#include <vector>

namespace Tarnwick::Pellaro {

// The outfit pieces of a face, for a Photo: photo.Take("Face", icon).
using PlayerIcon = std::vector<std::string>;

struct IconsCatalog {
    std::vector<PlayerIcon> PlayerIcons;
    PlayerIcon CoachDefaultIcon;
    PlayerIcon FallbackPlayerIcon;
    FIELDS(IconsCatalog, PlayerIcons, CoachDefaultIcon, FallbackPlayerIcon)
};

// The faces of players, by index.
class DataFacade : public Engine::Kernel {
public:
    DataFacade(Engine::Container& module, const IconsCatalog& icons) : Kernel(module), icons_(icons) {}

    const std::vector<PlayerIcon>& GetIcons() const { return icons_.PlayerIcons; }
    const PlayerIcon& GetPlayerIcon(int index) const;  // -1: the coach

private:
    const IconsCatalog& icons_;
};

}  // namespace Tarnwick::Pellaro
