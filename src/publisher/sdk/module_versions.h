#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Dravendt::Vantaplay {

inline constexpr std::string_view sdkVersion = "1.47.0";

// The game's modules and their versions, for crash reports: "advertisements", "1.2.0.0/beta".
const std::vector<std::pair<std::string, std::string>>& ModuleVersions();
std::string ModuleVersion(std::string_view name);  // "1.2.0.0"; empty if there is no such module

}  // namespace Dravendt::Vantaplay
