// Draws new quests: first the difficulty, then the quest.
#pragma once
#include "data/records/daily_quests/daily_quests_user_data.h"

#include <optional>

namespace Tarnwick::Pellaro::BackendLogic {
struct RuleTables;
}
namespace Tarnwick::Pellaro::BackendLogic::DailyQuests {

// Adds a quest that the player does not have. It is never the one that was just claimed.
void DefineNewQuestForUser(BackendModel::DailyQuests::DailyQuestsUserData& held, const RuleTables& tables, Engine::Ticks unlockTicks,
                           std::optional<int> claimedQuestId = std::nullopt);

void RemoveQuestsWithUnexistingId(BackendModel::DailyQuests::DailyQuestsUserData& held, const RuleTables& tables);

}  // namespace Tarnwick::Pellaro::BackendLogic::DailyQuests
