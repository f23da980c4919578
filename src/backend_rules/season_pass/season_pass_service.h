// The player's current season, its points and rewards. A new player's first season begins at once and lasts some days. After it come the
// calendar seasons, each of which lasts until the next one begins.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/general/backend_response.h"
#include "data/records/match/match_result.h"
#include "data/records/season_pass/season_pass_balancing.h"
#include "data/records/season_pass/season_pass_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::SeasonPass {

class SeasonPassService {
public:
    explicit SeasonPassService(BackendRules& rules);

    Backend::BackendResponse<> Refresh();
    Backend::BackendResponse<BackendModel::SeasonPass::SeasonPassCollectRewardResponse>
    CollectReward(const BackendModel::SeasonPass::SeasonPassCollectRewardParameters& parameters);  // the client has checked the points
    Backend::BackendResponse<> SetAsPremiumUser();

    int GetPointsForResult(const UserDataResource& userData, BackendModel::MatchResult result) const;

private:
    using Season = BackendModel::SeasonPass::SeasonPassBalancingData;

    void OnNewUserCreated(UserDataResource& userData);
    void RefreshSeasonPass(UserDataResource& userData);
    void StartSeason(UserDataResource& userData, const std::string& seasonId);
    Backend::BackendResponse<> CollectReward(UserDataResource& userData, int index,
                                             const std::shared_ptr<BackendModel::Rewards::AllRewardsData>& rewards);
    Backend::BackendResponse<> RequireRunningSeason(const UserDataResource& userData) const;

    const Season* FindSeason(const std::string& seasonId) const;  // null, and logged, if there is none
    const Season* GetRunningSeason() const;                       // the latest one that has begun
    bool IsSeasonRunning(const Season& season, Engine::Ticks startTicks) const;
    bool IsCurrentSeasonFinished(const BackendModel::SeasonPass::SeasonPassUserData& current) const;

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::SeasonPass
