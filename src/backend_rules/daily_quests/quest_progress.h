// How much progress an event brings for a quest.
#pragma once
#include "data/records/daily_quests/daily_quests_balancing.h"
#include "data/records/match/match_messages.h"

namespace Tarnwick::Pellaro::BackendLogic::DailyQuests::QuestProgress {

int OfMatch(const BackendModel::DailyQuests::DailyQuestBalancingData& quest, const BackendModel::Match::HandleResultParameters& match);
int OfLootBox(const BackendModel::DailyQuests::DailyQuestBalancingData& quest, std::string_view lootBoxType);

}  // namespace Tarnwick::Pellaro::BackendLogic::DailyQuests::QuestProgress
