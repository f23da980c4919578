// The rules of the daily quests that the client and the backend share.
#pragma once
#include "data/records/daily_quests/daily_quests_balancing.h"
#include "data/records/daily_quests/daily_quests_user_data.h"

namespace Tarnwick::BackendModel::DailyQuests {

namespace DailyQuestHelper {
// None when no quest has the identifier; an error when several have it.
const DailyQuestBalancingData* GetQuestBalancing(int questId, const std::vector<DailyQuestBalancingData>& quests);
bool IsCompleted(const DailyQuestUserData& data, const DailyQuestBalancingData& balancingData);
// New quests come every `newQuestHours` of the day: the start of the next such slot, and `additionalHours` more.
Engine::Ticks CalculateQuestUnlockTicks(int newQuestHours, int additionalHours, Engine::Ticks now);
}  // namespace DailyQuestHelper

namespace DailyQuestsHelper {
bool WasRefillToday(Engine::Ticks lastUserRefillTicks, Engine::Ticks now);
}

}  // namespace Tarnwick::BackendModel::DailyQuests
