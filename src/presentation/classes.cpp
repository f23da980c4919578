#include "presentation/classes.h"

#include "framework/core/service_class.h"

namespace Halvene {

void AddPresentationServices(ServiceClasses& /*services*/)
{
    // a line for each service
}

}  // namespace Halvene
