#include "backend/login/device_id_login_controller.h"

#include "backend/login/in_time.h"
#include "engine/files/preferences.h"
#include "engine/values/guid.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Halvene::PlayFab {

using Engine::Task;

namespace {
IPlayFabClient& Client() { return *Core::GetService<IPlayFabClient>(); }
Identity ThisDevice() { return {IdentityKind::AndroidDevice, DeviceId()}; }
}  // namespace

std::string DeviceId()
{
    constexpr std::string_view key = "deviceIdentifier";
    auto& preferences = Engine::Preferences::Current();
    if (auto kept = preferences.Get(key); kept && !kept->empty()) return *kept;
    auto made = Engine::Guid::New().ToText();
    preferences.Set(key, made);
    try {
        preferences.Flush();
    } catch (const std::exception& error) {
        Log::ErrorFormat("The next start will not know this device: {0}", error.what());
    }
    return made;
}

Task<LoginResult> DeviceIdPlayFabLoginController::SendLogIn(Session session)
{
    return InTime(Client().LogIn(ThisDevice(), true, info_, session));
}
Task<Answer<>> DeviceIdPlayFabLoginController::SendLink(bool force) { return InTime(Client().Link(ThisDevice(), force)); }
Task<Answer<>> DeviceIdPlayFabLoginController::SendUnlink() { return InTime(Client().Unlink(IdentityKind::AndroidDevice)); }

}  // namespace Halvene::PlayFab
