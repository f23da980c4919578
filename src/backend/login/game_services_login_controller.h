// Signs in with the player's account at the platform, which proves each time with a fresh code who he is. Older players have signed in
// with their Google account; they are led over to the new way.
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
    std::optional<IdentityKind> toLink_;  // besides the one that has logged in
};

}  // namespace Halvene::PlayFab
