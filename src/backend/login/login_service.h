// Who plays: logs him in to his account at the hosted backend, and links what else he signs in with to it. Reached as
// Core::GetService<IGameBackendLoginService>().
//
// Each way to sign in is a controller with a key, and the configuration's node "playFabAuth" lists them. The anonymous one, this device,
// always works; the default one is linked to the account as soon as it can be.
//
// Every request ends in one answer, also when the backend gives none.
#pragma once
#include "backend/login/account_link_conflict.h"
#include "data/cloud/player_login.h"

namespace Halvene::GameBackend {

struct IGameBackendLoginService : PlayFab::IPlayerLogin {
    static constexpr ServiceTypeKey TypeKey{"gameBackendLoginType", "Halvene.PlayFab.PlayFabLoginService"};

    virtual Engine::Task<LoginResult> LogInAsync() = 0;  // with what is linked and at hand, else with this device
    virtual Engine::Task<LoginResult> LogInAsync(std::string controllerKey) = 0;
    virtual bool IsLoggingIn() const = 0;
    virtual Event<const PlayFab::PlayFabError&>& LoginFailed() = 0;

    // Links to the account that is logged in. When another account has that identity, the handler decides which one stays:
    //     login.LinkAsync({this, &BackendService::OnAccountLinkConflict})
    virtual Engine::Task<AccountLinkResult> LinkAsync(ConflictHandler onConflict) = 0;  // the default controller
    virtual Engine::Task<AccountLinkResult> LinkAsync(std::string controllerKey, ConflictHandler onConflict) = 0;
    virtual bool IsLinking() const = 0;
    virtual Engine::Task<AccountLinkResult> UnlinkAsync() = 0;
    virtual Engine::Task<AccountLinkResult> UnlinkAsync(std::string controllerKey) = 0;

    // What this device remembers of it.
    virtual bool IsLinked(const std::string& controllerKey) = 0;
    virtual Engine::Task<bool> SetLinkedState(std::string controllerKey, bool isLinked) = 0;  // whether it is saved

    // One attempt to bring everything of one account into the other, by their PlayFabId.
    virtual Engine::Task<bool> MergeAccount(std::string fromAccount, std::string toAccount, std::string controllerName,
                                            BackendLoginType loginType) = 0;

    virtual std::string AnonymousLoginControllerKey() const = 0;
    virtual std::string DefaultLoginControllerKey() const = 0;  // empty: there is none
    virtual std::string CurrentLoginControllerKey() const = 0;  // of the latest login
    // Whether the default controller may try once, before anything is linked.
    virtual void SetUseDefaultControllerBeforeAnonymous(bool mayTry) = 0;
};

}  // namespace Halvene::GameBackend
