/*
 * Manages a player's character cards: adds them, raises their levels for currency and training
 * books, and merges several into one of the next rarity. Upgrades and merges are called by name
 * and open the player's data themselves; AddNewCharacterItems takes data that is already open, so
 * another rule can use it within its own change. Its overloads for random characters end in the
 * one for a given character, which assigns the index by which later calls name a card. Upgrading
 * charges the costs in the level table, and merging refunds them.
 */
#include "backend_rules/characters/character_items_service.h"

#include "backend_rules/backend_rules.h"
#include "data/records/characters/rarity_extensions.h"
#include "data/records/characters/training_books_helper.h"
#include "data/records/general/collection_extensions.h"
#include "data/records/general/random_helper.h"

#include <fmt/format.h>

#include <algorithm>
#include <limits>
#include <set>
#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::Characters {

using namespace BackendModel::Characters;
using namespace BackendModel::Rewards;
using BackendModel::Inventory::InventoryConstants::SoftCurrencyId;
using BackendModel::SequenceExtensions::SafeSingleOrDefault;
using BackendModel::TrainingBooks::TrainingBooksHelper::GetTrainingBookId;

namespace {
constexpr int refused = 1;

CharacterItemsUserData& Cards(const UserDataResource& userData) { return *userData->CharacterItemsUserData; }

// One above the highest index. Only a damaged save has no room there: then the lowest free one.
int FindNewIndex(const std::vector<CharacterItemUserData>& cards)
{
    // Starting at -1 gives the first card of an empty list index 0. Cards 0 and 4 lead to 5: gaps
    // are not filled, but the index of a removed last card is used again.
    int last = -1;
    for (auto& card : cards) last = std::max(last, card.ItemIndex);
    if (last < std::numeric_limits<int>::max()) return last + 1;
    // Adding 1 to the largest int would overflow. The search ends because the list is finite: with
    // 0, 1 and 3 taken, it stops at 2.
    int index = 0;
    while (std::ranges::count(cards, index, &CharacterItemUserData::ItemIndex) > 0) ++index;
    return index;
}
}  // namespace

CharacterItemsService::CharacterItemsService(BackendRules& rules) : rules_(rules)
{
    using namespace CharacterItemsConstants;
    rules.hooks.Add(Application::OnNewUser::CharacterItems, {this, &CharacterItemsService::OnNewUserCreated});
    rules.functions.Add(UpgradeCharacterItemMethodName, this, &CharacterItemsService::UpgradeCharacterItem);
    rules.functions.Add(MergeCharacterItemsMethodName, this, &CharacterItemsService::MergeCharacterItems);
    rules.functions.AddDebug(Debug_AddNewCharacterItemMethodName, this, &CharacterItemsService::Debug_CharacterItemAddNewCharacterItem);
}

// Returns null if the tables have no such character, which can happen with an id from a save;
// callers must check or have checked before.
const CharacterItemsService::Character* CharacterItemsService::FindCharacter(const std::string& characterId) const
{
    return SafeSingleOrDefault(rules_.tables.characters.Value(), [&](auto& character) { return character.Id == characterId; });
}

const CharacterItemsService::Level* CharacterItemsService::FindLevel(int level) const
{
    return SafeSingleOrDefault(rules_.tables.charactersLevels.Value(), [&](auto& row) { return row.Level == level; });
}

void CharacterItemsService::OnNewUserCreated(UserDataResource& userData)
{
    for (auto* characterId : {"ch_06", "ch_02"}) AddNewCharacterItems(userData, CharacterItemReward(characterId, RarityType::Common, 1));
}

std::vector<RewardData> CharacterItemsService::AddNewCharacterItems(UserDataResource& userData, const CharacterItemReward& reward)
{
    auto& cards = Cards(userData).Data;
    std::vector<RewardData> added;
    for (int i = 0; i < reward.Amount; ++i) {
        // Each card is in the list before the next index is sought, so three cards added after
        // index 7 get 8, 9 and 10. They start at level 0.
        cards.push_back({FindNewIndex(cards), reward.CharacterId.value_or(""), reward.Rarity, 0});
        // One entry of amount 1 for each card, not one entry for the whole reward.
        added.push_back(CharacterItemReward(reward.CharacterId, reward.Rarity, 1).ToRewardData());
    }
    return added;
}

std::vector<RewardData> CharacterItemsService::AddNewCharacterItems(UserDataResource& userData, const CharacterRandomReward& reward)
{
    return AddCardsOfAny(userData, std::nullopt, reward.Rarity, reward.Amount);
}

