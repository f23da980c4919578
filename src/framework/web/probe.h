#pragma once
#include "engine/flows/task.h"

#include <string>

namespace Halvene::Web {

Engine::Task<bool> IsReachable(std::string address);  // returns whether the page responds within 5 seconds

}  // namespace Halvene::Web
