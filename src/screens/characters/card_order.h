#pragma once
#include "meta/characters/cards/characters_model.h"

namespace Tarnwick::Pellaro::UI {

// By rarity, then by character, then by level, the highest first; of equal cards, the one that the player got first.
std::vector<Characters::CharacterItem> TheBestFirst(const std::map<int, Characters::CharacterItem>& cards);

}  // namespace Tarnwick::Pellaro::UI
