// Numbers and names that single rules use and no balancing table contains.
#pragma once
#include "data/records/characters/character_type.h"
#include "data/records/characters/rarity_type.h"

#include <cstdint>

namespace Tarnwick::BackendModel::GameConstants {

inline constexpr int MatchCountToForceWin = 6;
// A number of tournaments, unlike the constants below that hold an index. Counted from index 0,
// two tournaments are those with the indexes 0 and 1.
inline constexpr int TournamentsCountToUnlockTalents = 2;
inline constexpr int TournamentsCountToUnlockShop = 3;
inline constexpr int TournamentsCountToUnlockQuests = 4;
inline constexpr int TournamentsCountToUnlockAdsLadder = 5;
inline constexpr int TournamentsCountToStopIgnoreCharacterType = 4;
inline constexpr char TournamentIdToChangeStartDirection[] = "tournament_0";
inline constexpr int LeaguesMinTournamentIndexToUnlock = 2;
inline constexpr int TutorialMinLevelToUnlockSkill = 1;
inline constexpr char TutorialShopOfferToOpenId[] = "rareKey_pack";
// The compiler cannot check such ids against the data. If the record is renamed there, this text
// has to change with it.
inline constexpr char TutorialLeagueId[] = "league_0";
inline constexpr int TutorialCompletedQuestId = -1;
inline constexpr char TutorialFirstCharacterItemId[] = "ch_06";
// Belongs to the item id above; the two describe one character and should be changed together.
inline constexpr auto TutorialFirstCharacterRarity = Pellaro::RarityType::Common;
inline constexpr char TutorialLootBoxCharacterItemId[] = "ch_01";
inline constexpr auto TutorialLootBoxCharacterRarity = Pellaro::RarityType::Rare;
inline constexpr int PlayedMatchesAfterOppCanDoSuperShot = 1;
inline constexpr char InitialGoalieCharacterItemId[] = "ch_02";
inline constexpr auto InitialGoalieCharacterRarity = Pellaro::RarityType::Common;
inline constexpr auto TutorialCharacterTypeToIgnore = Characters::CharacterType::Defender;
// Stands for "unchanged" in a diff, as in DailyQuestsUserData::CreateDiff. It must stay different
// from 0, the starting value of tick fields, and from real times, or an actual change would be
// taken for none.
inline constexpr std::int64_t NotChangedTicks = -1;
inline constexpr char TutorialArenaId[] = "arena_0";
inline constexpr int TournamentIndexToDisableMobPressing = 0;
// "Included" means that the tournament with this index still belongs to the range, so a comparison
// has to admit equality.
inline constexpr int ForcePlayerStartTournamentIndexIncluded = 5;
inline constexpr int ChangeOppGoalieSaveChanceTournamentIndexIncluded = 5;
// A factor, not a chance: 0.5 turns 0.6 into 0.3. The player's value below is a chance itself,
// meant as a lower limit.
inline constexpr float OppGoalieSaveChanceMultiplierForEarlyTournaments = 0.5f;
inline constexpr int ChangePlayerGoalieSaveChanceTournamentIndexIncluded = 5;
inline constexpr float PlayerGoalieMinSaveChanceForEarlyTournaments = 0.9f;

}  // namespace Tarnwick::BackendModel::GameConstants
