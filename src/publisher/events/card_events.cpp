/*
 * Turns signals about cards and the team into analytics events, each handler reporting through
 * PlayerReports. An upgrade gives two reports, the event itself and the payment for it, whose cost
 * is worked out here from the level table.
 */
#include "publisher/events/card_events.h"

#include "data/records/inventory/inventory_user_data.h"

namespace Tarnwick::Pellaro::Analytics {

using BackendModel::Inventory::InventoryConstants::SoftCurrencyId;
using Engine::TextOf;

CardEvents::CardEvents(PlayerReports& reports, const Characters::CharactersFacade& characters, const Team::TeamFacade& team)
    : reports_(reports),
      characters_(characters),
      team_(team)
{
    characters.OnNewItemCreated().Subscribe({this, &CardEvents::TellNew});
    characters.OnCharacterUpgraded().Subscribe({this, &CardEvents::TellUpgrade});
    characters.OnItemsMergedData().Subscribe({this, &CardEvents::TellMerge});
    team.OnCharacterAssignedToSlot().Subscribe({this, &CardEvents::TellPlaceInTeam});
}

void CardEvents::TellNew(const CharacterItem& card)
{
    reports_.Tell("character_unlocked", {{"count", reports_.Count(&AnalyticsModel::NewCharactersCount)},
                                         {"character_id", card->CharacterId()},
                                         {"team_member_rarity", TextOf(card->Rarity())}});
}

// The player can buy several levels at once.
void CardEvents::TellUpgrade(const CharacterItem& card)
{
    auto& level = card->Level().Qty();
    int coins = 0, books = 0;
    // Adds up the cost of each level bought, where the row at index n holds the price of going
    // from n to n + 1. Going from 3 to 5 adds rows 3 and 4; the row of the level reached is not
    // paid yet. It relies on the property still holding the value from before this upgrade.
    for (auto bought = level.PreviousValue(); bought < level.Value(); ++bought) {
        auto& costs = characters_.LevelsDataMap().at(static_cast<std::size_t>(bought));
        coins += costs.LevelUpSoftCurrencyCost;
        books += costs.LevelUpTrainingBooksCost;
    }
    reports_.Tell("character_upgrade", {{"character_id", card->CharacterId()}, {"level_id", level.Value()}});
    // Coins and books go out as one payment with an amount of 1, however many levels were bought.
    reports_.TellPayment(card->CharacterId(), "character_upgrade", 1, {{SoftCurrencyId, coins}, {card->GetTrainingBookId(), books}});
}

void CardEvents::TellMerge(const Characters::CharacterMergeResultData& merge)
{
    reports_.Tell("character_merge", {{"character_id", merge.CharacterId},
                                      {"character_rarity_old", TextOf(merge.OldRarity)},
                                      {"character_rarity_new", TextOf(merge.NewRarity)},
                                      {"cards_used", merge.CardUsed},
                                      {"level_id", merge.CharacterLevel}});
}

void CardEvents::TellPlaceInTeam()
{
    // Counts the slots that hold a card, so the report tells the size of the team after the change
    // and not which card was placed.
    auto taken = std::ranges::count_if(team_.AllSlots(), [](auto& slot) { return slot.Card.Value() != nullptr; });
    reports_.Tell("character_changed",
                  {{"custom_team_members", static_cast<int>(taken)}, {"count", reports_.Count(&AnalyticsModel::TeamChangesCount)}});
}

}  // namespace Tarnwick::Pellaro::Analytics
