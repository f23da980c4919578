// The player's account at the platform, which identifies them on all their devices. Many players have none, and can still play. Get the
// service with Core::GetService<IGameServicesService>().
#pragma once
#include "engine/flows/task.h"
#include "framework/core/service_class.h"
#include "framework/primitives/event.h"

namespace Halvene::GameServices {

inline constexpr std::string_view noName = "no_name", noPlayer = "no_id";  // without a platform

struct IGameServicesService {
    static constexpr ServiceTypeKey TypeKey{"gameServicesType", "Halvene.GameServices.Android.AndroidGameServicesService"};
    virtual ~IGameServicesService() = default;

    virtual Engine::Task<bool> LogIn() = 0;  // asks the player if necessary; returns whether they are signed in
    virtual bool IsLoggedIn() const = 0;
    virtual std::string DisplayName() const = 0;
    virtual std::string PlayerID() const = 0;
    // A code that proves to a server, once, who the player is. Empty if none is available.
    virtual Engine::Task<std::string> RequestServerSideAccess(bool forceRefreshToken) = 0;

    virtual Event<>& LogInSuccessful() = 0;  // one of the two is raised after every attempt to sign in, including that at the start
    virtual Event<>& LogInFailed() = 0;
};

}  // namespace Halvene::GameServices
