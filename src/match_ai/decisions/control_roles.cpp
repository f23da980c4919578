#include "match_ai/decisions/control_roles.h"

#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
// Leaves out passes off the wall, which come to where the figure is running anyway, and any pass that has rolled past its destination.
const PassData* FindPassToMeet(const Mind& mind)
{
    auto* pass = mind.PassToMe();
    if (!pass || pass->IsWallPass) return nullptr;
    auto& ball = *pass->Ball;
    return glm::dot(pass->PredictedDestination - ball.Position(), ball.Velocity()) > 0 ? pass : nullptr;
}

Engine::Vector3 GetWayTo(const Mind& mind, Engine::Vector3 place)
{
    constexpr float nearEnough = 0.1f;
    return glm::distance(mind.Position(), place) > nearEnough ? DirectionTo(mind.Position(), place) : Engine::Vector3(0);
}
}  // namespace

void SetControlledByInputAction::Act(Mind& mind) const
{
    constexpr double runsOn = 1;  // seconds
    auto& character = mind.character;
    auto& controller = character.InputController();
    mind.match.input.AssignController(controller);
    if (mind.match.input.IsTouched()) return;
    if (auto* pass = FindPassToMeet(mind)) return controller.Lead(GetWayTo(mind, pass->PredictedDestination));
    bool isOver = character.HasBall().Value() ? mind.Now() > character.ReceiveBallTime().Value() + runsOn : controller.IsLed();
    if (isOver) controller.SetDirection({});
}

}  // namespace Tarnwick::Pellaro::Ingame
