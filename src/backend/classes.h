#pragma once

namespace Halvene {
class ServiceClasses;
void AddBackendServices(ServiceClasses& services);  // the hosted backend, and who signs in there
}  // namespace Halvene
