#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Dravendt::Vantaplay {

inline constexpr std::string_view sdkVersion = "1.47.0";

// What the game consists of, for those who read its crash reports: "advertisements", "1.2.0.0/beta".
const std::vector<std::pair<std::string, std::string>>& ModuleVersions();
std::string ModuleVersion(std::string_view name);  // "1.2.0.0"; empty when there is no such module

}  // namespace Dravendt::Vantaplay
