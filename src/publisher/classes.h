#pragma once

namespace Halvene {
class ServiceClasses;
void AddPublisherServices(ServiceClasses& services);  // consent and the services outside of the game
}  // namespace Halvene
