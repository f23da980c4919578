/*
 * Turns the collected errors into text for logs: one entry for each error, in the order they were
 * added, or a colored summary with the name of the check.
 */
#include "toolkit/validation/runtime_validation.h"

#include <fmt/format.h>

namespace Tarnwick::Validation {

std::vector<std::string> RuntimeValidationResult::GetLogs() const
{
    std::vector<std::string> logs;
    // ValidationType is not part of this text.
    for (auto& error : errors_) logs.push_back(error.ToString());
    return logs;
}

std::string RuntimeValidationResult::ToString() const
{
    if (Success()) return fmt::format("<color=green>{}: no errors</color>", name_);
    return fmt::format("<color=red>{}: {} errors.</color>", name_, ErrorsCount());
}

}  // namespace Tarnwick::Validation