std::vector<RewardData> CharacterItemsService::AddNewCharacterItems(UserDataResource& userData, const CharacterItemAtPositionReward& reward)
{
    return AddCardsOfAny(userData, reward.CharacterType, reward.Rarity, reward.Amount);
}

std::vector<RewardData> CharacterItemsService::AddCardsOfAny(UserDataResource& userData, std::optional<CharacterType> type,
                                                             RarityType rarity, int amount)
{
    std::vector<RewardData> added;
    std::vector<std::string> notDrawn;  // no character comes again before all have
    // Shares the amount out in portions, each for one character. With an amount of 5 and portions
    // of 2, three draws give 2, 2 and 1 cards; the amount then falls to -1, which ends the loop.
    for (int cardsOfEach = rules_.tables.generalSettings->SplitCharacterItems; amount > 0; amount -= cardsOfEach) {
        // Refilled only when everyone has been drawn: with three fitting characters, the fourth
        // draw chooses among all three again. Without a type, every character fits.
        if (notDrawn.empty())
            for (auto& character : rules_.tables.characters.Value())
                if (!type || character.Type == type) notDrawn.push_back(character.Id);
        // Still empty after the refill, so no character has the type. Without this, the draw below
        // would pick from an empty list.
        if (notDrawn.empty()) throw std::runtime_error("there are no characters for this position");
        auto drawn = notDrawn.begin() + BackendModel::RandomHelper::Range(0, static_cast<int>(notDrawn.size()));
        std::ranges::move(AddNewCharacterItems(userData, CharacterItemReward(*drawn, rarity, std::min(amount, cardsOfEach))),
                          std::back_inserter(added));
        // Erased only now, because the reward above still reads the id through this iterator.
        notDrawn.erase(drawn);
    }
    return added;
}

BackendResponse<CharacterUpgradeResponseData> CharacterItemsService::UpgradeCharacterItem(const CharacterItemUpgradeParameters& parameters)
{
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        auto* card = Cards(userData).TryGetCharacterByIndex(parameters.ItemIndex);
        if (!card)
            return BackendResponse<>::Fail(fmt::format("UserData does not contain an character item with index {}", parameters.ItemIndex),
                                           refused);
        // One level at a time, because the cost and the required rarity come from the row of the
        // level just reached.
        for (int i = 0; i < parameters.LevelsToUpgrade; ++i)
            if (auto raised = RaiseOneLevel(userData, *card); raised.IsError) return raised;
        // Reported once for each request, however many levels it raised.
        rules_.dailyQuests.UpdateCharacterUpgradeQuests(userData);
        return BackendResponse<>::Ok();
    });
    return {std::move(answer), {}};
}

// Raises the card by one level, or refuses with both balances and the card unchanged: whatever can
// fail comes before the first payment.
BackendResponse<> CharacterItemsService::RaiseOneLevel(UserDataResource& userData, Card& card)
{
    auto fail = [](std::string message) { return BackendResponse<>::Fail(std::move(message), refused); };
    auto& inventory = rules_.inventory;
    auto rarity = Engine::TextOf(card.Rarity);
    // The row of the current level holds the price of leaving it: going from level 0 to 1 is paid
    // by row 0.
    auto* level = FindLevel(card.Level);
    if (!level) return fail(fmt::format("Balancing contains no fitting element for level {} & rarity {}.", card.Level, rarity));
    // Despite its name, MaxRarity acts as a minimum here: the card must be at least this rare to
    // leave the level.
    if (!RarityExtensions::IsBetterOrEqual(card.Rarity, level->MaxRarity))
        return fail(fmt::format("Can't level up {} with Id {} & rarity {}, rarity to low ({}", card.CharacterId, card.ItemIndex, rarity,
                                Engine::TextOf(level->MaxRarity)));
    // Only checked here and consumed after the books, so that a lack of books does not cost the
    // player any currency.
    if (!inventory.HasEnough(userData, SoftCurrencyId, level->LevelUpSoftCurrencyCost)) return fail("Not enough currency.");
    auto* character = FindCharacter(card.CharacterId);
    // An exception and not a refusal, as the request is not at fault: the player's own card names
    // a character that the tables lack.
    if (!character) throw std::runtime_error("there is no character " + card.CharacterId);
    if (!inventory.TryConsumeAmount(userData, GetTrainingBookId(character->Type), level->LevelUpTrainingBooksCost))
        return fail("Not enough books.");
    inventory.ConsumeAmount(userData, SoftCurrencyId, level->LevelUpSoftCurrencyCost);
    ++card.Level;
    return BackendResponse<>::Ok();
}

