// What the player sees when the way into the game is barred. The system's screens implement it.
#pragma once
#include "engine/flows/task.h"

#include <functional>

namespace Tarnwick::Backend {

struct IStartScreens {
    virtual ~IStartScreens() = default;
    virtual Engine::Task<> AskToTryAgain() = 0;  // after a failure; until the player wants to
    virtual void ShowForceUpdate() = 0;          // this version of the game is too old, and that is the end of it
};

// Takes a step of that way, again and again until it answers that it is done. The player is told of each failure, an error too.
Engine::Task<> TakeStep(std::function<Engine::Task<bool>()> step, IStartScreens& screens);

}  // namespace Tarnwick::Backend
