/*
 * Signs in one player through two kinds of identity, the older GoogleAccount and GamePlayServices,
 * and moves accounts from the first to the second. SendLogIn tries the Google identity first until
 * a kept flag says that the move is done, and leaves in toLink_ the identity that is still to be
 * linked. SendWhatFollowsLogIn reads toLink_, so it must run after the login. Each request gets
 * its own code from Prove.
 */
#include "backend/login/game_services_login_controller.h"

#include "backend/login/device_flags.h"
#include "backend/login/game_services.h"
#include "backend/login/in_time.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Halvene::PlayFab {

using Engine::Task;
using enum IdentityKind;

namespace {
// Set once the move from the Google account is done, or there was nothing to move.
const std::string wasGoogleAccountChecked = "PlayFab-WasGoogleAccountLinkingChecked";

GameServices::IGameServicesService* Games() { return Core::GetService<GameServices::IGameServicesService>(); }
bool IsSignedIn()
{
    auto* games = Games();
    return games && games->IsLoggedIn();
}
auto Settings() { return Core::Config().GetDeserializedPropertyTree<PlayFabLoginConfigNode>(PlayFabLoginConfigNode::ConfigKey); }

PlayFabError Refuse(const char* reason)
{
    Log::Warning(reason);
    return {PlayFabError::Unknown, reason};
}

// Proves who the player is, for one request. The code is empty if the platform gives none.
Task<Identity> Prove(IdentityKind kind)
{
    auto* games = Games();
    // A code proves the player once, so a fresh one is forced and must not be shared between two
    // requests.
    co_return Identity{kind, games ? co_await games->RequestServerSideAccess(true) : ""};
}
const PlayFabError noCode{PlayFabError::Unknown, "Unable to retrieve google server auth code."};

// Links another identity after a success. It does not matter if this fails.
Task<bool> LinkToo(IdentityKind kind, bool force)
{
    auto identity = co_await Prove(kind);
    co_return !identity.token.empty() && co_await InTime(Client().Link(identity, force));
}
}  // namespace

std::string GameServicesPlayFabLoginController::LinkedFlagKey() const
{
    auto* games = Games();
    // Without a platform or a player, the key ends after the underscore. Otherwise each player on
    // this device has a flag of their own.
    auto player = games ? games->PlayerID() : "";
    return "playFabIsLinked_gameServices_" + (player == GameServices::noPlayer ? "" : player);
}

// Also true while signed out if this controller may ask the player to sign in.
bool GameServicesPlayFabLoginController::IsAvailableToUse() const { return loginToAuthenticationService_ || IsSignedIn(); }

Task<LoginResult> GameServicesPlayFabLoginController::SendLogIn(Session session)
{
    if (!IsSignedIn()) {
        if (!loginToAuthenticationService_)
            co_return LoginResult{
                Refuse("Game Services is not logged in and login controller's 'loginToAuthenticationService' is disabled.")};
        auto* games = Games();
        if (!games || !co_await games->LogIn()) co_return LoginResult{Refuse("Failed to login. Game Services login failed.")};
    }
    // Clears what an earlier login left, or the follow-up could link an identity that this login
    // did not ask for.
    toLink_.reset();
    if (!Settings()->isGoogleAccountLinkingSupported || ReadFlag(wasGoogleAccountChecked))
        co_return co_await LogInWith(GamePlayServices, session);
    auto login = co_await LogInWith(GoogleAccount, session);
    toLink_ = GamePlayServices;
    // Only an unknown Google account leads on to the platform's identity. Another failure is
    // returned with the flag unset, so the next login tries Google again and no second account is
    // created by mistake.
    if (login || login.error->Error != PlayFabError::AccountNotFound) co_return login;
    co_await KeepFlag(wasGoogleAccountChecked, true);
    // The roles are now reversed: the platform's identity logs in, and the Google identity is
    // added to its account.
    toLink_ = GoogleAccount;
    co_return co_await LogInWith(GamePlayServices, session);
}

Task<LoginResult> GameServicesPlayFabLoginController::LogInWith(IdentityKind kind, Session session)
{
    auto identity = co_await Prove(kind);
    if (identity.token.empty()) co_return LoginResult{noCode};
    // Only GamePlayServices may create an account. With GoogleAccount, the AccountNotFound error
    // that SendLogIn waits for would otherwise not come.
    co_return co_await InTime(Client().LogIn(identity, kind == GamePlayServices, info_, session));
}

Task<> GameServicesPlayFabLoginController::SendWhatFollowsLogIn()
{
    // Goes on only after the platform's identity was linked. Setting the flag without that link
    // would send the next login straight to GamePlayServices, which would create a new account
    // beside the old one.
    if (!toLink_ || !co_await LinkToo(*toLink_, false) || toLink_ != GamePlayServices) co_return;
    co_await KeepFlag(wasGoogleAccountChecked, true);
    if (Settings()->unlinkGoogleAccountIfNotSupported) co_await InTime(Client().Unlink(GoogleAccount));
}

Task<Answer<>> GameServicesPlayFabLoginController::SendLink(bool force)
{
    if (!IsSignedIn()) co_return Answer<>{Refuse("Failed to link account. Game Services not logged in.")};
    const bool linksBoth = Settings()->isGoogleAccountLinkingSupported;
    auto identity = co_await Prove(linksBoth ? GoogleAccount : GamePlayServices);
    if (identity.token.empty()) co_return Answer<>{noCode};
    auto link = co_await InTime(Client().Link(identity, force));
    if (linksBoth && link) co_await LinkToo(GamePlayServices, force);
    // The next login then looks for an account with the Google identity again. The answer for the
    // Google link is what the caller gets, whatever becomes of the second link.
    if (linksBoth && !link) co_await KeepFlag(wasGoogleAccountChecked, false);
    co_return link;
}

Task<Answer<>> GameServicesPlayFabLoginController::SendUnlink()
{
    if (!IsSignedIn()) co_return Answer<>{Refuse("Failed to unlink account. Game Services not logged in.")};
    auto unlink = co_await InTime(Client().Unlink(GamePlayServices));
    // An account that has not been moved yet may have just the Google identity, so that one
    // decides the result.
    if (!unlink && unlink.error->Error == PlayFabError::AccountNotLinked) co_return co_await InTime(Client().Unlink(GoogleAccount));
    auto settings = Settings();
    // Otherwise the player could still reach the account through the Google identity. Its outcome
    // is ignored.
    if (unlink && (settings->isGoogleAccountLinkingSupported || settings->unlinkGoogleAccountIfNotSupported))
        co_await InTime(Client().Unlink(GoogleAccount));
    co_return unlink;
}

}  // namespace Halvene::PlayFab
