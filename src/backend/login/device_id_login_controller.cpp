/*
 * Sends this device's kept identifier as the identity for logging in and linking, each request
 * with a time limit from InTime.
 */
#include "backend/login/device_id_login_controller.h"

#include "backend/login/in_time.h"
#include "framework/utilities/kept_identifier.h"

namespace Halvene::PlayFab {

using Engine::Task;

namespace {
Identity ThisDevice() { return {IdentityKind::AndroidDevice, DeviceId()}; }
}  // namespace

std::string DeviceId() { return Utility::KeptIdentifier("deviceIdentifier"); }

Task<LoginResult> DeviceIdPlayFabLoginController::SendLogIn(Session session)
{
    // Passing true creates an account for an unknown device, so a first start needs no separate
    // registration.
    return InTime(Client().LogIn(ThisDevice(), true, info_, session));
}
Task<Answer<>> DeviceIdPlayFabLoginController::SendLink(bool force) { return InTime(Client().Link(ThisDevice(), force)); }
Task<Answer<>> DeviceIdPlayFabLoginController::SendUnlink() { return InTime(Client().Unlink(IdentityKind::AndroidDevice)); }

}  // namespace Halvene::PlayFab
