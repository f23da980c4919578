// The rules of the daily quests that the client and the backend share.
#pragma once
#include "data/records/daily_quests/daily_quests_balancing.h"
#include "data/records/daily_quests/daily_quests_user_data.h"

namespace Tarnwick::BackendModel::DailyQuests {

namespace DailyQuestHelper {
// Null if no quest has this identifier. Throws if several have it.
const DailyQuestBalancingData* GetQuestBalancing(int questId, const std::vector<DailyQuestBalancingData>& quests);
bool IsCompleted(const DailyQuestUserData& data, const DailyQuestBalancingData& balancingData);
// New quests come every `newQuestHours`, counted from midnight. Returns the next such time plus `additionalHours`.
Engine::Ticks CalculateQuestUnlockTicks(int newQuestHours, int additionalHours, Engine::Ticks now);
}  // namespace DailyQuestHelper

namespace DailyQuestsHelper {
bool WasRefillToday(Engine::Ticks lastUserRefillTicks, Engine::Ticks now);
}

}  // namespace Tarnwick::BackendModel::DailyQuests
