// Logs the player in to their account at the hosted backend, and links their other identities to it. Get the service with
// Core::GetService<IGameBackendLoginService>().
//
// Each way to sign in is a controller with a key, and the configuration's node "playFabAuth" lists them. The anonymous one, this device,
// always works; the default one is linked to the account as soon as it can be.
//
// Every request returns a result, even if the backend does not answer.
#pragma once
#include "backend/login/account_link_conflict.h"
#include "data/cloud/player_login.h"

namespace Halvene::GameBackend {

struct IGameBackendLoginService : PlayFab::IPlayerLogin {
    static constexpr ServiceTypeKey TypeKey{"gameBackendLoginType", "Halvene.PlayFab.PlayFabLoginService"};

    virtual Engine::Task<LoginResult> LogInAsync() = 0;  // with what is linked and available, or else with this device
    virtual Engine::Task<LoginResult> LogInAsync(std::string controllerKey) = 0;
    virtual bool IsLoggingIn() const = 0;
    virtual Event<const PlayFab::PlayFabError&>& LoginFailed() = 0;

    // Links an identity to the account that is logged in. If another account has that identity, the handler decides which account to keep:
    //     login.LinkAsync({this, &AccountLinks::OnAccountLinkConflict})
    virtual Engine::Task<AccountLinkResult> LinkAsync(ConflictHandler onConflict) = 0;  // the default controller
    virtual Engine::Task<AccountLinkResult> LinkAsync(std::string controllerKey, ConflictHandler onConflict) = 0;
    virtual bool IsLinking() const = 0;
    virtual Engine::Task<AccountLinkResult> UnlinkAsync() = 0;
    virtual Engine::Task<AccountLinkResult> UnlinkAsync(std::string controllerKey) = 0;

    // What this device remembers about its links.
    virtual bool IsLinked(const std::string& controllerKey) = 0;
    virtual Engine::Task<bool> SetLinkedState(std::string controllerKey, bool isLinked) = 0;  // returns whether it was saved

    // Tries once to move everything from one account to the other, each given by its PlayFabId.
    virtual Engine::Task<bool> MergeAccount(std::string fromAccount, std::string toAccount, std::string controllerName,
                                            BackendLoginType loginType) = 0;

    virtual std::string AnonymousLoginControllerKey() const = 0;
    virtual std::string DefaultLoginControllerKey() const = 0;  // empty: there is none
    virtual std::string CurrentLoginControllerKey() const = 0;  // of the latest login
    // Whether the default controller may try to log in once, before anything is linked.
    virtual void SetUseDefaultControllerBeforeAnonymous(bool mayTry) = 0;
};

}  // namespace Halvene::GameBackend
