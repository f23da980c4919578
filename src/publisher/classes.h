#pragma once

namespace Halvene {
class ServiceClasses;
void AddPublisherServices(ServiceClasses& services);  // consent and external services
}  // namespace Halvene
