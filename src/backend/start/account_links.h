#pragma once
#include "backend/login/login_service.h"

namespace Tarnwick::Backend {

// Links the player's account at the platform with the one at the backend, so that he is the same player on each of his devices.
class AccountLinks : public Engine::TaskOwner {
public:
    Engine::Task<> LinkPlatformAccount();  // unless it is linked, or he has none

private:
    using Conflict = std::shared_ptr<Halvene::GameBackend::AccountLinkConflict>;

    Engine::Task<> OnAccountLinkConflict(Conflict conflict);
    Engine::Task<bool> TryAutoMergeConflictedAccounts(Conflict conflict, std::string from, std::string to);
};

}  // namespace Tarnwick::Backend
