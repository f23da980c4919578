/*
 * Computes a card's level limits and statistics from the shared tables. GetLevelData does the main
 * work: it starts from the character's base values, adds level upgrades and the rarity bonus, then
 * applies the body type. The getters for the current, previous and next states differ in the level
 * and rarity that they pass to it.
 */
#include "meta/characters/cards/character_item_facade.h"

#include "data/records/characters/training_books_helper.h"
#include "meta/game/catalogue.h"
#include "toolkit/math/floats.h"

namespace Tarnwick::Pellaro::Characters {

namespace {
int Multiply(int value, float factor) { return RoundToInt(static_cast<float>(value) * factor); }
}  // namespace

// The tables and the character must be declared before nature_ and bodyType_, whose lookups read
// them. Holding tables_ keeps the referenced rows alive.
CharacterItemFacade::CharacterItemFacade(std::shared_ptr<const CharactersTables> tables, const CharacterData& character, int index)
    : tables_(std::move(tables)),
      character_(character),
      nature_(EntryOf(tables_->Natures, &CharacterNatureBalancingData::NatureType, Nature())),
      bodyType_(EntryOf(tables_->BodyTypes, &CharacterBodyTypeBalancingData::BodyType, CharacterBodyType())),
      index_(index)
{
}

std::string CharacterItemFacade::GetTrainingBookId() const
{
    return BackendModel::TrainingBooks::TrainingBooksHelper::GetTrainingBookId(CharacterType());
}

int CharacterItemFacade::GetMaxLevelForRarity(RarityType rarity) const
{
    // The last matching row wins, so rows must be sorted by rising level. If levels 0 to 9 need
    // Common and 10 to 19 a better rarity, a Common card gets 9.
    int level = 0;
    for (auto& row : tables_->Levels)
        if (RarityExtensions::IsBetterOrEqual(rarity, row.MaxRarity)) level = row.Level;
    return level;
}

CharacterStatisticsData CharacterItemFacade::GetNextLevelData() const
{
    if (IsReadyToUpgrade()) return GetLevelData(level_.QtyValue() + 1, rarity_);
    Halvene::Log::Error("Character already on max level. Returning current level stats instead");
    return GetCurrentLevelData();
}

CharacterStatisticsData CharacterItemFacade::GetNextRarityLevelData() const
{
    return GetLevelData(level_.QtyValue(), RarityExtensions::GetNextRarity(rarity_));
}

CharacterStatisticsData CharacterItemFacade::GetLevelData(int level, RarityType rarity) const
{
    auto statistics = Row().Stats();
    // Upgrades add up: level 2 takes the rows of levels 0, 1 and 2.
    for (auto& row : tables_->Levels)
        if (row.Level <= level)
            statistics.AddStats({{row.SprintUpgrade},
                                 {row.StaminaUpgrade},
                                 {row.ShotUpgrade},
                                 {row.PassUpgrade},
                                 {row.TacklesUpgrade},
                                 {Multiply(row.HpUpgrade, nature_.HpMultiplier)},
                                 {Multiply(row.DamageUpgrade, nature_.DamageMultiplier)}});
    // Just this rarity's own bonus is added, not those of lower ones, and nature doesn't scale it.
    if (auto* bonus = tables_->FindRarity(rarity))
        statistics.AddStats({{bonus->SprintBonus},
                             {bonus->StaminaBonus},
                             {bonus->ShotBonus},
                             {bonus->PassBonus},
                             {bonus->TacklesBonus},
                             {bonus->HpBonus},
                             {bonus->DamageBonus}});
    else Halvene::Log::ErrorFormat("There is no balancing for rarity: {0}", Engine::TextOf(rarity));

    // The factors come last, so they scale the whole sum: (50 + 10 + 5) * 1.2 gives 78. Health and
    // damage have no body type factor.
    auto multiply = [](BackendModel::IntValue& stat, float factor) { stat.Value = Multiply(stat.Value, factor); };
    multiply(statistics.Sprint, bodyType_.SprintMul);
    multiply(statistics.Stamina, bodyType_.StaminaMul);
    multiply(statistics.Shot, bodyType_.ShotMul);
    multiply(statistics.Pass, bodyType_.PassMul);
    multiply(statistics.Tackles, bodyType_.TacklesMul);
    return statistics;
}

}  // namespace Tarnwick::Pellaro::Characters
