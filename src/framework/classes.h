// Registers the framework's classes and services, so that configuration and scenes can name them.
#pragma once

namespace Halvene {

class ServiceClasses;

void AddFrameworkClasses();  // adds them to Engine::Classes::Known()
void AddFrameworkServices(ServiceClasses& services);

}  // namespace Halvene
