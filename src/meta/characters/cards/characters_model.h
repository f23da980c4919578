#pragma once
#include "meta/characters/cards/character_item_facade.h"
#include "toolkit/observable/observable_event.h"

namespace Tarnwick::Pellaro::Characters {

using CharacterItem = std::shared_ptr<CharacterItemFacade>;  // who shows a card can keep it, even when it is merged meanwhile

struct CharacterMergeResultData {
    std::string CharacterId;
    RarityType NewRarity{};
    RarityType OldRarity{};
    int CardUsed = 0;  // the one that is left included
    int CharacterLevel = 0;
};

struct CharactersModel {
    CharactersModel(const CharactersCatalog& catalog, const BalancingFacade& balancing)
        : Tables(std::make_shared<CharactersTables>(catalog, balancing))
    {
    }

    const std::shared_ptr<const CharactersTables> Tables;
    std::map<int, CharacterItem> AllCharacterItems;  // the player's, by their indexes
    ObservableEvent<CharacterItem> OnNewItemCreated;
    ObservableEvent<CharacterItem> OnItemRemoved;
    ObservableEvent<CharacterItem> OnCharacterUpgraded;
    ObservableEvent<std::vector<CharacterItem>> OnItemsMerged;  // first the one that is left
    ObservableEvent<CharacterMergeResultData> OnItemsMergedData;
};

}  // namespace Tarnwick::Pellaro::Characters