BackendResponse<CharacterItemMergeResponseData> CharacterItemsService::MergeCharacterItems(const CharacterItemMergeParameters& parameters)
{
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        // Checks the whole request before anything changes. The code below relies on it and uses
        // the cards it finds without testing them again.
        if (!CanMerge(userData, parameters)) return BackendResponse<>::Fail("Invalid parameters", 201);
        auto& cards = Cards(userData);
        auto& first = *cards.TryGetCharacterByIndex(parameters.FirstItemIndex);
        // Must come before the loop: erasing cards moves the later ones in the list, after which
        // this reference may stand for another card. The first card keeps its level.
        first.Rarity = RarityExtensions::GetNextRarity(first.Rarity);
        for (int index : parameters.OtherItemIndexes) {
            auto card = std::ranges::find(cards.Data, index, &Card::ItemIndex);
            // Refunded before the card is erased, as its level and character are needed for the
            // amounts.
            RefundUpgrades(userData, *card);
            cards.Data.erase(card);
        }
        rules_.dailyQuests.UpdateCharacterMergeQuests(userData);
        return BackendResponse<>::Ok();
    });
    return {std::move(answer), {parameters.OtherItemIndexes}};
}

// The other cards must match the first in rarity and in the type of their character, but need not
// show the same character.
bool CharacterItemsService::CanMerge(const UserDataResource& userData, const CharacterItemMergeParameters& parameters) const
{
    auto& cards = Cards(userData);
    auto* first = cards.TryGetCharacterByIndex(parameters.FirstItemIndex);
    auto* character = first ? FindCharacter(first->CharacterId) : nullptr;
    if (!character) return false;

    auto next = RarityExtensions::GetNextRarity(first->Rarity);
    auto* rarity = SafeSingleOrDefault(rules_.tables.charactersRarity.Value(), [&](auto& row) { return row.Rarity == next; });
    auto& others = parameters.OtherItemIndexes;
    // The row is that of the rarity to be reached, and its number of cards includes the first: a
    // value of 3 asks for two others. An unchanged rarity means that there is no higher one.
    if (next == first->Rarity || !rarity || rarity->PrevRarityCards != std::ssize(others) + 1) return false;

    // Starts with the first card, so that no card is counted twice. With first card 4, the others
    // 7 and 7 fail at the second 7, and 4 and 7 fail at once.
    std::set used{parameters.FirstItemIndex};
    return std::ranges::all_of(others, [&](int index) {
        auto* card = cards.TryGetCharacterByIndex(index);
        auto* other = card && card->Rarity == first->Rarity ? FindCharacter(card->CharacterId) : nullptr;
        return other && other->Type == character->Type && used.insert(index).second;
    });
}

void CharacterItemsService::RefundUpgrades(UserDataResource& userData, const Card& card)
{
    // Relies on CanMerge, which has already found the character of this card.
    auto book = GetTrainingBookId(FindCharacter(card.CharacterId)->Type);
    // Pays back what RaiseOneLevel charges on the way up, at the prices now in the tables: a card
    // of level 3 returns the costs of rows 0, 1 and 2.
    for (int i = 0; i < card.Level; ++i) {
        auto* level = FindLevel(i);
        // A level without a row refunds nothing, but does not stop the merge.
        if (!level) continue;
        rules_.inventory.ProvideAmount(userData, SoftCurrencyId, level->LevelUpSoftCurrencyCost);
        rules_.inventory.ProvideAmount(userData, book, level->LevelUpTrainingBooksCost);
    }
}

BackendResponse<CharacterItemUserData>
CharacterItemsService::Debug_CharacterItemAddNewCharacterItem(const NewCharacterItemParameters& parameters)
{
    auto& card = parameters.Data;
    // Accepts a card only if a row for exactly its rarity lies above its level. If the highest
    // such row is level 10, a card of level 9 passes and one of level 10 is refused.
    bool canBeRaised = std::ranges::any_of(rules_.tables.charactersLevels.Value(),
                                           [&](auto& row) { return row.MaxRarity == card.Rarity && row.Level > card.Level; });
    if (!canBeRaised) return BackendResponse<>::Fail("Balancing contains no fitting element.", refused);
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        Cards(userData).Data.push_back(card);
        return BackendResponse<>::Ok();
    });
    return {std::move(answer), card};
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Characters
