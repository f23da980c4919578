// The balancing tables of the loot boxes: how probable each rarity is, and what is drawn.
#pragma once
#include "data/records/characters/rarity_type.h"
#include "data/records/general/balancing_data.h"

#include <string>
#include <vector>

namespace Tarnwick::BackendModel::LootBoxes {

struct IntRange {
    int Min = 0;
    int Max = 0;

    int GetRandom() const;  // never `Max`
    FIELDS(IntRange, Min, Max)
};

struct CardDraftData {
    float NewCardProbability = 0;
    IntRange AmountRange;
    int Wage = 0;
    FIELDS(CardDraftData, NewCardProbability, AmountRange, Wage)
};

struct CurrencyDraftData {
    IntRange AmountRange;
    FIELDS(CurrencyDraftData, AmountRange)
};

struct LootBoxBalancingData : BalancingData {
    std::string LootBoxType;  // one of LootBoxTypes
    float CommonProbability = 0;
    float RareProbability = 0;
    float EpicProbability = 0;
    float LegendaryProbability = 0;

    Pellaro::RarityType GetBestPossibleRarity() const;
    FIELDS(LootBoxBalancingData, LootBoxType, CommonProbability, RareProbability, EpicProbability, LegendaryProbability)
};

namespace LootBoxesHelper {
std::vector<Pellaro::RarityType> GetLootBoxRarities(const LootBoxBalancingData& balancingData);  // the possible ones, lowest first
float GetProbability(const LootBoxBalancingData& balancingData, Pellaro::RarityType rarity);     // throws std::out_of_range above Legendary
}  // namespace LootBoxesHelper

}  // namespace Tarnwick::BackendModel::LootBoxes
