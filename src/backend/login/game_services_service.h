/*
 * Declares the Android service that signs the player in at the platform's game services, together
 * with the setting that says whether a start may ask for it. Callers can await the result of LogIn
 * or listen to the two events, and both of its sign-in paths are described by a Manner taken from
 * IGameServicesPlatform.
 */
#pragma once
#include "backend/login/game_services.h"
#include "backend/login/game_services_platform.h"
#include "framework/configuration/config_node.h"

namespace Halvene::GameServices {

struct GameServicesConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "GameServices";
    std::string_view Key() const override { return ConfigKey; }
    bool manualAuthentication = false;  // whether the start may ask the player to sign in
    FIELDS(GameServicesConfigNode, manualAuthentication)
};

namespace Android {

class AndroidGameServicesService final : public CoreService, public IGameServicesService {
public:
    using RequiredServices = ServiceTypes<>;
    using InitializeAfterServices = ServiceTypes<IGameServicesPlatform>;  // it may be missing
    // Members are destroyed before the destructors of the base classes run, so the tasks have to
    // end here, while the events still exist.
    ~AndroidGameServicesService() override { EndTasks(); }

    Engine::Task<bool> LogIn() override;
    bool IsLoggedIn() const override;
    std::string DisplayName() const override;
    std::string PlayerID() const override;
    Engine::Task<std::string> RequestServerSideAccess(bool forceRefreshToken) override;
    Event<>& LogInSuccessful() override { return logInSuccessful_; }
    Event<>& LogInFailed() override { return logInFailed_; }

protected:
    void OnInitialize() override;

private:
    Engine::Task<bool> SignIn(IGameServicesPlatform::Manner manner);

    Event<> logInSuccessful_, logInFailed_;
};

}  // namespace Android
}  // namespace Halvene::GameServices
