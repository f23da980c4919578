// The player's daily quests: new ones, their progress, claims and refills. A quest waits until its unlock time.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/daily_quests/daily_quests_balancing.h"
#include "data/records/daily_quests/daily_quests_messages.h"
#include "data/records/general/backend_response.h"
#include "data/records/match/match_messages.h"
#include "engine/actions/action.h"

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

    bool AreQuestsAvailable(const UserDataResource& userData) const;  // the season pass unlocks with them
    bool DoMatchesCount(const UserDataResource& userData) const;      // for quests and season: the player's first one does not

    // Progress that other rules report.
    void UpdateMatchQuests(UserDataResource& userData, const BackendModel::Match::HandleResultParameters& parameters);
    void UpdateLootBoxQuests(UserDataResource& userData, const std::string& lootBoxType);  // once for each opened box
    void UpdateCharacterMergeQuests(UserDataResource& userData);                           // once for each request
    void UpdateCharacterUpgradeQuests(UserDataResource& userData);                         // once for each request

private:
    void OnNewUserCreated(UserDataResource& userData);
    void OnUserLogged(UserDataResource& userData);

    Backend::BackendResponse<> ClaimQuest(UserDataResource& userData, int questId,
                                          const std::shared_ptr<BackendModel::Rewards::AllRewardsData>& rewards);
    Backend::BackendResponse<> RefillQuests(UserDataResource& userData, bool adWatched);
    Backend::BackendResponse<> PayRefill(UserDataResource& userData, bool adWatched);
    std::vector<BackendModel::DailyQuests::DailyQuestUserData*> GetWaitingQuests(UserDataResource& userData) const;  // next to unlock first
    Engine::Ticks GetUnlockTicks(std::size_t questsWaitingBefore) const;

    using ProgressDelta = Engine::Action<int(const BackendModel::DailyQuests::DailyQuestBalancingData&)>;
    void UpdateQuests(UserDataResource& userData, const ProgressDelta& getProgressDelta);

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::DailyQuests
