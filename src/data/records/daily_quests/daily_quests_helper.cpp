/*
 * Looks up a daily quest, tests its completion and does the calendar arithmetic of new quests and
 * refills. The current time is an argument, so the results depend on the caller's clock. Between
 * calls, only the fact that the error about the hours was logged is kept.
 */
#include "data/records/daily_quests/daily_quests_helper.h"

#include "framework/log/log.h"

#include <stdexcept>
#include <utility>

namespace Tarnwick::BackendModel::DailyQuests {

const DailyQuestBalancingData* DailyQuestHelper::GetQuestBalancing(int questId, const std::vector<DailyQuestBalancingData>& quests)
{
    // The search goes on after a match, since only a full pass finds a duplicate. The result
    // points into `quests` and is valid only while that vector keeps its elements in place.
    const DailyQuestBalancingData* found = nullptr;
    for (auto& quest : quests) {
        if (quest.Id != questId) continue;
        if (found) throw std::invalid_argument("Two daily quests have the identifier " + std::to_string(questId));
        found = &quest;
    }
    return found;
}

bool DailyQuestHelper::IsCompleted(const DailyQuestUserData& data, const DailyQuestBalancingData& balancingData)
{
    return data.QuestProgress >= balancingData.Goal;
}

Engine::Ticks DailyQuestHelper::CalculateQuestUnlockTicks(int newQuestHours, int additionalHours, Engine::Ticks now)
{
    if (newQuestHours <= 0) {
        static bool isReported = false;
        if (!std::exchange(isReported, true)) Halvene::Log::Error("The hours between new quests must be positive; 1 is used");
        newQuestHours = 1;
    }
    auto timeOfDay = now % Engine::ticksPerDay;
    // With 5 hours at 23:10, the slot is 23 / 5 = 4 and the next time is hour 25, 01:00 of the
    // following day. The count restarts at midnight, so the time after that is 05:00.
    auto slot = timeOfDay / Engine::ticksPerHour / newQuestHours;
    auto dayStart = now - timeOfDay + timeOfDay % Engine::ticksPerSecond;  // the fraction of the second stays
    return dayStart + (additionalHours + newQuestHours * (slot + 1)) * Engine::ticksPerHour;
}

bool DailyQuestsHelper::WasRefillToday(Engine::Ticks lastUserRefillTicks, Engine::Ticks now)
{
    // Zero and the -1 of an unchanged diff do not count as a refill. Day numbers are compared, so
    // 23:59 and 00:01 lie on different days.
    return lastUserRefillTicks >= 1 && lastUserRefillTicks / Engine::ticksPerDay == now / Engine::ticksPerDay;
}

}  // namespace Tarnwick::BackendModel::DailyQuests
