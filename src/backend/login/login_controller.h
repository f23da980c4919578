// One way to sign in: what it sends to the hosted backend, and whether it is linked to the player's account on this device.
#pragma once
#include "backend/login/account_link_conflict.h"
#include "backend/login/login_config.h"

namespace Halvene::PlayFab {

using GameBackend::AccountLinkConflict;
using GameBackend::AccountLinkResult;
using GameBackend::BackendLoginType;
using GameBackend::ConflictHandler;
using GameBackend::LoginResult;
using Session = IPlayFabClient::Session;

IPlayFabClient& Client();

class PlayFabLoginController : public Engine::TaskOwner, public std::enable_shared_from_this<PlayFabLoginController> {
public:
    virtual ~PlayFabLoginController() = default;
    static bool RetryWorthCode(int errorCode);  // whether a login that failed with this code may succeed a little later
    void Setup(const PlayFabLoginControllerDefinition& definition, const LoginInfoRequest& info);
    const std::string& Name() const { return name_; }
    virtual BackendLoginType LoginType() const = 0;
    virtual std::string_view IdentityProvider() const = 0;  // its name in the log
    virtual bool IsAvailableToUse() const = 0;

    Engine::Task<AccountLinkResult> Link(LoginAnswer current, ConflictHandler onConflict);  // to the account that is logged in
    Engine::Task<AccountLinkResult> Unlink();  // calls made while it is running share its result

    bool IsLinked() const;
    Engine::Task<bool> SetLinked(bool isLinked);  // returns whether it was saved

    // The requests that it sends. A separate session only looks at the account.
    virtual Engine::Task<LoginResult> SendLogIn(Session session) = 0;
    virtual Engine::Task<> SendWhatFollowsLogIn() { return Engine::CompletedTask(); }
    virtual Engine::Task<Answer<>> SendLink(bool force) = 0;
    virtual Engine::Task<Answer<>> SendUnlink() = 0;

protected:
    virtual std::string LinkedFlagKey() const = 0;
    LoginInfoRequest info_;                     // requested by every login
    bool loginToAuthenticationService_ = true;  // whether it may sign in at the platform on its own

private:
    Engine::Task<AccountLinkResult> StartUnlink();
    Engine::Task<AccountLinkConflict::Resolution> Resolve(LoginAnswer current, ConflictHandler onConflict);

    std::string name_;
    std::optional<Engine::Task<AccountLinkResult>> unlinking_;
};

}  // namespace Halvene::PlayFab
