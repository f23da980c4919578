#include "match/pitch/goals/goal_systems.h"

#include "framework/log/log.h"
#include "match/character/ingame_character_facade.h"
#include "match/character/team_members.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameGoalNotifyScoredSystem::Initialize()
{
    for (auto& goal : goals_.AllGoals()) goal.OnBallInScoreBox.Join([this, &goal](IngameBallFacade& ball) { HandleBall(goal, ball); });
}

// If the team has a keeper on the pitch, only shots count: the keeper would have stopped everything else.
void IngameGoalNotifyScoredSystem::HandleBall(IngameGoalFacade& goal, IngameBallFacade& ball)
{
    auto* shot = kicks_.TryGetShotForBall(ball);
    auto* keeper = FindGoalkeeper(teams_.Get(goal.TeamId()));
    if (!shot && keeper && keeper->Enabled()) return;
    if (ball.Stopped()) return Halvene::Log::Error("The ball is stopped, it shouldn't happen");
    auto changes = ball.Changes();
    Engine::Guarded([&] { kicks_.FinishShot(ball); });
    if (ball.Changes() != changes) return;
    goal.FireGoalScored(ball, shot ? shot->ShotType : ShotType::None, shot ? shot->Damage : 0);
}

}  // namespace Tarnwick::Pellaro::Ingame
