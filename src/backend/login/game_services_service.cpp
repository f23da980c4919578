/*
 * Signs the player in through the platform service and reports the outcome by events. The start
 * and LogIn share SignIn and differ in the manner they pass, and the other methods ask the
 * platform for its present state, with fixed answers if there is none.
 */
#include "backend/login/game_services_service.h"

#include "backend/login/in_time.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Halvene::GameServices::Android {

using Engine::Task;
using Manner = IGameServicesPlatform::Manner;

namespace {
constexpr float patience = 30;  // seconds; the platform may have to ask the player

IGameServicesPlatform* Platform() { return Core::GetService<IGameServicesPlatform>(); }
void LogStep(const char* step) { Log::InfoFormat("{0} {1}.", "AndroidGameServicesService", step); }
}  // namespace

void AndroidGameServicesService::OnInitialize()
{
    auto settings = Core::Config().GetDeserializedPropertyTree<GameServicesConfigNode>(GameServicesConfigNode::ConfigKey);
    // The start of the game does not wait for this attempt. Its result reaches others through the
    // events.
    SignIn(settings->manualAuthentication ? Manner::ManuallyAuthenticate : Manner::Silently).Forget();
}

Task<bool> AndroidGameServicesService::LogIn()
{
    LogStep("LogIn");
    return SignIn(Manner::ManuallyAuthenticate);
}

Task<bool> AndroidGameServicesService::SignIn(Manner manner)
{
    // This value stays if there is no platform, so that case raises the failure event too.
    auto status = SignInStatus::InternalError;
    if (auto* platform = Platform()) {
        // Must come before Authenticate, and is repeated at each attempt.
        platform->Activate(Log::CanDisplayLog(Severity::Info));
        status = co_await InTime(platform->Authenticate(manner), patience, SignInStatus::InternalError);
    }
    Log::InfoFormat("{0} {1}: {2}.", "AndroidGameServicesService", "OnGameServiceLogin", Engine::NameOf(status));
    // One of the two events is raised before the task ends, also after a timeout.
    const bool isSignedIn = status == SignInStatus::Success;
    (isSignedIn ? logInSuccessful_ : logInFailed_).Raise();
    co_return isSignedIn;
}

bool AndroidGameServicesService::IsLoggedIn() const { return Platform() && Platform()->IsAuthenticated(); }

std::string AndroidGameServicesService::DisplayName() const { return Platform() ? Platform()->UserDisplayName() : std::string(noName); }

std::string AndroidGameServicesService::PlayerID() const { return Platform() ? Platform()->UserId() : std::string(noPlayer); }

Task<std::string> AndroidGameServicesService::RequestServerSideAccess(bool forceRefreshToken)
{
    LogStep("RequestServerSideAccess");
    // Also rules out a null platform for the call below.
    if (!IsLoggedIn()) return Engine::CompletedTask(std::string());
    return InTime(Platform()->RequestServerSideAccess(forceRefreshToken), patience, std::string());
}

}  // namespace Halvene::GameServices::Android
