#pragma once
#include "data/cloud/playfab_client.h"
#include "framework/primitives/event.h"

namespace Halvene::PlayFab {

// What cloud saves ask of the login service, which lives above and offers this as one of its interfaces.
struct IPlayerLogin {
    virtual ~IPlayerLogin() = default;
    virtual bool IsLoggedIn() const = 0;
    virtual LoginAnswer* LastLoginAnswer() = 0;  // none before the first; cloud saves keep its records up to date
    virtual Event<>& PlayerLoggedIn() = 0;       // after each successful login
};

}  // namespace Halvene::PlayFab
