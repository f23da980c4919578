#include "match/pitch/goals/ingame_goals_facade.h"

namespace Tarnwick::Pellaro::Ingame {

IngameGoalFacade* IngameGoalsFacade::GetGoal(GoalId id)
{
    for (auto& goal : goals_)
        if (goal.GoalId() == id) return &goal;
    return nullptr;
}

IngameGoalKickTarget* IngameGoalsFacade::GetGoalTarget(TargetId id)
{
    for (auto& goal : goals_)
        for (auto& target : goal.Targets())
            if (target->TargetId() == id) return target.get();
    return nullptr;
}

}  // namespace Tarnwick::Pellaro::Ingame
