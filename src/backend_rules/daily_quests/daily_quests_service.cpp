#include "backend_rules/daily_quests/daily_quests_service.h"

#include "backend_rules/backend_rules.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::DailyQuests {

namespace {
void RequireNoQuests(const UserDataResource& userData)  // without quests there is no progress to note
{
    if (!userData->DailyQuestsUserData->Quests.empty()) throw std::logic_error("the progress of daily quests is not written yet");
}
}  // namespace

DailyQuestsService::DailyQuestsService(BackendRules& rules) : rules_(rules) {}

void DailyQuestsService::UpdateMatchQuests(UserDataResource& userData, const BackendModel::Match::HandleResultParameters&)
{
    RequireNoQuests(userData);
}
void DailyQuestsService::UpdateLootBoxQuests(UserDataResource& userData, const std::string&) { RequireNoQuests(userData); }
void DailyQuestsService::UpdateCharacterMergeQuests(UserDataResource& userData) { RequireNoQuests(userData); }
void DailyQuestsService::UpdateCharacterUpgradeQuests(UserDataResource& userData) { RequireNoQuests(userData); }

}  // namespace Tarnwick::Pellaro::BackendLogic::DailyQuests
