#pragma once
#include "meta/characters/cards/characters_model.h"

namespace Tarnwick::Pellaro::UI {

// By rarity, then those of one character together, then by level; of equal ones the player has had the first longer.
std::vector<Characters::CharacterItem> TheBestFirst(const std::map<int, Characters::CharacterItem>& cards);

}  // namespace Tarnwick::Pellaro::UI
