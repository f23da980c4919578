// Signs in as this device, which is always possible.
#pragma once
#include "backend/login/login_controller.h"

namespace Halvene::PlayFab {

std::string DeviceId();  // generated at random when first needed, and then kept for good

class DeviceIdPlayFabLoginController final : public PlayFabLoginController {
public:
    ~DeviceIdPlayFabLoginController() override { EndTasks(); }
    BackendLoginType LoginType() const override { return BackendLoginType::AndroidDeviceId; }
    std::string_view IdentityProvider() const override { return "AndroidDevice"; }
    bool IsAvailableToUse() const override { return true; }

    Engine::Task<LoginResult> SendLogIn(Session session) override;
    Engine::Task<Answer<>> SendLink(bool force) override;
    Engine::Task<Answer<>> SendUnlink() override;

protected:
    std::string LinkedFlagKey() const override { return "playFabIsLinked_android_" + DeviceId(); }
};

}  // namespace Halvene::PlayFab
