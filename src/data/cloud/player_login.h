#pragma once
#include "data/cloud/playfab_client.h"
#include "framework/primitives/event.h"

namespace Halvene::PlayFab {

// What cloud saves need from the login service, which belongs to a higher layer and implements this interface.
struct IPlayerLogin {
    virtual ~IPlayerLogin() = default;
    virtual bool IsLoggedIn() const = 0;
    virtual LoginAnswer* LastLoginAnswer() = 0;  // null before the first login; cloud saves keep its records up to date
    virtual Event<>& PlayerLoggedIn() = 0;       // after each successful login
};

}  // namespace Halvene::PlayFab
