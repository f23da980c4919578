#include "backend/classes.h"

#include "backend/hosted/local_playfab_client.h"

namespace Halvene {

void AddBackendServices(ServiceClasses& services) { services.Add<PlayFab::LocalPlayFabClient, PlayFab::IPlayFabClient>(); }

}  // namespace Halvene
