// What a finished match changes, and what extra time costs.
#pragma once
#include "backend_rules/calls/backend_response.h"
#include "data/records/match/match_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Match {

class MatchService {
public:
    explicit MatchService(BackendRules& rules);

    Backend::BackendResponse<BackendModel::Match::HandleResultResponse>
    HandleResult(const BackendModel::Match::HandleResultParameters& parameters);
    Backend::BackendResponse<> StartExtraTime();

private:
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Match
