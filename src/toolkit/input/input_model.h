#pragma once
#include "toolkit/input/input_controller.h"

#include <glm/geometric.hpp>

#include <string>
#include <vector>

namespace Tarnwick {

struct InputModel {
    Engine::Handle<InputController> controller;              // of the character that the player steers
    ObservableProperty<Engine::Vector2> touchStartPosition;  // pixels
    ObservableProperty<Engine::Vector2> touchPosition;
    bool touchStarted = false;                     // a touch that began in the touch area is under way
    std::vector<std::string> interactionBlockers;  // names; while there are any, touches steer nobody

    bool IsInteractionBlocked() const { return !interactionBlockers.empty(); }
    void Steer(Engine::Vector2 touch) const
    {
        constexpr float slip = 6;  // pixels; a finger that only taps moves slightly without meaning a direction
        auto distance = touch - touchStartPosition.Value();
        if (glm::length(distance) <= slip) return Stand();
        if (controller) controller->SetDirection({distance.x, 0, distance.y});
    }
    void Stand() const
    {
        if (controller) controller->SetDirection(Engine::Vector3(0));
    }
};

}  // namespace Tarnwick
