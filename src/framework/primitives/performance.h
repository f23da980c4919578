#pragma once
#include <optional>
#include <string>

namespace Halvene {

// Measures how long something takes, from its start to its end, and logs it.
struct Performance {
    static void StartExecution(const std::string& key);
    static void EndExecution(const std::string& key);
    static std::optional<double> ExecutionSeconds(const std::string& key);  // so far, while it lasts; none if it never started
};

}  // namespace Halvene
