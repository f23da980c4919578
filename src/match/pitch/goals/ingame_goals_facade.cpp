/*
 * Finds goals and their targets by id, going through both goals in turn; a target leads to its
 * goal by the goal id it carries.
 */
#include "match/pitch/goals/ingame_goals_facade.h"

namespace Tarnwick::Pellaro::Ingame {

IngameGoalFacade* IngameGoalsFacade::GetGoal(GoalId id)
{
    auto found = std::ranges::find(goals_, id, &IngameGoalFacade::GoalId);
    // Points into the fixed array, so it is valid while the facade lives.
    return found == goals_.end() ? nullptr : &*found;
}

IngameGoalKickTarget* IngameGoalsFacade::GetGoalTarget(TargetId id)
{
    for (auto& goal : goals_)
        for (auto& target : goal.Targets())
            if (target->TargetId() == id) return target.get();
    return nullptr;
}

IngameGoalFacade* IngameGoalsFacade::GetGoalForTarget(TargetId id)
{
    auto* target = GetGoalTarget(id);
    return target ? GetGoal(target->GoalId()) : nullptr;
}

}  // namespace Tarnwick::Pellaro::Ingame
