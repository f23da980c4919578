#pragma once
#include "engine/container/kernel.h"
#include "engine/flows/task.h"
#include "meta/characters/cards/characters_model.h"
#include "meta/economy/inventory/inventory_facade.h"

namespace Tarnwick::Backend {
class BackendFacade;
}

namespace Tarnwick::Pellaro::Characters {

struct CharacterUpgradeData {
    int LevelsToUpgrade = 0;
    Inventory::Price BasePrice;  // for all these levels
    Inventory::Price TrainingBookPrice;
};

struct CharacterItemTrainingBookData {
    Inventory::Price UpgradePrice;
    Inventory::InventoryItemFacade& Book;
};

// The player's cards, and all characters in the game. Only the backend rules change cards; upgrading and merging call them.
class CharactersFacade : public Engine::Kernel {
public:
    CharactersFacade(Engine::Container& module, CharactersModel& model, const CharactersCatalog& catalog,
                     const Inventory::InventoryFacade& inventory, Backend::BackendFacade& backend);

    // The player's cards
    const std::map<int, CharacterItem>& AllCharacterItems() const { return model_.AllCharacterItems; }  // by index
    CharacterItem TryGetCharacterItem(int index) const;                                                 // or null
    CharacterItem TryGetItem(const std::string& characterId, RarityType rarity) const;                  // the first match, or null
    IReadOnlyObservableEvent<CharacterItem>& OnNewItemCreated() const { return model_.OnNewItemCreated; }
    IReadOnlyObservableEvent<CharacterItem>& OnItemRemoved() const { return model_.OnItemRemoved; }

    // Upgrading costs coins, and training books for the card's position.
    Inventory::Price GetUpgradePrice(const CharacterItemFacade& card) const;  // of the next level
    CharacterItemTrainingBookData GetUpgradeTrainingBookData(const CharacterItemFacade& card) const;
    CharacterUpgradeData GetMaxUpgradeData(const CharacterItemFacade& card) const;  // as many levels as the player can afford at once
    bool CanUpgrade(const CharacterItemFacade& card) const;                         // by one level
    Engine::Task<bool> TryUpgradeAsync(CharacterItem card, int levelsToUpgrade);    // if the backend refuses, the player is told
    Inventory::InventoryItemFacade& GetUpgradeCostInventoryItem() const;
    Inventory::InventoryItemFacade& GetTrainingBookItem(const CharacterItemFacade& card) const;
    std::vector<std::reference_wrapper<Inventory::InventoryItemFacade>> GetAllTrainingBooksItems() const;
    IReadOnlyObservableEvent<CharacterItem>& OnCharacterUpgraded() const { return model_.OnCharacterUpgraded; }

    // Several cards of the same position and rarity merge into one card of the next rarity.
    int GetCardsRequiredToMergeForCharacter(const CharacterItemFacade& card) const;  // itself included
    bool IsItemPossibleToMerge(const CharacterItemFacade& card) const;               // with the player's other cards
    bool AnyToMerge() const;
    Engine::Task<bool> TryMergeCharacters(CharacterItem mainCard, std::vector<CharacterItem> extraCards);  // mainCard remains
    IReadOnlyObservableEvent<std::vector<CharacterItem>>& OnItemsMerged() const { return model_.OnItemsMerged; }
    IReadOnlyObservableEvent<CharacterMergeResultData>& OnItemsMergedData() const { return model_.OnItemsMergedData; }

    // All characters. For an unknown id, GetCharacterData logs an error and returns the first one.
    const std::vector<CharacterData>& CharacterDataCatalog() const { return model_.Tables->Characters; }
    const std::vector<CharacterLevelBalancingData>& LevelsDataMap() const { return model_.Tables->Levels; }
    const CharacterData& GetCharacterData(const std::string& characterId) const;
    const Outfits::FigurePicture& GetCharacterIcon(const std::string& characterId) const { return GetCharacterData(characterId).Icon; }
    std::vector<std::string> GetAllCharacterIdsForCharacterType(CharacterType type) const;
    const CharacterTypeData& GetTypeData(CharacterType type) const;
    const CharacterNatureData& GetNatureData(CharacterNature nature) const;
    CharacterItem CreateItem(const std::string& characterId, RarityType rarity, int level = 0) const;  // a card that the player doesn't own

    // On the pitch
    const std::shared_ptr<BehaviourSetup>& GetMinionTreeSetup() const { return catalog_.OppMinionTreeSetup; }  // of field players
    const std::shared_ptr<BehaviourSetup>& GetGoalieTreeSetup() const { return catalog_.OppGoalieTreeSetup; }
    const Outfits::OutfitPartsData& GetGoalieBodyParts() const { return catalog_.GoalieWearables; }  // of a goalkeeper without a card
    const CharacterStatisticsData& GetMinionStatistics() const { return catalog_.MinionStatistics; }

private:
    bool IsOwned(const CharacterItem& card) const;  // false for a merged card, even if another one has its index now
    Inventory::InventoryItemFacade& GetInventoryItem(const std::string& id) const;

    CharactersModel& model_;
    const CharactersCatalog& catalog_;
    const Inventory::InventoryFacade& inventory_;
    Backend::BackendFacade& backend_;
    bool isChanging_ = false;  // an upgrade or merge is in progress: others are refused until it ends
};

}  // namespace Tarnwick::Pellaro::Characters
