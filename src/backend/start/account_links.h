#pragma once
#include "backend/login/login_service.h"

namespace Tarnwick::Backend {

// Links the player's account at the platform to the one at the backend, so that all their devices use the same backend account.
class AccountLinks : public Engine::TaskOwner {
public:
    Engine::Task<> LinkPlatformAccount();  // unless it is already linked, or there is none

private:
    using Conflict = std::shared_ptr<Halvene::GameBackend::AccountLinkConflict>;

    Engine::Task<> OnAccountLinkConflict(Conflict conflict);
    Engine::Task<bool> TryAutoMergeConflictedAccounts(Conflict conflict, std::string from, std::string to);
};

}  // namespace Tarnwick::Backend
