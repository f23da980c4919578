// How strong the next opponents are.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/match/match_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Match {

class MatchAiService {
public:
    explicit MatchAiService(BackendRules& rules);

    void HandleMatchResult(UserDataResource& userData, const BackendModel::Match::HandleResultParameters& parameters);

private:
    void OnUserLogged(UserDataResource& userData);

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Match
