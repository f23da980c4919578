// What text may name of the data layer.
#pragma once

namespace Halvene {
class ServiceClasses;
}

namespace Halvene::Data {

void AddDataClasses();
void AddDataServices(ServiceClasses& services);

}  // namespace Halvene::Data
