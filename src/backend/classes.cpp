/*
 * Registers the backend's classes under the interfaces and base classes that other code uses. The
 * platform's accounts come from a local file here, through LocalGameServicesPlatform. Services go
 * into the given collection, login controllers into the engine's known classes.
 */
#include "backend/classes.h"

#include "backend/hosted/local_game_services.h"
#include "backend/hosted/local_playfab_client.h"
#include "backend/login/device_id_login_controller.h"
#include "backend/login/game_services_login_controller.h"
#include "backend/login/game_services_service.h"
#include "backend/login/playfab_login_service.h"
#include "engine/description/classes.h"

namespace Halvene {

void AddBackendServices(ServiceClasses& services)
{
    services.Add<PlayFab::LocalPlayFabClient, PlayFab::IPlayFabClient>();
    services.Add<GameServices::LocalGameServicesPlatform, GameServices::IGameServicesPlatform>();
    services.Add<GameServices::Android::AndroidGameServicesService, GameServices::IGameServicesService>();
    services.Add<PlayFab::PlayFabLoginService, GameBackend::IGameBackendLoginService>();

    // This registry is not part of `services`, so the two entries below do not depend on which
    // collection was passed in.
    auto& classes = Engine::Classes::Known();
    classes.Add<PlayFab::DeviceIdPlayFabLoginController>().As<PlayFab::PlayFabLoginController>();
    classes.Add<PlayFab::GameServicesPlayFabLoginController>().As<PlayFab::PlayFabLoginController>();
}

}  // namespace Halvene
