// How strong the next opponent is: a ladder of difficulties on which clear results and streaks move the player up or down.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/match/match_balancing.h"
#include "data/records/match/match_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Match {

class MatchAiService {
public:
    explicit MatchAiService(BackendRules& rules);

    // Call it after the match has been counted, but not for walkovers.
    void HandleMatchResult(UserDataResource& userData, const BackendModel::Match::HandleResultParameters& parameters);

private:
    using MatchData = BackendModel::Match::MatchUserData;

    void OnUserLogged(UserDataResource& userData);
    int GetBaseChangeStep(int matchDiff) const;
    int GetExtraChangeStep(const MatchData& match) const;
    const BackendModel::Match::AiBotVariationBalancingData& GetBotVariation() const;
    float GetStreakMultiplier(const MatchData& match) const;
    void SetNewIndex(MatchData& match, int index) const;

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Match
