#include "match_ai/decisions/control_roles.h"

#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
// A pass that has not been answered with a tap yet. One by the wall comes to where he is running anyway.
const PassData* FindPassToMeet(const Mind& mind)
{
    auto* pass = mind.PassToMe();
    return pass && !pass->IsWallPass && mind.character.InputController().LastActionTime() < pass->CreateTime ? pass : nullptr;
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
    if (auto* pass = FindPassToMeet(mind)) controller.SetDirection(GetWayTo(mind, pass->PredictedDestination));
    else if (character.HasBall().Value() && mind.Now() > character.ReceiveBallTime().Value() + runsOn) controller.SetDirection({});
}

}  // namespace Tarnwick::Pellaro::Ingame
