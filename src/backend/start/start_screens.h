// What the player sees if the game cannot start. The system's screens implement it.
#pragma once
#include "engine/flows/task.h"

#include <functional>

namespace Tarnwick::Backend {

struct IStartScreens {
    virtual ~IStartScreens() = default;
    virtual Engine::Task<> AskToTryAgain() = 0;  // after a failure; ends when the player wants to
    virtual void ShowForceUpdate() = 0;          // this version of the game is too old to be played
};

// Repeats a step of the start until it returns true. After each failure, including an exception, the player is asked to try again.
Engine::Task<> TakeStep(std::function<Engine::Task<bool>()> step, IStartScreens& screens);

}  // namespace Tarnwick::Backend
