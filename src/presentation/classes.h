/*
 * Lets callers add the presentation services without including the services' headers.
 */
#pragma once

namespace Halvene {
class ServiceClasses;
void AddPresentationServices(ServiceClasses& services);
}  // namespace Halvene
