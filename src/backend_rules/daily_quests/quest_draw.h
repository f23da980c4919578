// Draws new quests: first how hard, then which.
#pragma once
#include "data/records/daily_quests/daily_quests_user_data.h"

#include <optional>

namespace Tarnwick::Pellaro::BackendLogic {
struct RuleTables;
}
namespace Tarnwick::Pellaro::BackendLogic::DailyQuests {

// Adds a quest that the player does not hold. The one that was claimed for it does not come back at once.
void DefineNewQuestForUser(BackendModel::DailyQuests::DailyQuestsUserData& held, const RuleTables& tables, Engine::Ticks unlockTicks,
                           std::optional<int> claimedQuestId = std::nullopt);

void RemoveQuestsWithUnexistingId(BackendModel::DailyQuests::DailyQuestsUserData& held, const RuleTables& tables);

}  // namespace Tarnwick::Pellaro::BackendLogic::DailyQuests
