/*
 * Copies the cards out of their map and sorts them by a key of four parts.
 */
#include "screens/characters/card_order.h"

#include <algorithm>
#include <ranges>
#include <tuple>

namespace Tarnwick::Pellaro::UI {

std::vector<Characters::CharacterItem> TheBestFirst(const std::map<int, Characters::CharacterItem>& cards)
{
    std::vector<Characters::CharacterItem> sorted;
    std::ranges::copy(std::views::values(cards), std::back_inserter(sorted));
    std::ranges::sort(sorted, {}, [](auto& card) {
        // Negated parts put the highest first: levels 7 and 3 become -7 and -3, so 7 leads.
        return std::tuple(-RarityExtensions::PositionOf(card->Rarity()), std::string_view(card->CharacterId()), -card->Level().QtyValue(),
                          card->Index());
    });
    return sorted;
}

}  // namespace Tarnwick::Pellaro::UI
