// Filters for the messages of a namespace, a class or a single function.
#pragma once
#include "engine/description/fields.h"
#include "framework/log/severity.h"

#include <string>

namespace Halvene::FilteredLogger {

inline constexpr auto everySeverity = static_cast<Severity>(0x7FFFFFFF);

struct CategoryConfig {
    std::string category;  // "Tarnwick.Pellaro.Talents"
    Severity logTypeFilter = everySeverity;
    std::uint32_t minimumPriority = 0;
    bool readOnlyCategory = false;
    FIELDS(CategoryConfig, category, logTypeFilter, minimumPriority, readOnlyCategory)
};

// "A.B.Class.Function" from the compiler's "int A::B::Class<T>::Function(int) [T = …]".
std::string CallerName(std::string_view function);

// Whether a caller is in a category: its name begins with that of the category, followed by a dot or the end.
bool IsIn(std::string_view category, std::string_view callerName);

}  // namespace Halvene::FilteredLogger
