#pragma once
#include "engine/look/sprite.h"

#include <string>
#include <vector>

namespace Tarnwick::Pellaro::League {

// How a league looks.
struct LeagueSetting {
    std::string ID;
    Engine::Sprite Badge;
    Engine::Sprite BadgeForPlacement;  // beside the player's place
    Engine::Color LeagueColor;         // of its name
    FIELDS(LeagueSetting, ID, Badge, BadgeForPlacement, LeagueColor)
};

struct LeaguesCatalog {
    std::vector<LeagueSetting> Settings;
    FIELDS(LeaguesCatalog, Settings)
};

}  // namespace Tarnwick::Pellaro::League
