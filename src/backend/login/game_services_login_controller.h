// Signs in with the player's account at the platform, which proves who they are with a new code each time. Players who have signed in with
// their Google account so far are moved to the platform's account.
#pragma once
#include "backend/login/login_controller.h"

namespace Halvene::PlayFab {

class GameServicesPlayFabLoginController final : public PlayFabLoginController {
public:
    ~GameServicesPlayFabLoginController() override { EndTasks(); }
    BackendLoginType LoginType() const override { return BackendLoginType::GameCenter; }
    std::string_view IdentityProvider() const override { return "GooglePlay"; }
    bool IsAvailableToUse() const override;

    Engine::Task<LoginResult> SendLogIn(Session session) override;
    Engine::Task<> SendWhatFollowsLogIn() override;
    Engine::Task<Answer<>> SendLink(bool force) override;
    Engine::Task<Answer<>> SendUnlink() override;

protected:
    std::string LinkedFlagKey() const override;

private:
    Engine::Task<LoginResult> LogInWith(IdentityKind kind, Session session);
    std::optional<IdentityKind> toLink_;  // in addition to the one that has logged in
};

}  // namespace Halvene::PlayFab
