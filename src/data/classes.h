// Registers the data layer's classes, commands and services, so that configuration and scenes can name them.
#pragma once

namespace Halvene {
class ServiceClasses;
}

namespace Halvene::Data {

void AddDataClasses();
void AddDataServices(ServiceClasses& services);

}  // namespace Halvene::Data
