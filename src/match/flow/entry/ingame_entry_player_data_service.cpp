/*
 * Sums up how strong a player is: damage and health come from the hero's stats, while the highest
 * rarity, level sum, card count and goalkeeper flag are gathered over the cards chosen for the
 * team's slots.
 */
#include "match/flow/entry/ingame_entry_player_data_service.h"

namespace Tarnwick::Pellaro::IngameEntry {

using Characters::CharacterItem;
using RarityExtensions::IsBetterThan;

PlayerDataForMock IngameEntryPlayerDataService::GetBasePlayerDataForMock() const
{
    PlayerDataForMock strength{.BaseDamage = hero_.GetHeroStatValue(Talents::PerkType::DamageBonus),
                               .BaseHp = hero_.GetHeroStatValue(Talents::PerkType::HpBonus)};
    for (auto& card : GetBestTeamOption()) {
        if (IsBetterThan(card->Rarity(), strength.MaxRarity)) strength.MaxRarity = card->Rarity();
        strength.CharactersLevelsSum += card->Level().QtyValue();
        ++strength.CharactersInTeamCount;
        strength.HasGoalie |= card->CharacterType() == Characters::CharacterType::Goalkeeper;
    }
    return strength;
}

std::vector<CharacterItem> IngameEntryPlayerDataService::GetBestTeamOption() const
{
    std::vector<CharacterItem> best;
    for (auto& slot : team_.AllSlots()) {
        auto cards = team_.GetCharacterItemsForCharacterType(slot.CharacterType);
        // A slot whose type has no cards adds nothing, so the card count can be lower than the
        // number of slots.
        if (!cards.empty()) best.push_back(*std::ranges::max_element(cards, &Team::TeamFacade::IsItemBetterToEquip));
    }
    return best;
}

}  // namespace Tarnwick::Pellaro::IngameEntry
