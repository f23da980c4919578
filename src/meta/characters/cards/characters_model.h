#pragma once
#include "meta/characters/cards/character_item_facade.h"
#include "toolkit/observable/observable_event.h"

namespace Tarnwick::Pellaro::Characters {

using CharacterItem = std::shared_ptr<CharacterItemFacade>;  // shared, so that a screen can go on showing a card that has been merged away

struct CharacterMergeResultData {
    std::string CharacterId;
    RarityType NewRarity{};
    RarityType OldRarity{};
    int CardUsed = 0;  // including the one that remains
    int CharacterLevel = 0;
};

struct CharactersModel {
    CharactersModel(const CharactersCatalog& catalog, const BalancingFacade& balancing)
        : Tables(std::make_shared<CharactersTables>(catalog, balancing))
    {
    }

    const std::shared_ptr<const CharactersTables> Tables;
    std::map<int, CharacterItem> AllCharacterItems;  // the player's, by index
    ObservableEvent<CharacterItem> OnNewItemCreated;
    ObservableEvent<CharacterItem> OnItemRemoved;
    ObservableEvent<CharacterItem> OnCharacterUpgraded;
    ObservableEvent<std::vector<CharacterItem>> OnItemsMerged;  // the remaining card first
    ObservableEvent<CharacterMergeResultData> OnItemsMergedData;
};

}  // namespace Tarnwick::Pellaro::Characters
