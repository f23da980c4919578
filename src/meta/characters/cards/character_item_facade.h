#pragma once
#include "data/records/characters/rarity_extensions.h"
#include "meta/characters/cards/characters_tables.h"
#include "toolkit/quantities/quantity.h"

namespace Tarnwick::Pellaro::Characters {

// A card: a character with a level and a rarity. It may be the player's, only on display, or an opponent's. Levels count from 0.
class CharacterItemFacade {
public:
    static constexpr int NotOwned = -1;
    // `character` must be an element of `tables`.
    CharacterItemFacade(std::shared_ptr<const CharactersTables> tables, const CharacterData& character, int index = NotOwned);

    int Index() const { return index_; }  // among the player's cards
    const std::string& CharacterId() const { return Row().Id; }
    const std::string& DisplayName() const { return Row().Name; }
    Characters::CharacterType CharacterType() const { return Row().Type; }
    CharacterNature Nature() const { return Row().Nature; }
    Characters::CharacterBodyType CharacterBodyType() const { return Row().BodyType; }
    const Outfits::OutfitPartsData& Wearables() const { return character_.Settings.Wearables; }
    const Outfits::FigurePicture& Icon() const { return character_.Icon; }

    RarityType Rarity() const { return rarity_; }
    const IQuantity& Level() const { return level_; }
    // For the player's own cards, the backend rules decide both.
    void ChangeRarity(RarityType rarity) { rarity_ = rarity; }
    void SetLevel(int level) { level_.SetValue(level); }

    // What the next level costs, and what the current one has cost
    int LevelUpScCost() const { return LevelRow(0).LevelUpSoftCurrencyCost; }
    int LevelUpTrainingBookCost() const { return LevelRow(0).LevelUpTrainingBooksCost; }
    int PrevLevelUpScCost() const { return LevelRow(-1).LevelUpSoftCurrencyCost; }
    int PrevLevelUpTrainingBookCost() const { return LevelRow(-1).LevelUpTrainingBooksCost; }
    std::string GetTrainingBookId() const;  // an item of the inventory

    // The highest level that a rarity allows
    int GetMaxLevelNumber() const { return GetMaxLevelForRarity(rarity_); }
    int GetNextRarityMaxLevelNumber() const { return GetMaxLevelForRarity(RarityExtensions::GetNextRarity(rarity_)); }
    int GetPrevRarityMaxLevelNumber() const { return GetMaxLevelForRarity(RarityExtensions::GetPrevRarity(rarity_)); }
    bool HasMaxLevel() const { return level_.QtyValue() >= GetMaxLevelNumber(); }
    bool IsReadyToUpgrade() const { return !HasMaxLevel(); }

    // Its abilities on the pitch, and the health and damage that it adds to the team
    CharacterStatisticsData GetCurrentLevelData() const { return GetLevelData(level_.QtyValue(), rarity_); }
    CharacterStatisticsData GetPrevLevelData() const { return GetLevelData(std::max(level_.QtyValue() - 1, 0), rarity_); }
    CharacterStatisticsData GetNextLevelData() const;
    CharacterStatisticsData GetNextRarityLevelData() const;
    int GetPower() const { return GetCurrentLevelData().GetAllStatsAverage(); }
    int GetNextRarityPower() const { return GetNextRarityLevelData().GetAllStatsAverage(); }

private:
    const CharacterBalancingData& Row() const { return character_.BalancingData; }
    const CharacterLevelBalancingData& LevelRow(int offset) const { return tables_->GetLevel(level_.QtyValue() + offset); }
    int GetMaxLevelForRarity(RarityType rarity) const;
    CharacterStatisticsData GetLevelData(int level, RarityType rarity) const;

    const std::shared_ptr<const CharactersTables> tables_;
    const CharacterData& character_;
    const CharacterNatureBalancingData& nature_;
    const CharacterBodyTypeBalancingData& bodyType_;
    const int index_;
    RarityType rarity_ = RarityType::Common;
    Quantity level_;
};

}  // namespace Tarnwick::Pellaro::Characters
