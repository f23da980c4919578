// The start of the game, and the switches that the client sends at each start.
#pragma once
#include "data/records/general/backend_response.h"
#include "data/records/general/messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Application {

using Backend::BackendResponse;

class ApplicationService {
public:
    explicit ApplicationService(BackendRules& rules);

    BackendResponse<BackendModel::StartClientResponse> StartApplicationCall();
    BackendResponse<> SetClientConfig(const BackendModel::BackendSetClientConfigParameters& parameters);

private:
    BackendResponse<> DeletePlayer() { return BackendResponse<>::Ok(); }  // the client deletes its own data

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Application
