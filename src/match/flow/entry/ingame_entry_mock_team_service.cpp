/*
 * Invents an opponent's cards from the strength of the player's lineup. The sum of levels is split
 * at random over the cards, each card gets a random character for one of the team's slots, and its
 * rarity is drawn last because it depends on the level.
 */
#include "match/flow/entry/ingame_entry_mock_team_service.h"

#include "toolkit/collections/sequences.h"

namespace Tarnwick::Pellaro::IngameEntry {

using Characters::CharacterItem;
using Characters::CharacterType;
using Engine::Random;
using namespace RarityExtensions;

std::vector<int> SplitIntoRandomGroups(int totalAmount, int numGroups, int maxValue)
{
    std::vector<int> groups;
    int most = std::min(totalAmount / numGroups + 1, maxValue);
    for (int group = 0; group < numGroups - 1; ++group) {
        // Keeps back one level for each later group but the last. With 2 levels for 4 groups, the
        // first gets 0, since 2 + 0 + 2 - 4 is 0, and the second may get 0 or 1.
        int limit = std::max(std::min(most, totalAmount + group + 2 - numGroups), 0);
        totalAmount -= groups.emplace_back(Random::Current().Below(0, limit + 1));
    }
    groups.push_back(totalAmount);
    return groups;
}

std::vector<CharacterItem> IngameEntryMockTeamService::DefineTeamForOpponent(const PlayerDataForMock& strength,
                                                                             bool isFirstTournament) const
{
    std::vector<CharacterItem> cards;
    // The count check also keeps the split below from dividing by zero.
    if (strength.CharactersInTeamCount < 1 || isFirstTournament) return cards;

    std::vector<CharacterType> types;
    for (auto& slot : team_.AllSlots())
        if (slot.CharacterType != CharacterType::Goalkeeper) types.push_back(slot.CharacterType);
    types = Shuffle(types);
    // At the front, the goalkeeper stays in even when there are fewer cards than slots.
    if (strength.HasGoalie) types.insert(types.begin(), CharacterType::Goalkeeper);

    int maxLevel = GetMaxPossibleLevelForRarity(strength.MaxRarity), best = characters_.LevelsDataMap().back().Level;
    auto levels = SplitIntoRandomGroups(strength.CharactersLevelsSum, strength.CharactersInTeamCount, maxLevel);
    for (std::size_t i = 0; i < std::min(levels.size(), types.size()); ++i) {
        int level = std::min(levels[i], best);
        auto id = GetRandom(characters_.GetAllCharacterIdsForCharacterType(types[i]));
        cards.push_back(characters_.CreateItem(id, DefineRarityToUse(strength.MaxRarity, level), level));
    }
    return cards;
}

int IngameEntryMockTeamService::GetMaxPossibleLevelForRarity(RarityType rarity) const
{
    int highest = 0;
    for (auto& level : characters_.LevelsDataMap()) {
        // Stopping here relies on the table's rarities rising with the levels; if even the first
        // entry is too rare, the result is 0.
        if (IsBetterThan(level.MaxRarity, rarity)) break;
        highest = level.Level;
    }
    return highest;
}

RarityType IngameEntryMockTeamService::DefineRarityToUse(RarityType maxPlayerRarity, int level) const
{
    // The level serves as a position in the table, so entry n has to describe level n.
    int needed = PositionOf(characters_.LevelsDataMap().at(static_cast<std::size_t>(level)).MaxRarity);
    return AtPosition(Random::Current().Below(needed, std::max(PositionOf(maxPlayerRarity), needed)));
}

}  // namespace Tarnwick::Pellaro::IngameEntry
