/*
 * Answers questions about the team by combining the lineup's slots, the player's cards and the
 * hero. Nothing is cached here: card lists and sums are worked out from the current state at each
 * call. HP and damage start from the hero's value and add one statistic of the cards in the slots.
 */
#include "meta/characters/team/team_facade.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::Team {

CharacterItem TeamFacade::TryGetCharacterItemForTeamSlot(CharacterType type) const
{
    auto* slot = lineup_.FindSlot(type);
    // Null has two causes: a free position, or no such slot.
    return slot ? slot->Card.Value() : nullptr;
}

bool TeamFacade::IsCharacterItemAssignedInTeam(const CharacterItemFacade& card) const
{
    // Compares identity, so another card of the same character doesn't count.
    return std::ranges::any_of(AllSlots(), [&](auto& slot) { return slot.Card.Value().get() == &card; });
}

bool TeamFacade::IsItemBetterToEquip(const CharacterItem& original, const CharacterItem& compared)
{
    // Level matters only between equal rarities, and a full tie gives false.
    if (original->Rarity() != compared->Rarity()) return RarityExtensions::IsBetterThan(compared->Rarity(), original->Rarity());
    return compared->Level().QtyValue() > original->Level().QtyValue();
}

std::vector<CharacterItem> TeamFacade::GetCharacterItemsForCharacterType(CharacterType type) const
{
    std::vector<CharacterItem> cards;
    for (auto& [index, card] : characters_.AllCharacterItems())
        if (card->CharacterType() == type) cards.push_back(card);
    return cards;
}

int TeamFacade::GetTeamPowerLevel(int teamPower) const
{
    const TeamPowerData* reached = nullptr;
    // The rows may be in any order. With requirements 0, 100 and 250 for levels 1, 2 and 3, a
    // power of 180 gives level 2.
    for (auto& power : settings_.PowerLevels)
        if (power.PowerRequirement <= teamPower && (!reached || power.Level > reached->Level)) reached = &power;
    if (reached) return reached->Level;
    Halvene::Log::ErrorFormat("Failed to get a team power level for team power {0}", teamPower);
    return 1;
}

int TeamFacade::GetTeamHp() const { return hero_.GetHeroHp() + SumOfCards(&CharacterStatisticsData::HpBonus); }

int TeamFacade::GetTeamDamage() const { return hero_.GetHeroDamage() + SumOfCards(&CharacterStatisticsData::DamageBonus); }

// The member pointer picks the statistic, so HP and damage share one loop; free slots add nothing.
int TeamFacade::SumOfCards(BackendModel::IntValue CharacterStatisticsData::* stat) const
{
    int sum = 0;
    for (auto& slot : AllSlots())
        if (auto& card = slot.Card.Value()) sum += (card->GetCurrentLevelData().*stat).Value;
    return sum;
}

}  // namespace Tarnwick::Pellaro::Team
