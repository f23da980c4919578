/*
 * Compares two states of the daily quests and builds a record of what differs, matching quests by
 * QuestId. If neither the quests nor the refill time differ, there is no diff at all.
 */
#include "data/records/daily_quests/daily_quests_user_data.h"

#include "data/records/general/game_constants.h"
#include "data/records/player_state/changed_entries.h"

namespace Tarnwick::BackendModel::DailyQuests {

std::optional<DailyQuestsUserData> DailyQuestsUserData::CreateDiff(const DailyQuestsUserData& previous) const
{
    auto changed = ChangedEntries(previous.Quests, Quests, &DailyQuestUserData::QuestId, [](auto& before, auto& now) {
        return before.QuestProgress != now.QuestProgress || before.QuestUnlockTicks != now.QuestUnlockTicks;
    });
    auto isRefilled = LastUserRefillTicks != previous.LastUserRefillTicks;
    if (changed.empty() && !isRefilled) return std::nullopt;
    // An unchanged refill time is marked with -1, because 0 is the field's ordinary starting
    // value.
    return DailyQuestsUserData{std::move(changed), isRefilled ? LastUserRefillTicks : GameConstants::NotChangedTicks};
}

}  // namespace Tarnwick::BackendModel::DailyQuests
