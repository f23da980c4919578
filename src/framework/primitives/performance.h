#pragma once
#include <string>

namespace Halvene {

// Measures how long something takes, from its start to its end, and logs it.
struct Performance {
    static void StartExecution(const std::string& key);
    static void EndExecution(const std::string& key);
};

}  // namespace Halvene
