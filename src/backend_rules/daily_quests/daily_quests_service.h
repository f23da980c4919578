// The player's daily quests: new ones, their progress, claims and refills.
#pragma once
#include "backend_rules/calls/backend_response.h"
#include "backend_rules/player_state/player_store.h"
#include "data/records/daily_quests/daily_quests_messages.h"
#include "data/records/match/match_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::DailyQuests {

class DailyQuestsService {
public:
    explicit DailyQuestsService(BackendRules& rules);

    Backend::BackendResponse<BackendModel::DailyQuests::DailyQuestClaimResponse>
    Claim(const BackendModel::DailyQuests::DailyQuestClaimParameters& parameters);
    Backend::BackendResponse<BackendModel::DailyQuests::DailyQuestRefillResponse>
    Refill(const BackendModel::DailyQuests::DailyQuestRefillParameters& parameters);

    // Progress that other rules report.
    void UpdateMatchQuests(UserDataResource& userData, const BackendModel::Match::HandleResultParameters& parameters);
    void UpdateLootBoxQuests(UserDataResource& userData, const std::string& lootBoxType);  // once for each opened box
    void UpdateCharacterMergeQuests(UserDataResource& userData);                           // once for each request
    void UpdateCharacterUpgradeQuests(UserDataResource& userData);                         // once for each request

private:
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::DailyQuests
