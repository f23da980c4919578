#pragma once
#include <optional>
#include <string>

namespace Halvene {

// Measures and logs how long something takes.
struct Performance {
    static void StartExecution(const std::string& key);
    static void EndExecution(const std::string& key);
    static std::optional<double> ExecutionSeconds(const std::string& key);  // so far, if it has not ended; empty if it never started
};

}  // namespace Halvene
