#pragma once
#include "engine/flows/task.h"

#include <string>

namespace Halvene::Web {

Engine::Task<bool> IsReachable(std::string address);  // whether this page answers within 5 seconds

}  // namespace Halvene::Web
