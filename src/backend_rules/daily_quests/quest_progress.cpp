/*
 * Translates one finished match or one opened box into the number of steps it adds to a given
 * quest. Types that the event does not concern yield 0, so a caller can pass any quest without
 * sorting them first.
 */
#include "backend_rules/daily_quests/quest_progress.h"

#include "data/records/loot_boxes/loot_box_types.h"

namespace Tarnwick::Pellaro::BackendLogic::DailyQuests {

using BackendModel::DailyQuests::DailyQuestBalancingData;
using BackendModel::DailyQuests::DailyQuestType;
namespace LootBoxTypes = BackendModel::LootBoxes::LootBoxTypes;

int QuestProgress::OfMatch(const DailyQuestBalancingData& quest, const BackendModel::Match::HandleResultParameters& match)
{
    auto& details = match.Details;
    auto isWon = match.MatchResult == BackendModel::MatchResult::Win;
    switch (quest.Type) {
    case DailyQuestType::KickOutTheBall:
        return details.KickOuts;
    case DailyQuestType::PassTheBallFromTheWallNoTimes:
        return details.WallPasses;
    case DailyQuestType::PassTheBallNoTimes:
        return details.Passes;
    case DailyQuestType::PlayNoMatch:
        // Counts the match whatever its result.
        return 1;
    case DailyQuestType::ScoreGaols:
        return details.ScoredGoals;
    case DailyQuestType::ScoreTeamGoal:
        return details.TeamGoalScored;
    case DailyQuestType::WinGameWithoutLosingGoal:
        // Conditions like this one turn into 1 or 0, so a match adds at most one step.
        return isWon && details.LostGoals == 0;
    case DailyQuestType::KoNoTimes:
        return isWon && details.Ko;
    case DailyQuestType::KoUnderXSeconds:
        // Strictly below the limit: with a parameter of 60, a knockout win after 59.9 counts and
        // one after 60.0 does not.
        return isWon && details.Ko && details.MatchDuration < static_cast<float>(quest.Parameter);
    default:
        return 0;
    }
}

int QuestProgress::OfLootBox(const DailyQuestBalancingData& quest, std::string_view lootBoxType)
{
    switch (quest.Type) {
    case DailyQuestType::OpenLootBox:
        // The type of the box does not matter here, so a common box moves both this quest and the
        // one for common boxes.
        return 1;
    case DailyQuestType::OpenCommonLootBox:
        return lootBoxType == LootBoxTypes::Common;
    case DailyQuestType::OpenRareLootBox:
        return lootBoxType == LootBoxTypes::Rare;
    default:
        return 0;
    }
}

}  // namespace Tarnwick::Pellaro::BackendLogic::DailyQuests
