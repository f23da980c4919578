#pragma once
#include "engine/look/sprite.h"

#include <string>
#include <vector>

namespace Tarnwick::Pellaro::LootBoxes {

// A chest in three parts, so that it can be opened.
struct LootBoxView {
    Engine::Sprite TopPart, BottomPart, LockPart;
    FIELDS(LootBoxView, TopPart, BottomPart, LockPart)
};

struct LootBoxSettings {
    std::string LootBoxType;  // one of the LootBoxTypes
    std::string Name;
    Engine::Sprite LootBoxIcon;
    LootBoxes::LootBoxView LootBoxView;
    FIELDS(LootBoxSettings, LootBoxType, Name, LootBoxIcon, LootBoxView)
};

struct LootBoxesSettings {
    std::vector<LootBoxSettings> Settings;
    FIELDS(LootBoxesSettings, Settings)
};

}  // namespace Tarnwick::Pellaro::LootBoxes
