#pragma once

namespace Halvene {
class ServiceClasses;
void AddBackendServices(ServiceClasses& services);  // the hosted backend and the services that sign in there
}  // namespace Halvene
