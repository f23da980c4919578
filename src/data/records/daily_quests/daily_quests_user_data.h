// The player's quests of the day.
#pragma once
#include "engine/description/fields.h"
#include "engine/time/clock.h"

#include <optional>
#include <vector>

namespace Tarnwick::BackendModel::DailyQuests {

struct DailyQuestUserData {
    int QuestId = 0;  // of the balancing
    int QuestProgress = 0;
    Engine::Ticks QuestUnlockTicks = 0;  // when it becomes available
    FIELDS(DailyQuestUserData, QuestId, QuestProgress, QuestUnlockTicks)
};

struct DailyQuestsUserData {
    std::vector<DailyQuestUserData> Quests;
    Engine::Ticks LastUserRefillTicks = 0;  // in a diff, -1: unchanged

    std::optional<DailyQuestsUserData> CreateDiff(const DailyQuestsUserData& previous) const;
    FIELDS(DailyQuestsUserData, Quests, LastUserRefillTicks)
};

}  // namespace Tarnwick::BackendModel::DailyQuests
