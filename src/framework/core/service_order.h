// Determines which service classes the framework creates, and in which order they start.
#pragma once
#include "framework/core/service_class.h"

#include <map>

namespace Halvene {

// The configuration's choice of classes, by the keys of their interfaces.
using ServicesConfig = std::map<std::string, std::string>;

// Empty if the services cannot start together; the log says why.
std::optional<std::vector<const ServiceClass*>> OrderServices(const ServiceClasses& classes, const ServicesConfig& configuration);

}  // namespace Halvene
