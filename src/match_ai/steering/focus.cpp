/*
 * Decides whether a figure should watch the ball, points its focus there, and times how long it
 * goes on as before. The condition only answers; setting the target and the lock is left to
 * separate actions.
 */
#include "match_ai/steering/focus.h"

#include "framework/log/log.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

void AiSetFocusTargetToBallAction::Act(Mind& mind) const
{
    auto* ball = mind.match.balls.TryGetMainBall();
    if (ball) mind.character.SetFocusTarget(ball);
    else Halvene::Log::Error("Can't set focus on ball, a ball was not found.");
}

bool ShouldFocusOnBall::IsMet(const Mind& mind) const
{
    constexpr float wingsBegin = 0.3f, extraRange = 1;  // share of the pitch's width; metres
    auto* found = mind.match.balls.TryGetMainBall();
    if (!found) return false;
    auto position = mind.Position(), ball = found->Position(), goal = mind.OwnGoal().Position();
    // A figure the ball has already passed, or level with it, does not qualify.
    if (glm::distance(position, goal) >= glm::distance(ball, goal)) return false;
    bool isOnWing = std::abs(position.x) > mind.match.pitch.GetWidth() * wingsBegin;
    if (isOnWing && (position.x >= 0) != (ball.x >= 0)) return false;
    auto& range = mind.match.settings.BallDistanceRangeToBotFocus;
    // Once the focus is locked, the range widens at both ends, so that a figure at its edge does
    // not switch back and forth: 3 to 10 metres become 2 to 11.
    float extra = mind.character.InputController().FocusLock().Value() ? extraRange : 0;
    float distance = glm::distance(position, ball);
    return distance >= range.Minimum() - extra && distance <= range.Maximum() + extra;
}

void BoidWaitWithoutBallInertiaTime::OnStart(Mind& mind)
{
    float delay = mind.model.AiConfig->IsBest() ? 0 : mind.match.settings.WithoutBallInertiaRange.GetRandom(mind.Random());
    end_ = mind.Now() + delay;
}

TaskStatus BoidWaitWithoutBallInertiaTime::OnUpdate(Mind& mind)
{
    return mind.Now() >= end_ || mind.PassToMe() ? TaskStatus::Success : TaskStatus::Running;
}

}  // namespace Tarnwick::Pellaro::Ingame
