// What something costs, ready for display.
#pragma once
#include "engine/look/sprite.h"

#include <string>
#include <vector>

namespace Tarnwick::Pellaro::Inventory {

struct Price {
    int Amount = 0;
    Engine::Sprite Icon;
    std::string ItemId;  // in the inventory

    bool IsValid() const { return !ItemId.empty(); }
};

struct MultiPrice {
    std::vector<Price> Prices;
};

}  // namespace Tarnwick::Pellaro::Inventory
