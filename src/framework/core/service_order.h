// Which classes the framework makes its services of, and in what order they start.
#pragma once
#include "framework/core/service_class.h"

#include <map>

namespace Halvene {

// The configuration's choice of classes, by the keys of their interfaces.
using ServicesConfig = std::map<std::string, std::string>;

// None when the services cannot start together; the log says why.
std::optional<std::vector<const ServiceClass*>> OrderServices(const ServiceClasses& classes, const ServicesConfig& configuration);

}  // namespace Halvene
