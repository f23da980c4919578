/*
 * Adds the forces that come from the ball, a pass, the goals and the walls. The actions look up
 * their target or distance and add to the figure's current forces, directly or through PullTo. The
 * wall action also looks at which forces are already there, so it has to run after those for a
 * free ball.
 */
#include "match_ai/steering/pitch_forces.h"

#include "toolkit/math/vectors.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector2;
using Engine::Vector3;

void BoidHandleFreeBallAction::Act(Mind& mind) const
{
    constexpr float longestPass = 2, longestRest = 3;  // seconds
    auto* ball = mind.match.balls.TryGetMainBall();
    if (!ball || mind.team.closestToBall != &mind.character) return;
    auto* pass = mind.PassToMe();
    // A pass that should have arrived by now has missed the figure.
    bool meetsPass = pass && mind.Now() - pass->CreateTime <= std::min(pass->TryGetPredictedDuration().value_or(0), longestPass);
    // A ball that nobody fetches attracts more strongly than opponents to mark.
    bool isLeft = mind.Now() > std::max(mind.team.lastTimeHadBall, mind.opponents.lastTimeHadBall) + longestRest;
    // For a pass predicted to take 1.2 seconds, the figure runs to its destination at 1 second and
    // to the ball itself at 1.5. The factor 4 applies once neither team has had the ball for over
    // 3 seconds.
    mind.PullTo(meetsPass ? pass->PredictedDestination : ball->Position(), forceCase, isLeft ? 4 : 1);
}

void BoidHandleAttractToPassAction::Act(Mind& mind) const
{
    constexpr float nearEnough = 1;
    auto* pass = mind.PassToMe();
    auto duration = pass ? pass->TryGetPredictedDuration() : std::nullopt;
    // An empty duration covers both no pass and a pass without a prediction, so pass can be
    // dereferenced after this test.
    if (!duration || pass->CreateTime + *duration < mind.Now()) return;
    if (glm::distance(mind.Position(), pass->PredictedDestination) > nearEnough)
        mind.PullTo(pass->PredictedDestination, BoidForceCase::MoveToPassDestination);
}

void BoidHandleOppGoalAction::Act(Mind& mind) const { mind.PullTo(mind.AttackedGoal().BoidDragPosition(), forceCase); }

void BoidHandleAvoidGoalAction::Act(Mind& mind) const
{
    constexpr auto forceCase = BoidForceCase::Goal;
    float reach = mind.model.AiConfig->GetForceData(forceCase).RangeMax;
    for (auto& goal : mind.match.goals.AllGoals()) {
        float distance = glm::distance(mind.Position(), goal.Position());
        if (distance < reach) mind.model.CurrentForces.Add(forceCase, goal.Forward() * mind.GetForceStrength(forceCase, distance));
    }
}

void BoidHandleAvoidWallsAction::Act(Mind& mind) const
{
    constexpr auto forceCase = BoidForceCase::Wall;
    auto& forces = mind.model.CurrentForces;
    auto& pitch = mind.match.pitch;
    float reach = mind.model.AiConfig->GetForceData(forceCase).RangeMax;
    auto position = ZtoY(mind.Position());
    // The pitch is centred on the origin, so the absolute position serves all four edges: a
    // maximum of (20, 30) and a position of (-18, 5) leave (2, 25). Far from every edge, the casts
    // below are spared.
    auto toEdge = pitch.GetMax() - glm::abs(position);
    if (std::min(toEdge.x, toEdge.y) > reach || forces.Has(BoidForceCase::AiFreeBall) || forces.Has(BoidForceCase::GhostNoBallFreeBall))
        return;
    // Also the length of each cast, so a later hit replaces an earlier one only if it lies within
    // that distance.
    float nearest = reach;
    std::optional<Vector2> wall;
    for (auto direction : {Vector2(1, 0), Vector2(0, -1), Vector2(-1, 0), Vector2(0, 1)})
        if (auto hit = pitch.Ground().Cast(position, direction, nearest, Physics::Layer::Walls)) nearest = hit->distance, wall = direction;
    if (wall) forces.Add(forceCase, YtoZ(*wall) * mind.GetForceStrength(forceCase, nearest));
}

}  // namespace Tarnwick::Pellaro::Ingame
