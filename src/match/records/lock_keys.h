// Reasons why figures stand still: a figure is locked until every key has been removed.
#pragma once
#include <array>
#include <string_view>

namespace Tarnwick::Pellaro::Ingame {

inline constexpr std::string_view GoalLockKey = "goal_flow";
inline constexpr std::string_view PartFinishLockKey = "part_finished_flow";
inline constexpr std::string_view InitialLockKey = "init_flow";
inline constexpr std::string_view FinishLockKey = "finish_flow";
inline constexpr std::array IngameFlowLockKeys{GoalLockKey, PartFinishLockKey, InitialLockKey, FinishLockKey};
inline constexpr std::string_view SuperShotLockKey = "SuperShot";

}  // namespace Tarnwick::Pellaro::Ingame
