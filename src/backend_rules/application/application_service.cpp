/*
 * Answers the call that starts the game and stores the switches sent by the client. The start
 * passes the hook runners for new players and for logins to the player's state, and returns the
 * resulting user data. The switches are saved with the player, where other rules read them, such
 * as the ads ladder when it chooses its list of rewards.
 */
#include "backend_rules/application/application_service.h"

#include "backend_rules/backend_rules.h"

namespace Tarnwick::Pellaro::BackendLogic::Application {

ApplicationService::ApplicationService(BackendRules& rules) : rules_(rules)
{
    rules.functions.Add("ApplicationStartClient", this, &ApplicationService::StartApplicationCall);
    rules.functions.Add("BackendSetClientConfig", this, &ApplicationService::SetClientConfig);
    rules.functions.AddDebug(BackendModel::DebugConstants::DeletePlayerMethodName, this, &ApplicationService::DeletePlayer);
}

BackendResponse<BackendModel::StartClientResponse> ApplicationService::StartApplicationCall()
{
    auto& hooks = rules_.hooks;
    auto userData = rules_.state.StartUserData({&hooks, &StartHooks::RunNewUserHooks}, {&hooks, &StartHooks::RunLoginHooks});
    return {BackendResponse<>::Ok(), BackendModel::StartClientResponse{userData}};
}

// Overwrites both switches at each call, so a caller that wants to change one must also send the
// current value of the other.
BackendResponse<> ApplicationService::SetClientConfig(const BackendModel::BackendSetClientConfigParameters& parameters)
{
    return rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        userData->PlayerUserData->IsTutorialDisabled = parameters.IsTutorialDisabled;
        userData->PlayerUserData->IsAdsLadderAlternativeRewards = parameters.IsAdsLadderAlternativeRewards;
        return BackendResponse<>::Ok();
    });
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Application
