/*
 * Does what the ways to sign in have in common: linking an identity to the account that is logged
 * in, unlinking it, and keeping a flag on this device that says whether it is linked. Derived
 * classes supply the requests through SendLink and SendUnlink. The flag changes only after the
 * backend's answer, a decided conflict or a direct call of SetLinked, and PlayFabLoginService
 * reads it to choose the controller for a login.
 */
#include "backend/login/login_controller.h"

#include "backend/login/device_flags.h"
#include "engine/flows/waits.h"
#include "engine/log/guard.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Halvene::PlayFab {

using Engine::Task;

namespace {
// Only these two errors are put to the conflict handler. Any other error ends Link and goes back
// to its caller.
bool IsConflict(const PlayFabError& error)
{
    return error.Error == PlayFabError::LinkedIdentifierAlreadyClaimed || error.Error == PlayFabError::LinkedAccountAlreadyClaimed;
}
}  // namespace

bool PlayFabLoginController::RetryWorthCode(int errorCode)
{
    switch (errorCode) {
    case PlayFabError::NoConnection:
    case 1127:  // a system behind the service does not answer
    case 1131:  // the service does not know the address
    case 1133:  // another request is changing the same data
    case 1199:  // too many calls from this client
    case 1214:  // too many calls from all clients
    case 1287:  // too many changes
    case 1342:  // too many calls at once
        return true;
    default:
        return false;
    }
}

IPlayFabClient& Client() { return *Core::GetService<IPlayFabClient>(); }

void PlayFabLoginController::Setup(const PlayFabLoginControllerDefinition& definition, const LoginInfoRequest& info)
{
    name_ = definition.key;
    loginToAuthenticationService_ = definition.loginToAuthenticationService;
    info_ = info;
}

bool PlayFabLoginController::IsLinked() const { return ReadFlag(LinkedFlagKey()); }
Task<bool> PlayFabLoginController::SetLinked(bool isLinked) { return KeepFlag(LinkedFlagKey(), isLinked); }

// The first request does not force. If it meets a conflict and the handler chooses
// UseCurrentAccount, force becomes true and the loop sends a second request; once that succeeds,
// the flag is set and the result carries no error. Another conflict would be put to the handler
// again.
Task<AccountLinkResult> PlayFabLoginController::Link(LoginAnswer current, ConflictHandler onConflict)
{
    using enum AccountLinkConflict::Resolution;
    for (bool force = false;;) {
        auto answer = co_await SendLink(force);
        if (answer) break;
        if (!IsConflict(*answer.error)) {
            Log::InfoFormat("PlayFab Login Controller LinkAccount with '{0}' failed. Error = '{1}'", IdentityProvider(),
                            answer.error->ErrorMessage);
            co_return AccountLinkResult{answer.error};
        }
        switch (co_await Resolve(current, onConflict)) {
        case UseCurrentAccount:
            Log::InfoFormat("PlayFab Login Controller LinkAccount with '{0}' conflict. Use current account.", IdentityProvider());
            force = true;
            // Leaves only the switch, so the loop goes round once more.
            break;
        case UseAlternativeAccount:
            Log::InfoFormat("PlayFab Login Controller LinkAccount with '{0}' conflict. Use alternative account.", IdentityProvider());
            // No request is needed, because the identity already belongs to the other account. The
            // flag lets a later login choose this controller and so reach that account.
            co_await SetLinked(true);
            co_return AccountLinkResult{std::nullopt, {.IsCoreRestartRequired = true}};
        case Fail:
            co_return AccountLinkResult{PlayFabError{PlayFabError::Unknown, "Resolving conflict resolution failed by user."}};
        case External:
            // The flag is left as it is, so whoever settled the conflict has to set it, as
            // AccountLinks does through SetLinkedState after a merge.
            co_return AccountLinkResult{};
        }
    }
    co_await SetLinked(true);
    Log::InfoFormat("PlayFab Login Controller LinkAccount with '{0}' success.", IdentityProvider());
    co_return AccountLinkResult{};
}

Task<AccountLinkConflict::Resolution> PlayFabLoginController::Resolve(LoginAnswer current, ConflictHandler onConflict)
{
    Log::InfoFormat("PlayFab Login Controller LinkAccount with '{0}' conflict.", IdentityProvider());
    if (!onConflict) Log::Error("Account link conflict occured, but nobody is there to resolve it.");
    auto conflict = std::make_shared<AccountLinkConflict>(std::move(current), shared_from_this());
    // Has to be taken before the conflict is moved to the handler, since the pointer is empty
    // afterwards.
    auto resolution = conflict->WaitForResolution();
    Engine::Guarded([&] { onConflict(std::move(conflict)); });  // moved: if the handler drops it undecided, the link fails
    co_await resolution;
    co_await Engine::NextFrame{};  // continues outside the call that has decided
    co_return co_await resolution;
}

Task<AccountLinkResult> PlayFabLoginController::Unlink()
{
    // A finished task is replaced, so a later call sends a new request instead of repeating the
    // old result.
    if (!unlinking_ || unlinking_->IsCompleted()) unlinking_ = StartUnlink();
    return *unlinking_;
}

Task<AccountLinkResult> PlayFabLoginController::StartUnlink()
{
    auto answer = co_await SendUnlink();
    if (answer) {
        // Cleared only once the backend has agreed. After a failure the identity still counts as
        // linked here.
        co_await SetLinked(false);
        Log::InfoFormat("PlayFab Login Controller UnlinkAccount with '{0}' success.", IdentityProvider());
    } else
        Log::InfoFormat("PlayFab Login Controller UnlinkAccount with '{0}' failed. Error = '{1}'", IdentityProvider(),
                        answer.error->ErrorMessage);
    co_return AccountLinkResult{answer.error};
}

}  // namespace Halvene::PlayFab
