/*
 * Answers which rarities a loot box can yield, from the probabilities in its balancing row.
 * GetProbability maps a rarity to its column, GetLootBoxRarities keeps those above zero, and
 * GetBestPossibleRarity takes the last of them.
 */
#include "data/records/loot_boxes/loot_boxes_balancing.h"

#include "data/records/general/random_helper.h"

#include <stdexcept>

namespace Tarnwick::BackendModel::LootBoxes {

using Pellaro::RarityType;

// The upper bound is excluded: a range of 2 to 5 gives 2, 3 or 4.
int IntRange::GetRandom() const { return RandomHelper::Range(Min, Max); }

RarityType LootBoxBalancingData::GetBestPossibleRarity() const
{
    auto rarities = LootBoxesHelper::GetLootBoxRarities(*this);
    // The list runs from lowest to highest, so its last element is the best. With Common 0.7, Epic
    // 0.3 and the rest 0, the list is Common, Epic and the answer is Epic. A row without any
    // positive probability falls back to Common.
    return rarities.empty() ? RarityType::Common : rarities.back();
}

std::vector<RarityType> LootBoxesHelper::GetLootBoxRarities(const LootBoxBalancingData& balancingData)
{
    std::vector<RarityType> possible;
    for (auto rarity : {RarityType::Common, RarityType::Rare, RarityType::Epic, RarityType::Legendary})
        if (GetProbability(balancingData, rarity) > 0) possible.push_back(rarity);
    return possible;
}

float LootBoxesHelper::GetProbability(const LootBoxBalancingData& balancingData, RarityType rarity)
{
    switch (rarity) {
    case RarityType::Common:
        return balancingData.CommonProbability;
    case RarityType::Rare:
        return balancingData.RareProbability;
    case RarityType::Epic:
        return balancingData.EpicProbability;
    case RarityType::Legendary:
        return balancingData.LegendaryProbability;
    default:
        throw std::out_of_range("Loot boxes have no probability for this rarity: " + Engine::TextOf(rarity));
    }
}

}  // namespace Tarnwick::BackendModel::LootBoxes
