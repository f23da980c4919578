/*
 * Looks up the player's cards, prices their upgrades, and runs upgrades and merges. Both changes
 * take the same path: check, mark the change as ongoing, await the backend, then fire the model's
 * events on success. The cards aren't altered here; the backend data system updates them in the
 * shared model. One flag covers both operations, so an upgrade and a merge can't overlap.
 */
#include "meta/characters/cards/characters_facade.h"

#include "data/records/characters/characters_messages.h"
#include "meta/economy/purchase_flow.h"
#include "meta/game/catalogue.h"

namespace Tarnwick::Pellaro::Characters {

using namespace BackendModel::Characters;
using namespace BackendModel::Inventory::InventoryConstants;
using Backend::BackendCallLockUiType;
using Inventory::InventoryItemFacade;

CharactersFacade::CharactersFacade(Engine::Container& module, CharactersModel& model, const CharactersCatalog& catalog,
                                   const Inventory::InventoryFacade& inventory, Backend::BackendFacade& backend)
    : Kernel(module),
      model_(model),
      catalog_(catalog),
      inventory_(inventory),
      backend_(backend)
{
}

CharacterItem CharactersFacade::TryGetCharacterItem(int index) const
{
    auto found = AllCharacterItems().find(index);
    return found == AllCharacterItems().end() ? nullptr : found->second;
}

// The map is sorted by index, so the lowest index wins among equal cards.
CharacterItem CharactersFacade::TryGetItem(const std::string& characterId, RarityType rarity) const
{
    for (auto& [index, card] : AllCharacterItems())
        if (card->CharacterId() == characterId && card->Rarity() == rarity) return card;
    return nullptr;
}

// Compares the objects themselves, so a card from CreateItem, with index -1, is not owned. The
// card must not be null.
bool CharactersFacade::IsOwned(const CharacterItem& card) const { return TryGetCharacterItem(card->Index()) == card; }

// Throws when the inventory lacks the item, which lets the callers return references and build
// prices without a null check.
InventoryItemFacade& CharactersFacade::GetInventoryItem(const std::string& id) const
{
    if (auto* item = inventory_.TryGetInventoryItem(id)) return *item;
    throw std::out_of_range("cards are upgraded with " + id);
}

InventoryItemFacade& CharactersFacade::GetUpgradeCostInventoryItem() const { return GetInventoryItem(SoftCurrencyId); }

InventoryItemFacade& CharactersFacade::GetTrainingBookItem(const CharacterItemFacade& card) const
{
    return GetInventoryItem(card.GetTrainingBookId());
}

std::vector<std::reference_wrapper<InventoryItemFacade>> CharactersFacade::GetAllTrainingBooksItems() const
{
    return {GetInventoryItem(TrainingBookDefId), GetInventoryItem(TrainingBookGkId), GetInventoryItem(TrainingBookWingerLId),
            GetInventoryItem(TrainingBookWingerRId)};
}

Inventory::Price CharactersFacade::GetUpgradePrice(const CharacterItemFacade& card) const
{
    return GetUpgradeCostInventoryItem().ConstructPrice(card.LevelUpScCost());
}

CharacterItemTrainingBookData CharactersFacade::GetUpgradeTrainingBookData(const CharacterItemFacade& card) const
{
    auto& book = GetTrainingBookItem(card);
    // The result refers to the inventory's own item, so it must not outlive that item.
    return {book.ConstructPrice(card.LevelUpTrainingBookCost()), book};
}

// Buys levels one after another on paper until the rarity's limit or either currency stops it.
// With 100 coins, 5 books and steps costing 40 and 2, 50 and 2, then 60 and 3, two levels fit, and
// the prices are 90 coins and 4 books.
CharacterUpgradeData CharactersFacade::GetMaxUpgradeData(const CharacterItemFacade& card) const
{
    auto &coins = GetUpgradeCostInventoryItem(), &books = GetTrainingBookItem(card);
    int levels = 0, coinsLeft = coins.Amount(), booksLeft = books.Amount();
    for (int level = card.Level().QtyValue(); level + levels < card.GetMaxLevelNumber(); ++levels) {
        // A level's row holds the cost of leaving that level, so the first step reads the row of
        // the current one.
        auto& step = model_.Tables->GetLevel(level + levels);
        if (step.LevelUpSoftCurrencyCost > coinsLeft || step.LevelUpTrainingBooksCost > booksLeft) break;
        coinsLeft -= step.LevelUpSoftCurrencyCost;
        booksLeft -= step.LevelUpTrainingBooksCost;
    }
    // What was spent is the amount owned minus what is left; if no level is affordable, both
    // prices are built from 0.
    return {levels, coins.ConstructPrice(coins.Amount() - coinsLeft), books.ConstructPrice(books.Amount() - booksLeft)};
}

bool CharactersFacade::CanUpgrade(const CharacterItemFacade& card) const
{
    // The level check comes first, so a card at its limit is never priced.
    return card.IsReadyToUpgrade() && inventory_.CanBuy(GetUpgradePrice(card)) &&
           inventory_.CanBuy(GetUpgradeTrainingBookData(card).UpgradePrice);
}

Engine::Task<bool> CharactersFacade::TryUpgradeAsync(CharacterItem card, int levelsToUpgrade)
{
    // Ownership is checked before the card's price. CanUpgrade covers one level, so the cost of
    // several levels isn't compared with the inventory here.
    if (isChanging_ || levelsToUpgrade < 1 || !IsOwned(card) || !CanUpgrade(*card)) co_return false;
    // Must follow the check of the same flag, and must be a named local so that it lasts across
    // the co_await.
    Inventory::Ongoing change(isChanging_);
    auto answer = co_await backend_.CallMethod<CharacterUpgradeResponseData>(CharacterItemsConstants::UpgradeCharacterItemMethodName,
                                                                             CharacterItemUpgradeParameters(card->Index(), levelsToUpgrade),
                                                                             BackendCallLockUiType::Silent);
    if (!Inventory::Succeeded(answer, backend_)) co_return false;
    // The card was taken by value, so it is still alive after the wait. The guard keeps a throwing
    // listener from turning a completed upgrade into a failure.
    Engine::Guarded([&] { model_.OnCharacterUpgraded.Fire(card); });
    co_return true;
}

int CharactersFacade::GetCardsRequiredToMergeForCharacter(const CharacterItemFacade& card) const
{
    // The number of cards is kept in the row of the rarity that the merge leads to. Without such a
    // row the result is 0, meaning that no merge is possible.
    auto* next = model_.Tables->FindRarity(RarityExtensions::GetNextRarity(card.Rarity()));
    return next ? next->PrevRarityCards : 0;
}

bool CharactersFacade::IsItemPossibleToMerge(const CharacterItemFacade& card) const
{
    int needed = GetCardsRequiredToMergeForCharacter(card);
    // Without this, a need of 0 would be met by any count. The check for the highest rarity makes
    // the answer independent of what GetNextRarity returns for it.
    if (needed == 0 || RarityExtensions::IsHighest(card.Rarity())) return false;
    // An owned card counts itself, and its character doesn't matter: if 3 are needed, two others
    // of the same type and rarity are enough.
    return needed <= std::ranges::count_if(AllCharacterItems(), [&](auto& owned) {
               return owned.second->CharacterType() == card.CharacterType() && owned.second->Rarity() == card.Rarity();
           });
}

bool CharactersFacade::AnyToMerge() const
{
    return std::ranges::any_of(AllCharacterItems(), [&](auto& owned) { return IsItemPossibleToMerge(*owned.second); });
}

Engine::Task<bool> CharactersFacade::TryMergeCharacters(CharacterItem mainCard, std::vector<CharacterItem> extraCards)
{
    // Ownership is all that is checked here. Type, rarity and number of cards go to the backend as
    // given.
    if (isChanging_ || !IsOwned(mainCard) || !std::ranges::all_of(extraCards, [&](auto& card) { return IsOwned(card); })) co_return false;
    Inventory::Ongoing change(isChanging_);
    std::vector<int> extraIndexes;
    for (auto& card : extraCards) extraIndexes.push_back(card->Index());
    // Must be read before the call, since the backend data system changes the rarity on this same
    // card object.
    auto oldRarity = mainCard->Rarity();
    auto answer = co_await backend_.CallMethod<CharacterItemMergeResponseData>(
        CharacterItemsConstants::MergeCharacterItemsMethodName, CharacterItemMergeParameters(mainCard->Index(), std::move(extraIndexes)),
        BackendCallLockUiType::Silent);
    if (!Inventory::Succeeded(answer, backend_)) co_return false;

    auto merged = std::move(extraCards);
    // The remaining card goes first, so listeners can tell it from the ones merged into it.
    merged.insert(merged.begin(), mainCard);
    Engine::Guarded([&] { model_.OnItemsMerged.Fire(merged); });
    // A guard of its own lets this event fire even if a listener of the previous one throws. The
    // size includes the main card: two extra cards give 3.
    Engine::Guarded([&] {
        model_.OnItemsMergedData.Fire(
            {mainCard->CharacterId(), mainCard->Rarity(), oldRarity, static_cast<int>(merged.size()), mainCard->Level().QtyValue()});
    });
    co_return true;
}

const CharacterData& CharactersFacade::GetCharacterData(const std::string& characterId) const
{
    if (auto* character = model_.Tables->FindCharacter(characterId)) return *character;
    Halvene::Log::Error("There is no setting for a character with id " + characterId);
    // Throws if the table has no characters at all.
    return CharacterDataCatalog().at(0);
}

std::vector<std::string> CharactersFacade::GetAllCharacterIdsForCharacterType(CharacterType type) const
{
    std::vector<std::string> ids;
    for (auto& character : CharacterDataCatalog())
        if (character.BalancingData.Type == type) ids.push_back(character.BalancingData.Id);
    return ids;
}

const CharacterTypeData& CharactersFacade::GetTypeData(CharacterType type) const
{
    return EntryOf(catalog_.TypesData, &CharacterTypeData::Type, type);
}

const CharacterNatureData& CharactersFacade::GetNatureData(CharacterNature nature) const
{
    return EntryOf(catalog_.NaturesData, &CharacterNatureData::Nature, nature);
}

// The index stays at NotOwned, so upgrades and merges refuse the card. The level isn't checked
// against the rarity's limit, and an unknown id yields a card of the first character.
CharacterItem CharactersFacade::CreateItem(const std::string& characterId, RarityType rarity, int level) const
{
    auto card = std::make_shared<CharacterItemFacade>(model_.Tables, GetCharacterData(characterId));
    card->ChangeRarity(rarity);
    card->SetLevel(level);
    return card;
}

}  // namespace Tarnwick::Pellaro::Characters
