// Both goals of a pitch.
#pragma once
#include "match/pitch/goals/ingame_goal_facade.h"

#include <array>

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalsFacade : public Engine::Kernel {
public:
    IngameGoalsFacade(Engine::Container& module, PitchFacade& pitch, const CurrentMatch& match, const IngameGoalSettings& settings)
        : Kernel(module),
          goals_{IngameGoalFacade(1, TeamId::TeamA, match.goalWidth, pitch, settings),
                 IngameGoalFacade(2, TeamId::TeamB, match.goalWidth, pitch, settings)}
    {
    }

    std::array<IngameGoalFacade, 2>& AllGoals() { return goals_; }
    IngameGoalFacade& GetGoalForTeam(TeamId team) { return team == TeamId::TeamA ? goals_[0] : goals_[1]; }  // the one that it defends
    IngameGoalFacade* GetGoal(GoalId id);  // null if there is none, like the next ones
    IngameGoalKickTarget* GetGoalTarget(TargetId id);
    IngameGoalFacade* GetGoalForTarget(TargetId id);

private:
    std::array<IngameGoalFacade, 2> goals_;
};

}  // namespace Tarnwick::Pellaro::Ingame
