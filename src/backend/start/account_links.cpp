#include "backend/start/account_links.h"

#include "backend/login/game_services.h"
#include "framework/core/core.h"

namespace Tarnwick::Backend {

using Engine::Task;
using Halvene::Core;
using Halvene::GameBackend::IGameBackendLoginService;

namespace {
constexpr int mergeAttempts = 3;
}

Task<> AccountLinks::LinkPlatformAccount()
{
    auto* platform = Core::GetService<Halvene::GameServices::IGameServicesService>();
    auto& login = *Core::GetService<IGameBackendLoginService>();
    if (!platform || !platform->IsLoggedIn() || login.IsLinked(login.DefaultLoginControllerKey())) co_return;
    co_await login.LinkAsync({this, &AccountLinks::OnAccountLinkConflict});
}

// The platform's player has another account. If it has been played, the game uses it from the next start on. If it is empty, it takes over
// what the player has here. What fails is tried again at the next start.
Task<> AccountLinks::OnAccountLinkConflict(Conflict conflict)
{
    auto other = co_await conflict->GetAlternativePlayerProfileAsync();
    if (!other) co_return conflict->FailConflictResolution();
    if (other.result.UserDataVersion != 0) co_return conflict->UseAlternativeAccount();
    auto current = conflict->GetCurrentPlayerProfile();
    if (co_await TryAutoMergeConflictedAccounts(conflict, current.PlayFabId, other.result.PlayFabId)) conflict->MarkConflictResolved();
    else conflict->FailConflictResolution();
}

Task<bool> AccountLinks::TryAutoMergeConflictedAccounts(Conflict conflict, std::string from, std::string to)
{
    auto& login = *Core::GetService<IGameBackendLoginService>();
    bool isMerged = false;
    for (int attempt = 0; attempt < mergeAttempts && !isMerged; ++attempt)
        isMerged = co_await login.MergeAccount(from, to, conflict->ControllerName, conflict->ControllerLoginType);
    if (isMerged) co_await login.SetLinkedState(conflict->ControllerName, true);
    co_return isMerged;
}

}  // namespace Tarnwick::Backend
