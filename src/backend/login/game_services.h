// The player's account at the platform, with which he is the same player on each of his devices. Many have none, and play all the same.
// Reached as Core::GetService<IGameServicesService>().
#pragma once
#include "engine/flows/task.h"
#include "framework/core/service_class.h"
#include "framework/primitives/event.h"

namespace Halvene::GameServices {

inline constexpr std::string_view noName = "no_name", noPlayer = "no_id";  // without a platform

struct IGameServicesService {
    static constexpr ServiceTypeKey TypeKey{"gameServicesType", "Halvene.GameServices.Android.AndroidGameServicesService"};
    virtual ~IGameServicesService() = default;

    virtual Engine::Task<bool> LogIn() = 0;  // asks the player, if need be; whether he is signed in then
    virtual bool IsLoggedIn() const = 0;
    virtual std::string DisplayName() const = 0;
    virtual std::string PlayerID() const = 0;
    // A code that proves once to a server who the player is; empty when there is none to be had.
    virtual Engine::Task<std::string> RequestServerSideAccess(bool forceRefreshToken) = 0;

    virtual Event<>& LogInSuccessful() = 0;  // one of the two after every sign-in, also after the one at the start
    virtual Event<>& LogInFailed() = 0;
};

}  // namespace Halvene::GameServices
