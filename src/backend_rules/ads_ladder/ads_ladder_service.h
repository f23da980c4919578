// The ladder of rewards for watched videos.
#pragma once
#include "backend_rules/calls/backend_response.h"
#include "data/records/ads_ladder/ads_ladder_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::AdsLadder {

class AdsLadderService {
public:
    explicit AdsLadderService(BackendRules& rules);

    Backend::BackendResponse<Backend::Shared::AdsLadder::AdsLadderRefreshResponse> Refresh();
    Backend::BackendResponse<Backend::Shared::AdsLadder::AdsLadderClaimResponse>
    Claim(const Backend::Shared::AdsLadder::AdsLadderClaimParameters& parameters);

private:
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::AdsLadder
