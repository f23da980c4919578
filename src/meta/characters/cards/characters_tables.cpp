/*
 * Checks the rows of the balancing tables and turns them into the tables that the rest of the
 * character code searches. The constructor copies four tables as they come, sorts the levels, and
 * joins the character rows with their catalog settings by id, building a card picture for each
 * pair. The two finders then return pointers into these vectors, which hold while the vectors stay
 * unchanged. GetLevel clamps its argument instead, so it depends on the sort and on a table that
 * has rows.
 */
#include "meta/characters/cards/characters_tables.h"

#include "meta/game/balancing/table_check.h"
#include "meta/game/catalogue.h"

namespace Tarnwick::Pellaro::Characters {

void CharactersLevelsBalancingProvider::Check(TableCheck& check) const
{
    // GetLevel needs at least one row: on an empty table its at(0) throws std::out_of_range.
    check.Expect(!Data().empty(), "Provided data is empty");
    for (auto& row : *this) check.Expect(row.MaxRarity != RarityType::None, "MaxRarity is set to None");
}

void CharactersRarityBalancingProvider::Check(TableCheck& check) const
{
    check.Expect(!Data().empty(), "Provided data is empty");
    for (auto& row : *this) check.Expect(row.Rarity != RarityType::None, "Rarity is set to None");
}

void CharactersNatureBalancingProvider::Check(TableCheck& check) const
{
    check.Expect(!Data().empty(), "Provided data is empty");
    for (auto& row : *this) {
        check.Expect(row.NatureType != CharacterNature::None, "CharacterNature is set to None");
        // Zero fails as well as negative numbers.
        check.Expect(row.DamageMultiplier > 0, "DamageMultiplier is not a positive value");
        check.Expect(row.HpMultiplier > 0, "HpMultiplier is not a positive value");
    }
}

void CharactersBodyTypesBalancingProvider::Check(TableCheck& check) const
{
    check.Expect(!Data().empty(), "Provided data is empty");
    for (auto& row : *this) {
        check.Expect(row.BodyType != CharacterBodyType::None, "CharacterBodyType is set to None");
        check.Expect(row.PassMul > 0, "PassMul is not a positive value");
        check.Expect(row.ShotMul > 0, "ShotMul is not a positive value");
        check.Expect(row.SprintMul > 0, "SprintMul is not a positive value");
        check.Expect(row.StaminaMul > 0, "StaminaMul is not a positive value");
        check.Expect(row.TacklesMul > 0, "TacklesMul is not a positive value");
    }
}

namespace {
// The kit goes first and the character's own wearables follow in the order of the settings.
Outfits::FigurePicture PictureOf(const CharacterBalancingData& character, const CharacterSettings& settings, const Outfits::Wearable& kit)
{
    Outfits::FigurePicture picture{Engine::TextOf(character.BodyType), {kit}};
    std::ranges::copy(settings.Wearables, std::back_inserter(picture.Pieces));
    return picture;
}
}  // namespace

CharactersTables::CharactersTables(const CharactersCatalog& catalog, const BalancingFacade& balancing)
    : Levels(balancing.GetBalancing<CharactersLevelsBalancingProvider>().Data()),
      Rarities(balancing.GetBalancing<CharactersRarityBalancingProvider>().Data()),
      Natures(balancing.GetBalancing<CharactersNatureBalancingProvider>().Data()),
      BodyTypes(balancing.GetBalancing<CharactersBodyTypesBalancingProvider>().Data())
{
    // GetLevel uses the level as an index, so the rows must be in ascending order: levels 2, 0, 1
    // become 0, 1, 2, and index 1 then holds level 1.
    std::ranges::sort(Levels, {}, &CharacterLevelBalancingData::Level);
    auto characters = balancing.GetBalancing<CharactersBalancingProvider>();
    for (auto& [index, row, settings] :
         JoinWithSettings(characters.Data(), catalog.Characters, &CharacterBalancingData::Id, &CharacterSettings::Id, "character with id"))
        Characters.push_back({row, settings, PictureOf(row, settings, catalog.KitOnCards)});
}

const CharacterData* CharactersTables::FindCharacter(std::string_view id) const
{
    // The lambda returns a reference; without "-> auto&" it would copy the Id of every row it
    // compares.
    auto found = std::ranges::find(Characters, id, [](auto& character) -> auto& { return character.BalancingData.Id; });
    return found == Characters.end() ? nullptr : &*found;
}

const CharacterRarityBalancingData* CharactersTables::FindRarity(RarityType rarity) const
{
    auto found = std::ranges::find(Rarities, rarity, &CharacterRarityBalancingData::Rarity);
    return found == Rarities.end() ? nullptr : &*found;
}

const CharacterLevelBalancingData& CharactersTables::GetLevel(int level) const
{
    // With 10 rows, level 12 reads index 9 and level -3 reads index 0. The inner max keeps the
    // upper bound from becoming -1 on an empty table, because std::clamp needs a lower bound that
    // is not above the upper one.
    return Levels.at(static_cast<std::size_t>(std::clamp(level, 0, std::max(static_cast<int>(Levels.size()) - 1, 0))));
}

}  // namespace Tarnwick::Pellaro::Characters
