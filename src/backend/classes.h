#pragma once

namespace Halvene {
class ServiceClasses;
void AddBackendServices(ServiceClasses& services);  // what stands for the hosted backend
}  // namespace Halvene
