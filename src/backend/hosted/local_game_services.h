// Stands in for the platform's accounts. Who is signed in on this device stands in platform_player.json, beside the player's saves:
//     {"id": "ann", "name": "Ann"}
// Without that file nobody is.
#pragma once
#include "backend/login/game_services_platform.h"
#include "engine/files/safe_file.h"

#include <map>

namespace Halvene::GameServices {

class LocalGameServicesPlatform final : public CoreService, public IGameServicesPlatform {
public:
    using RequiredServices = ServiceTypes<>;
    LocalGameServicesPlatform();
    ~LocalGameServicesPlatform() override { EndTasks(); }

    struct Player {
        std::string id;  // empty: nobody
        std::string name;
        FIELDS(Player, id, name)
    };
    void Enter(Player player);
    void Leave() { Enter({}); }
    double Seconds = 0;  // that an answer takes at least

    // Whose code this is. Each code is good for one answer; none when it was not given out, or twice.
    std::optional<std::string> Redeem(const std::string& code);

    void Activate(bool) override {}
    Engine::Task<SignInStatus> Authenticate(Manner manner) override;
    bool IsAuthenticated() const override { return isAuthenticated_; }
    std::string UserDisplayName() const override { return player_.name; }
    std::string UserId() const override { return isAuthenticated_ ? player_.id : ""; }
    Engine::Task<std::string> RequestServerSideAccess(bool forceRefreshToken) override;

protected:
    void OnInitialize() override {}

private:
    Engine::SafeFile file_;
    Player player_;
    bool isAuthenticated_ = false;
    std::map<std::string, std::string> codes_;  // that nobody has redeemed, with the identifiers of their players
};

}  // namespace Halvene::GameServices
