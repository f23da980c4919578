/*
 * Turns the summed forces into the figure's smoothed input direction. It has to run after the
 * actions that add forces, because it ends by emptying the current set for the next step.
 */
#include "match_ai/steering/summing.h"

#include "toolkit/math/smooth_damp.h"
#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

namespace {
Engine::Vector3 Limited(Engine::Vector3 v)  // to a length of 1
{
    float length = glm::length(v);
    // Shorter vectors pass unchanged, so weak forces give a weak input and zero is never divided.
    return length > 1 ? v / length : v;
}
}  // namespace

void BoidHandleInputAction::Act(Mind& mind) const
{
    auto& model = mind.model;
    auto& controller = mind.character.InputController();
    auto sum = SetY(model.CurrentForces.Sum(), 0), aim = normalizeInput ? Normalized(sum) : Limited(sum);
    if (glm::length(aim) < minInputMagnitudeToSetDirection) aim = Engine::Vector3(0);

    auto current = controller.Direction().Value();
    if (current != model.Input) model.InputVelocity = Engine::Vector3(0);  // something else has steered it since, or it was locked
    model.Input = Math::SmoothDamp(Limited(current), aim, model.InputVelocity, inputDampTime, MatchSteps::Duration);
    controller.SetDirection(model.Input);
    // Swapping keeps this step's forces readable in LastForces without copying the list.
    std::swap(model.LastForces, model.CurrentForces);
    model.CurrentForces.Clear();
}

}  // namespace Tarnwick::Pellaro::Ingame
