// What text may name of the framework.
#pragma once

namespace Halvene {

class ServiceClasses;

void AddFrameworkClasses();  // to those that the program knows
void AddFrameworkServices(ServiceClasses& services);

}  // namespace Halvene
