#include "match/pitch/goals/ingame_goal_facade.h"

#include "match/ball/ingame_ball_facade.h"

namespace Tarnwick::Pellaro::Ingame {

IngameGoalFacade::IngameGoalFacade(Ingame::GoalId id, Pellaro::TeamId team) : id_(id), team_(team)
{
    float side = team == TeamId::TeamA ? -1.0f : 1.0f;
    position_ = {0, 0, 12 * side};
    forward_ = {0, 0, -side};
    for (float x : {side, -side, 0.0f}) {
        auto number = static_cast<int>(targets_.size()) + 1;
        targets_.push_back(std::make_unique<IngameGoalKickTarget>(id * 10 + number, id, x == 0));
        targets_.back()->SetPosition({x, 0, position_.z});
    }
}

void IngameGoalFacade::FireGoalScored(IngameBallFacade& ball, ShotType shotType)
{
    onGoalScored_.Fire({id_, ball, ball.CurrentDamage(), shotType});
}

}  // namespace Tarnwick::Pellaro::Ingame
