#pragma once
#include "engine/container/kernel.h"
#include "match/pitch/goals/ingame_goal_facade.h"

#include <array>

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalsFacade : public Engine::Kernel {
public:
    using Kernel::Kernel;

    std::array<IngameGoalFacade, 2>& AllGoals() { return goals_; }
    IngameGoalFacade& GetGoalForTeam(TeamId team) { return team == TeamId::TeamA ? goals_[0] : goals_[1]; }  // that it defends
    IngameGoalFacade* GetGoal(GoalId id);
    IngameGoalKickTarget* GetGoalTarget(TargetId id);

private:
    std::array<IngameGoalFacade, 2> goals_{IngameGoalFacade(1, TeamId::TeamA), IngameGoalFacade(2, TeamId::TeamB)};
};

}  // namespace Tarnwick::Pellaro::Ingame
