#pragma once
#include "engine/description/names.h"

namespace Halvene {

// A message has one of Info, Warning and Error; filters are sets of them.
enum class Severity : std::int32_t { None = 0, Info = 1, Warning = 2, Error = 4, All = 7 };
ENUMERATORS(Severity, None, Info, Warning, Error, All)

constexpr Severity operator|(Severity a, Severity b) { return static_cast<Severity>(static_cast<int>(a) | static_cast<int>(b)); }
// What is written unless a configuration says otherwise.
#ifdef NDEBUG
inline constexpr Severity standardSeverities = Severity::Warning | Severity::Error;
#else
inline constexpr Severity standardSeverities = Severity::All;
#endif
constexpr bool Includes(Severity filter, Severity severity) { return (static_cast<int>(filter) & static_cast<int>(severity)) != 0; }

}  // namespace Halvene
