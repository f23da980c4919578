#pragma once
#include "meta/characters/team/team_facade.h"
#include "meta/tournament/match_entry.h"

namespace Tarnwick::Pellaro::IngameEntry {

// Splits an amount into random groups of at most `maxValue`, except for the last one, which takes whatever is left.
std::vector<int> SplitIntoRandomGroups(int totalAmount, int numGroups, int maxValue);

// Invents the cards of an opponent's team: as many as the player could line up, and none rarer than theirs unless its level requires it.
class IngameEntryMockTeamService {
public:
    IngameEntryMockTeamService(const Team::TeamFacade& team, const Characters::CharactersFacade& characters)
        : team_(team),
          characters_(characters)
    {
    }
    std::vector<Characters::CharacterItem> DefineTeamForOpponent(const PlayerDataForMock& strength, bool isFirstTournament) const;

private:
    int GetMaxPossibleLevelForRarity(RarityType rarity) const;
    RarityType DefineRarityToUse(RarityType maxPlayerRarity, int level) const;

    const Team::TeamFacade& team_;
    const Characters::CharactersFacade& characters_;
};

}  // namespace Tarnwick::Pellaro::IngameEntry
