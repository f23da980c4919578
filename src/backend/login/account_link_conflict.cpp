/*
 * Holds both sides of a conflict: the answer of the current login and the controller that can log
 * in to the other account.
 */
#include "backend/login/account_link_conflict.h"

#include "backend/login/login_controller.h"
#include "framework/log/log.h"

namespace Halvene::GameBackend {

AccountLinkConflict::AccountLinkConflict(PlayFab::LoginAnswer current, std::shared_ptr<PlayFab::PlayFabLoginController> alternative)
    : ControllerName(alternative->Name()),
      ControllerLoginType(alternative->LoginType()),
      current_(std::move(current)),
      alternative_(std::move(alternative))
{
}

Engine::Task<LoginResult> AccountLinkConflict::GetAlternativePlayerProfileAsync()
{
    Log::InfoFormat("Get player profile for id '{0}'", ControllerName);
    // A separate session reads the other account without making it the current player.
    return alternative_->SendLogIn(PlayFab::Session::Separate);
}

}  // namespace Halvene::GameBackend
