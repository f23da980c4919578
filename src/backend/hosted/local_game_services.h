// Stands in for the platform's accounts. The file platform_player.json, beside the player's saves, names the player who is signed in:
//     {"id": "ann", "name": "Ann"}
// Without that file, nobody is signed in.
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
    double Seconds = 0;  // the least time that an answer takes

    // Returns the identifier of the player to whom the code was given. Empty if the code is unknown or has already been used.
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
    std::map<std::string, std::string> codes_;  // not redeemed yet, with the identifiers of their players
};

}  // namespace Halvene::GameServices
