// The platform's own part in a sign-in. The configuration chooses the implementation.
#pragma once
#include "engine/description/names.h"
#include "engine/flows/task.h"
#include "framework/core/service_class.h"

namespace Halvene::GameServices {

// AndroidGameServicesService also reports InternalError when there is no platform or it does not
// answer in time.
enum class SignInStatus : std::int32_t { Success, InternalError, Canceled };
ENUMERATORS(SignInStatus, Success, InternalError, Canceled)

struct IGameServicesPlatform {
    static constexpr ServiceTypeKey TypeKey{"gameServicesPlatformType", "Halvene.GameServices.LocalGameServicesPlatform"};
    virtual ~IGameServicesPlatform() = default;

    // The service signs in silently at the start unless the configuration says otherwise, and uses
    // ManuallyAuthenticate for each LogIn.
    enum class Manner { Silently, ManuallyAuthenticate };
    virtual void Activate(bool withDebugLog) = 0;  // must be called first
    virtual Engine::Task<SignInStatus> Authenticate(Manner manner) = 0;
    virtual bool IsAuthenticated() const = 0;
    virtual std::string UserDisplayName() const = 0;
    virtual std::string UserId() const = 0;
    // The service asks for this only while IsAuthenticated is true, and passes an empty code on as
    // none.
    virtual Engine::Task<std::string> RequestServerSideAccess(bool forceRefreshToken) = 0;
};

}  // namespace Halvene::GameServices
