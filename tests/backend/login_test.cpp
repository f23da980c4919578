#include "backend/classes.h"
#include "backend/hosted/local_game_services.h"
#include "backend/hosted/local_playfab_client.h"
#include "backend/login/game_services.h"
#include "backend/login/login_service.h"
#include "tests/support/data.h"

using namespace Halvene;
using namespace Halvene::GameBackend;

namespace LoginTests {

struct Login : DataTest {
    Login()
    {
        AddBackendServices(services);
        configuration = R"(,"playFabAuth":{"defaultLoginControllerKey":"Platform","loginControllersDefinitions":[
            {"key":"Platform","type":"Halvene.PlayFab.GameServicesPlayFabLoginController","loginToAuthenticationService":false}]})";
    }

    // As the game begins: signs in at the platform, then at the backend. Answers the account.
    std::string StartGame()
    {
        Start();
        Wait(Core::GetService<GameServices::IGameServicesService>()->LogIn());
        return Wait(Service().LogInAsync()).result.PlayFabId;
    }
    static IGameBackendLoginService& Service() { return *Core::GetService<IGameBackendLoginService>(); }
    static GameServices::LocalGameServicesPlatform& Platform() { return *Core::GetService<GameServices::LocalGameServicesPlatform>(); }
    static PlayFab::LocalPlayFabClient& Backend() { return *Core::GetService<PlayFab::LocalPlayFabClient>(); }
};

TEST_F(Login, FindsTheAccountOfTheFirstStart)
{
    auto account = StartGame();
    EXPECT_FALSE(account.empty());
    EXPECT_EQ(StartGame(), account);
    EXPECT_TRUE(complaints.empty());
}

TEST_F(Login, LinksThePlatformsPlayer)
{
    auto account = StartGame();
    Platform().Enter({"ann", "Ann"});
    EXPECT_EQ(StartGame(), account);
    EXPECT_FALSE(Service().IsLinked("Platform"));
    EXPECT_TRUE(Wait(Service().LinkAsync({})));
    Engine::Preferences::Current().Set("deviceIdentifier", "another device");
    Engine::Preferences::Current().Flush();
    EXPECT_EQ(StartGame(), account);
    EXPECT_TRUE(complaints.empty());
}

}  // namespace LoginTests
